namespace Engine.Rendering;

/// <summary>A water plane at its object's height, from the front of the view to the horizon.</summary>
public sealed class Water : Renderable
{
    const float CalmFrom = 3.2f;

    static readonly Shader shader = Shader.Add("Water", "Water.frag");
    static readonly PerWorld<List<Water>> active = new(() => []);

    MeshShape? surface;
    Lens? builtFor;

    /// <summary>The most recently enabled water, which gets the reflection; or null.</summary>
    public static Water? Current => active.Value is [.., var last] ? last : null;

    /// <summary>
    /// Whether ripples and shadows fade out just behind the play zone, where the mesh then ends; see <see cref="Calm"/>.
    /// </summary>
    [Authored] public bool EndsNear { get; set; }

    public override bool IsOpaque => true;

    /// <summary>
    /// The distant water behind one that <see cref="EndsNear"/>. It is not animated, so it can be in the static layer cache.
    /// </summary>
    public static (MeshShape Mesh, Material Material) Calm() =>
        (new(mesh => Build(mesh, new(), 64, -CalmFrom, -150), "Water"), CreateMaterial(true));

    protected internal override void OnCreated() => Material ??= CreateMaterial(EndsNear);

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
        if (surface == null || lens != builtFor)
        {
            surface = SurfaceFor(lens ?? new());
            builtFor = lens;
        }
        context.Mesh(surface, Matrix4x4.CreateTranslation(context.Camera.Transform.Position.X, Transform.Position.Y, 0), Material!);
    }

    static Material CreateMaterial(bool calmsDown)
    {
        var material = new Material(shader, "Water");
        if (calmsDown) material.SetFloat("_CalmFrom", CalmFrom);
        return material;
    }

    // It reaches one row into the calm water, so that no crack opens between them.
    MeshShape SurfaceFor(Lens lens) => new(mesh => Build(mesh, lens, 24, 25.6f, EndsNear ? -CalmFrom - .4f : -150), "Water");

    /// <summary>Builds rows from the front to the horizon, widened so that each cell is a rectangle on screen.</summary>
    static void Build(MeshBuilder mesh, Lens lens, float halfWidth, float front, float end)
    {
        const int columns = 16;
        while (front > end)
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
