using Engine.Rendering;

namespace Engine.Interface;

/// <summary>
/// The root of a part of the interface. One without a canvas above it fills the screen: it is always 720 wide, and its
/// height follows the window. Its scale to the world is fixed, so that particles and flying coins share its space. One below
/// another takes part in its drawing, unless it <see cref="OverridesSorting"/>. Renderers and particles on the layer
/// <see cref="Layers.Interface"/> stand among canvases by their order.
/// </summary>
public sealed class Canvas : Renderable
{
    public const float Width = 720;

    const float LeastWindowHeight = 1280;

    /// <summary>World units of one canvas unit, in every window.</summary>
    public const float WorldScale = .01f;

    static readonly PerWorld<Camera?> sharedCamera = new(() => null);

    readonly CanvasMesh mesh = new();

    [Authored] bool overridesSorting, isInWorld;

    /// <summary>Of the whole screen, in canvas units.</summary>
    public static Vector2 ScreenSize => new(Width, Width / Screen.Aspect);

    public static float PixelsPerUnit => Screen.Width / Width;

    /// <summary>Shows all canvases that have no camera of their own.</summary>
    public static Camera SharedCamera
    {
        get
        {
            if (sharedCamera.Value is { IsDestroyed: false } camera) return camera;
            var holder = new SceneObject("Interface Camera") { Layer = Layers.Interface };
            holder.Transform.LocalPosition = new(0, 0, -500);
            holder.KeepAcrossScenes();
            return sharedCamera.Value = holder.AddComponent<Camera>(made =>
            {
                made.Depth = 100;
                made.Clear = ClearMode.Depth;
                made.LayerMask = 1 << Layers.Interface;
                made.Size = ScreenSize.Y / 2 * WorldScale;
            });
        }
    }

    /// <summary>Set for one that an own camera shows; see <see cref="Camera"/>.</summary>
    [Authored] public Camera? WorldCamera { get; set; }

    /// <summary>
    /// Stands in the world like any other thing, with its own size and place, for signs and amounts at things. The cameras of the
    /// world show it, by its object's layer.
    /// </summary>
    public bool IsInWorld { get => isInWorld; set => isInWorld = value; }

    /// <summary>
    /// Covers the whole window instead of the upright screen, so that its bars reach the window's edges. It is then at least
    /// 720 units wide and 1280 high, and is scaled down where the window is lower than that. It leaves the screen's insets free.
    /// </summary>
    [Authored] public bool FillsWindow { get; set; }

    /// <summary>Darkens all that lies below this canvas. In high detail that is blurred as well, as far as the veil has come.</summary>
    public Graphic? Veil { get; set; }

    public Camera Camera => WorldCamera ?? (isInWorld ? Camera.Main : null) ?? (Above is { } above ? above.Camera : SharedCamera);

    public RectTransform Rect => (RectTransform)Transform;

    public bool IsRoot => Above is null;

    /// <summary>The one that fills the screen, from here upwards.</summary>
    public Canvas Root => Above is { } above ? above.Root : this;

    /// <summary>Draws for itself, by its own order. Root canvases always do.</summary>
    public bool OverridesSorting { get => overridesSorting || IsRoot; set => overridesSorting = value; }

    Canvas? Above => Of(Transform.Parent);

    /// <summary>A canvas that fills the screen.</summary>
    public static Canvas Make(string name, int sortingOrder = 0, Transform? parent = null) =>
        new SceneObject(name, new RectTransform(), parent) { Layer = Layers.Interface }
            .AddComponent<Canvas>(canvas =>
            {
                canvas.SortingOrder = sortingOrder;
                canvas.overridesSorting = true;
            });

    /// <summary>A canvas in the world; its <see cref="WorldScale"/> is that of the screen.</summary>
    public static Canvas MakeInWorld(string name, float width, float height, Transform? parent = null)
    {
        var at = RectTransform.Make(name, parent);
        at.SizeDelta = new(width, height);
        at.LocalScale = new(WorldScale);
        return at.AddComponent<Canvas>(canvas => (canvas.isInWorld, canvas.overridesSorting) = (true, true));
    }

    /// <summary>The nearest canvas from an object upwards.</summary>
    public static Canvas? Of(Transform? at)
    {
        for (; at is not null; at = at.Parent)
            if (at is RectTransform { Canvas: { } canvas }) return canvas;
        return null;
    }

    internal static Camera CameraOf(Transform at) => Of(at)?.Camera ?? SharedCamera;

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        Rect.Canvas = this;
        Canvases.Add(this);
        Fit();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        if (ReferenceEquals(Rect.Canvas, this)) Rect.Canvas = null;
        Canvases.Remove(this);
        mesh.Release();
    }

    /// <summary>Paints what is new. Drawing does this by itself; without a window it tells whether painting works.</summary>
    public void Refresh()
    {
        if (OverridesSorting) mesh.Update(this);
    }

    protected internal override void Draw(DrawContext context)
    {
        if (!OverridesSorting || !isInWorld && !ReferenceEquals(context.Camera, Camera)) return;
        if (Detail.IsHigh && Veil is { IsActive: true, Alpha: > 0 } veil) context.Frost.Draw(context, veil.Alpha);
        mesh.Draw(this, context);
    }

    /// <summary>Gives a root canvas the size of the screen, or of the window.</summary>
    internal void Fit()
    {
        if (!IsRoot || isInWorld) return;
        Rect.Anchor(new(.5f), new(.5f), new(.5f));
        var window = new Vector2(Screen.WindowWidth, Screen.WindowHeight - Screen.TopInset - Screen.BottomInset);
        var size = FillsWindow ? window / PixelsPerUnit : ScreenSize;
        float scale = FillsWindow ? MathF.Min(1, size.Y / LeastWindowHeight) : 1;
        Rect.SizeDelta = size / scale;
        Rect.LocalScale = new(WorldScale * scale);
        float lift = (Screen.BottomInset - Screen.TopInset) / 2f / PixelsPerUnit * WorldScale;
        if (FillsWindow) Rect.LocalPosition = Rect.LocalPosition with { Y = lift };
        Camera.Size = ScreenSize.Y / 2 * WorldScale;
    }
}
