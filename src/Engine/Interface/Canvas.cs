using Engine.Rendering;

namespace Engine.Interface;

/// <summary>
/// The root of a UI hierarchy. A root canvas fills the screen: it is always 720 units wide, and its height follows the window.
/// Its scale in world space is fixed, so that particles and flying coins share its space. A nested canvas is drawn by its parent
/// unless it <see cref="OverridesSorting"/>. Renderers and particles on the layer <see cref="Layers.Interface"/> are sorted among
/// the canvases.
/// </summary>
public sealed class Canvas : Renderable
{
    public const float Width = 720;

    const float MinWindowHeight = 1280;

    /// <summary>World units per canvas unit, independent of the window size.</summary>
    public const float WorldScale = .01f;

    static readonly PerWorld<Camera?> sharedCamera = new(() => null);

    readonly CanvasMesh mesh = new();

    [Authored] bool overridesSorting, isInWorld;

    /// <summary>The size of the screen in canvas units.</summary>
    public static Vector2 ScreenSize => new(Width, Width / Screen.Aspect);

    public static float PixelsPerUnit => Screen.Width / Width;

    /// <summary>The camera that renders all canvases without a camera of their own; created on first use.</summary>
    public static Camera SharedCamera
    {
        get
        {
            if (sharedCamera.Value is { IsDestroyed: false } camera) return camera;
            var holder = new SceneObject("Interface Camera") { Layer = Layers.Interface };
            holder.Transform.LocalPosition = new(0, 0, -500);
            holder.KeepAcrossScenes();
            return sharedCamera.Value = holder.AddComponent<Camera>(created =>
            {
                created.Depth = 100;
                created.Clear = ClearMode.Depth;
                created.LayerMask = 1 << Layers.Interface;
                created.Size = ScreenSize.Y / 2 * WorldScale;
            });
        }
    }

    /// <summary>The camera that renders this canvas; null for the default, see <see cref="Camera"/>.</summary>
    [Authored] public Camera? WorldCamera { get; set; }

    /// <summary>
    /// Whether this is a world-space canvas, for signs and labels on objects. It has its own size and position, and world cameras
    /// render it according to its layer.
    /// </summary>
    public bool IsInWorld { get => isInWorld; set => isInWorld = value; }

    /// <summary>
    /// Whether the canvas covers the whole window (except the screen's insets) instead of the portrait screen. It is then at
    /// least 720 units wide and 1280 high, and is scaled down in a window that is less high.
    /// </summary>
    [Authored] public bool FillsWindow { get; set; }

    /// <summary>
    /// The graphic that dims everything behind this canvas, or null. In high detail the background is also blurred, in proportion
    /// to this graphic's alpha.
    /// </summary>
    public Graphic? Dimmer { get; set; }

    public Camera Camera =>
        WorldCamera ?? (isInWorld ? Camera.Main : null) ?? (ParentCanvas is { } parentCanvas ? parentCanvas.Camera : SharedCamera);

    public RectTransform Rect => (RectTransform)Transform;

    public bool IsRoot => ParentCanvas is null;

    /// <summary>The topmost canvas among this one and its ancestors.</summary>
    public Canvas Root => ParentCanvas is { } parentCanvas ? parentCanvas.Root : this;

    /// <summary>Whether the canvas is drawn separately, with its own sorting order. Always true for root canvases.</summary>
    public bool OverridesSorting { get => overridesSorting || IsRoot; set => overridesSorting = value; }

    Canvas? ParentCanvas => Of(Transform.Parent);

    /// <summary>Creates a screen-space canvas.</summary>
    public static Canvas Make(string name, int sortingOrder = 0, Transform? parent = null) =>
        new SceneObject(name, new RectTransform(), parent) { Layer = Layers.Interface }
            .AddComponent<Canvas>(canvas =>
            {
                canvas.SortingOrder = sortingOrder;
                canvas.overridesSorting = true;
            });

    /// <summary>Creates a world-space canvas, with the same <see cref="WorldScale"/> as screen-space ones.</summary>
    public static Canvas MakeInWorld(string name, float width, float height, Transform? parent = null)
    {
        var at = RectTransform.Make(name, parent);
        at.SizeDelta = new(width, height);
        at.LocalScale = new(WorldScale);
        return at.AddComponent<Canvas>(canvas =>
        {
            canvas.isInWorld = true;
            canvas.overridesSorting = true;
        });
    }

    /// <summary>The nearest active canvas on a transform or its ancestors, or null.</summary>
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

    /// <summary>
    /// Rebuilds the mesh of dirty graphics. Rendering does this automatically; headless tests call it to exercise painting.
    /// </summary>
    public void Refresh()
    {
        if (OverridesSorting) mesh.Update(this);
    }

    protected internal override void Draw(DrawContext context)
    {
        if (!OverridesSorting || !isInWorld && !ReferenceEquals(context.Camera, Camera)) return;
        if (Detail.IsHigh && Dimmer is { IsActive: true, Alpha: > 0 } veil) context.Blur.Draw(context, veil.Alpha);
        mesh.Draw(this, context);
    }

    /// <summary>Resizes a root canvas to the screen or the window.</summary>
    internal void Fit()
    {
        if (!IsRoot || isInWorld) return;
        Rect.Anchor(new(.5f), new(.5f), new(.5f));
        var window = new Vector2(Screen.WindowWidth, Screen.WindowHeight - Screen.TopInset - Screen.BottomInset);
        var size = FillsWindow ? window / PixelsPerUnit : ScreenSize;
        float scale = FillsWindow ? MathF.Min(1, size.Y / MinWindowHeight) : 1;
        Rect.SizeDelta = size / scale;
        Rect.LocalScale = new(WorldScale * scale);
        float lift = (Screen.BottomInset - Screen.TopInset) / 2f / PixelsPerUnit * WorldScale;
        if (FillsWindow) Rect.LocalPosition = Rect.LocalPosition with { Y = lift };
        Camera.Size = ScreenSize.Y / 2 * WorldScale;
    }
}
