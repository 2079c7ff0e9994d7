namespace Engine.Rendering;

/// <summary>What a camera wipes before it draws.</summary>
public enum ClearMode { Sky, Color, Depth, Nothing }

/// <summary>
/// Shows the world from its transform, looking along +z. Cameras draw in the order of their depth. All projections work
/// without a window; screen points are pixels of <see cref="Screen"/>, and their z is the distance from the camera.
/// </summary>
public sealed class Camera : Component
{
    static readonly PerWorld<List<Camera>> active = new(() => []);

    [Authored] float depth;

    DepthTexture? depthTexture;

    /// <summary>The active ones, in drawing order.</summary>
    public static IReadOnlyList<Camera> Active => active.Value;

    /// <summary>The first active camera whose object is tagged "MainCamera", or else the first that draws to the screen.</summary>
    public static Camera? Main
    {
        get
        {
            Camera? first = null;
            foreach (var camera in active.Value)
            {
                if (camera.SceneObject.Tag == "MainCamera") return camera;
                if (camera.Target == null) first ??= camera;
            }
            return first;
        }
    }

    /// <summary>Later ones draw over earlier ones.</summary>
    public float Depth
    {
        get => depth;
        set
        {
            depth = value;
            if (IsRunning) Sort();
        }
    }

    [Authored] public bool Orthographic { get; set; } = true;

    /// <summary>Half the height of the screen in world units, for an orthographic camera.</summary>
    [Authored] public float Size { get; set; } = 5;

    /// <summary>From the lower to the upper edge of the screen, in degrees, for a perspective camera.</summary>
    [Authored] public float FieldOfView { get; set; } = 60;

    [Authored] public float Near { get; set; } = .3f;

    [Authored] public float Far { get; set; } = 1000;

    [Authored] public ClearMode Clear { get; set; } = ClearMode.Color;

    [Authored] public Color Background { get; set; } = Color.Hex(0x314D79);

    /// <summary>One bit for each layer of objects that it shows.</summary>
    [Authored] public int LayerMask { get; set; } = ~(1 << Layers.Interface);

    /// <summary>Bends the world into a vista; only for an orthographic camera that is not turned.</summary>
    [Authored] public Lens? Lens { get; set; }

    /// <summary>Where it draws to instead of the screen.</summary>
    [Authored] public RenderTexture? Target { get; set; }

    /// <summary>Keeping the depth costs a copy of the target in each frame.</summary>
    [Authored] public DepthTextureMode DepthTextureMode { get; set; }

    /// <summary>Null until the camera has drawn in the mode that keeps depth. It is a new texture after a change of size.</summary>
    public Texture? DepthTexture => depthTexture;

    public float Aspect => Target == null ? Screen.Aspect : (float)Target.Width / Target.Height;

    Vector2 PixelSize => Target == null ? new(Screen.Width, Screen.Height) : new(Target.Width, Target.Height);

    /// <summary>World units that a pixel covers, at a distance for a perspective camera.</summary>
    public float UnitsPerPixel(float distance = 1) => 2 * HalfHeight(distance) / PixelSize.Y;

    public bool Shows(SceneObject thing) => (LayerMask & 1 << thing.Layer) != 0;

    // ---- projections ----

    /// <summary>From 0, 0 at the lower left of the screen to 1, 1; z is the distance in front of the camera.</summary>
    public Vector3 WorldToViewport(Vector3 point)
    {
        if (Lens != null) point = Lens.Place(point, Transform.Position.X);
        var seen = Vector3.Transform(point - Transform.Position, Quaternion.Conjugate(Transform.Rotation));
        float half = HalfHeight(Orthographic || seen.Z == 0 ? 1 : seen.Z);
        return new(.5f + seen.X / (2 * half * Aspect), .5f + seen.Y / (2 * half), seen.Z);
    }

    public Vector3 ViewportToWorld(Vector3 point)
    {
        float half = HalfHeight(point.Z);
        var seen = new Vector3((point.X - .5f) * 2 * half * Aspect, (point.Y - .5f) * 2 * half, point.Z);
        var found = Transform.Position + Vector3.Transform(seen, Transform.Rotation);
        return Lens == null ? found : Lens.Find(found, Transform.Position.X);
    }

    public Vector3 WorldToScreen(Vector3 point) => WorldToViewport(point) * new Vector3(PixelSize, 1);

    public Vector3 ScreenToWorld(Vector3 point) => ViewportToWorld(point / new Vector3(PixelSize, 1));

    public Vector2 ScreenToViewport(Vector2 point) => point / PixelSize;

    /// <summary>All that lies under a point of the screen. Through a lens, the ray holds within the play zone.</summary>
    public Ray ViewportToRay(Vector2 point)
    {
        if (Lens != null) return Lens.RayThrough(ViewportToWorld(new(point, -Transform.Position.Z)));
        var from = ViewportToWorld(new(point, Near));
        return new(from, Orthographic ? Transform.Forward : Vector3.Normalize(from - Transform.Position));
    }

    public Ray ScreenToRay(Vector2 point) => ViewportToRay(ScreenToViewport(point));

    /// <summary>
    /// From the world to the clip space of the whole window or target. The drawing library is right-handed, the world is
    /// not: here z is mirrored, once for everything that is drawn, and so triangles are wound the other way round.
    /// </summary>
    public Matrix4x4 ViewProjection
    {
        get
        {
            var view = Matrix4x4.CreateTranslation(-Transform.Position)
                * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Transform.Rotation))
                * Matrix4x4.CreateScale(1, 1, -1);
            float height = 2 * HalfHeight(Orthographic ? 1 : Near), width = height * Aspect;
            if (Target == null)
            {
                height *= (float)Screen.WindowHeight / Screen.Height;
                width *= (float)Screen.WindowWidth / Screen.Width;
            }
            var (near, far) = DepthRange;
            return view * (Orthographic ? Matrix4x4.CreateOrthographic(width, height, near, far)
                : Matrix4x4.CreatePerspective(width, height, near, far));
        }
    }

    /// <summary>How far from the camera drawing begins and ends.</summary>
    internal (float Near, float Far) DepthRange => Lens == null ? (Near, Far)
        : (Lens.Nearest - Transform.Position.Z, Lens.Farthest - Transform.Position.Z);

    /// <summary>Called after the opaque things were drawn.</summary>
    internal void KeepDepth(Framebuffer target)
    {
        if (DepthTextureMode == DepthTextureMode.None) return;
        if (depthTexture?.Width != target.Width || depthTexture.Height != target.Height) depthTexture = new(target.Width, target.Height);
        depthTexture.CopyFrom(target);
    }

    float HalfHeight(float distance) => Orthographic ? Size : MathF.Tan(FieldOfView * Euler.ToRadians / 2) * distance;

    protected internal override void OnEnabled()
    {
        active.Value.Add(this);
        Sort();
    }

    protected internal override void OnDisabled() => active.Value.Remove(this);

    static void Sort() => active.Value.Sort(static (a, b) =>
        a.depth != b.depth ? a.depth.CompareTo(b.depth) : a.InstanceId.CompareTo(b.InstanceId));
}
