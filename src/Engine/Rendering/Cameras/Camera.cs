namespace Engine.Rendering;

/// <summary>What a camera clears before it renders.</summary>
public enum ClearMode { Sky, Color, Depth, Nothing }

/// <summary>
/// A camera, which looks along its transform's +z. Cameras render in order of <see cref="Depth"/>. All projections work without a
/// window; screen points are pixels of <see cref="Screen"/>, with z as the distance from the camera.
/// </summary>
public sealed class Camera : Component
{
    static readonly PerWorld<List<Camera>> active = new(() => []);

    [Authored] float depth;

    DepthTexture? depthTexture;

    /// <summary>The active cameras, in render order.</summary>
    public static IReadOnlyList<Camera> Active => active.Value;

    /// <summary>
    /// The first active camera tagged "MainCamera", else the first that renders to the screen; null if there is neither.
    /// </summary>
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

    /// <summary>The render order: cameras with a higher depth draw on top.</summary>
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

    /// <summary>The vertical field of view in degrees, for a perspective camera.</summary>
    [Authored] public float FieldOfView { get; set; } = 60;

    [Authored] public float Near { get; set; } = .3f;

    [Authored] public float Far { get; set; } = 1000;

    [Authored] public ClearMode Clear { get; set; } = ClearMode.Color;

    [Authored] public Color Background { get; set; } = Color.Hex(0x314D79);

    /// <summary>The culling mask: one bit per rendered layer.</summary>
    [Authored] public int LayerMask { get; set; } = ~(1 << Layers.Interface);

    /// <summary>Whether it draws particle systems. They are simulated either way.</summary>
    [Authored] public bool ShowsParticles { get; set; } = true;

    /// <summary>The lens that warps the world into a vista, or null. Only for an unrotated orthographic camera.</summary>
    [Authored] public Lens? Lens { get; set; }

    /// <summary>The render target; null for the screen.</summary>
    [Authored] public RenderTexture? Target { get; set; }

    /// <summary>Whether a depth texture is kept, which costs one copy per frame.</summary>
    [Authored] public DepthTextureMode DepthTextureMode { get; set; }

    /// <summary>The depth texture; null until the camera has rendered with one enabled. It is recreated after a resize.</summary>
    public Texture? DepthTexture => depthTexture;

    public float Aspect => Target == null ? Screen.Aspect : (float)Target.Width / Target.Height;

    /// <summary>Whether an exception in its render passes has been logged.</summary>
    internal bool HasFailedToDraw { get; set; }

    Vector2 PixelSize => Target == null ? new(Screen.Width, Screen.Height) : new(Target.Width, Target.Height);

    /// <summary>World units per pixel; for a perspective camera, at the given distance.</summary>
    public float UnitsPerPixel(float distance = 1) => 2 * HalfHeight(distance) / PixelSize.Y;

    public bool Shows(SceneObject sceneObject) => (LayerMask & 1 << sceneObject.Layer) != 0;

    // ---- projections ----

    /// <summary>
    /// Converts to viewport space: (0, 0) is the screen's lower left and (1, 1) its upper right; z is the distance from the
    /// camera.
    /// </summary>
    public Vector3 WorldToViewport(Vector3 point)
    {
        if (Lens != null) point = Lens.Warp(point, Transform.Position.X);
        var viewPoint = Vector3.Transform(point - Transform.Position, Quaternion.Conjugate(Transform.Rotation));
        float half = HalfHeight(Orthographic || viewPoint.Z == 0 ? 1 : viewPoint.Z);
        return new(.5f + viewPoint.X / (2 * half * Aspect), .5f + viewPoint.Y / (2 * half), viewPoint.Z);
    }

    public Vector3 ViewportToWorld(Vector3 point)
    {
        float half = HalfHeight(point.Z);
        var viewPoint = new Vector3((point.X - .5f) * 2 * half * Aspect, (point.Y - .5f) * 2 * half, point.Z);
        var found = Transform.Position + Vector3.Transform(viewPoint, Transform.Rotation);
        return Lens == null ? found : Lens.Unwarp(found, Transform.Position.X);
    }

    public Vector3 WorldToScreen(Vector3 point) => WorldToViewport(point) * new Vector3(PixelSize, 1);

    public Vector3 ScreenToWorld(Vector3 point) => ViewportToWorld(point / new Vector3(PixelSize, 1));

    public Vector2 ScreenToViewport(Vector2 point) => point / PixelSize;

    /// <summary>The picking ray through a viewport point. With a lens, it is valid only within the play zone.</summary>
    public Ray ViewportToRay(Vector2 point)
    {
        if (Lens != null) return Lens.RayThrough(ViewportToWorld(new(point, -Transform.Position.Z)));
        var from = ViewportToWorld(new(point, Near));
        return new(from, Orthographic ? Transform.Forward : Vector3.Normalize(from - Transform.Position));
    }

    public Ray ScreenToRay(Vector2 point) => ViewportToRay(ScreenToViewport(point));

    /// <summary>
    /// The matrix from world space to the clip space of the whole window or target. The graphics library is right-handed and the
    /// world is left-handed, so z is mirrored here, which reverses the winding order.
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

    /// <summary>The distances of the near and far clip planes.</summary>
    internal (float Near, float Far) DepthRange => Lens == null ? (Near, Far)
        : (Lens.Nearest - Transform.Position.Z, Lens.Farthest - Transform.Position.Z);

    /// <summary>Copies the depth buffer; called after the opaque geometry was drawn.</summary>
    internal void CopyDepth(Framebuffer target)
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
