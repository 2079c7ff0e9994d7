namespace Engine.Rendering;

/// <summary>A wide still water at the height of its object, from the front of the view to the horizon.</summary>
public sealed class Water : Drawn
{
    static readonly Shader shader = Shader.Add("Water", "Water.frag");
    static readonly PerWorld<List<Water>> active = new(() => []);

    MeshShape? surface;
    Lens? builtFor;

    /// <summary>Whose picture is mirrored: the last active one's.</summary>
    public static Water? Current => active.Value is [.., var last] ? last : null;

    public override bool IsSolid => true;

    protected internal override void OnCreated() => Material ??= new(shader, "Water");

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        active.Value.Add(this);
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        active.Value.Remove(this);
    }

    protected internal override void Draw(DrawContext context)
    {
        var lens = context.Camera.Lens;
        if (surface == null || lens != builtFor) (surface, builtFor) = (SurfaceFor(lens ?? new()), lens);
        context.Mesh(surface, Matrix4x4.CreateTranslation(context.Camera.Transform.Position.X, Transform.Position.Y, 0), Material!);
    }

    static MeshShape SurfaceFor(Lens lens) => new(mesh => Build(mesh, lens), "Water");

    /// <summary>Rows from the front to the horizon, cut so that each cell is upright on the screen.</summary>
    static void Build(MeshBuilder mesh, Lens lens)
    {
        const int columns = 16;
        const float halfWidth = 24;
        for (float front = 25.6f; front > -150;)
        {
            float back = front - (front > -12 ? .8f : front > -40 ? 2 : 10);
            float near = halfWidth / lens.SizeAt(-front), far = halfWidth / lens.SizeAt(-back);
            for (int i = 0; i < columns; i++)
            {
                float a = 2f * i / columns - 1, b = 2f * (i + 1) / columns - 1;
                mesh.Quad(new(a * near, 0, front), new(b * near, 0, front), new(b * far, 0, back), new(a * far, 0, back));
            }
            front = back;
        }
    }
}
