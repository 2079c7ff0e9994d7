using Engine.Rendering;

namespace Engine.Interface;

/// <summary>
/// Base class of visible UI elements. The painted quads are cached until <see cref="Repaint"/> is called or the size changes;
/// moving, rotating, fading and tinting need no repaint. Overrides of OnEnabled and OnDisabled must call the base.
/// </summary>
public abstract class Graphic : Component
{
    internal Quad[] Quads = [];
    internal int QuadCount;

    /// <summary>How its canvas last drew it.</summary>
    internal DrawRecord LastDraw;

    Rect painted = new(0, 0, float.NaN, 0);
    int paintedVersion;
    bool isDirty = true;

    [Authored] Color color = Color.White;
    [Authored] Material? material;

    /// <summary>A counter of the changes that require the canvas to rebuild its mesh.</summary>
    internal int Revision { get; private set; }

    public RectTransform Rect => (RectTransform)Transform;

    /// <summary>The tint, which multiplies all painted colours.</summary>
    public Color Color
    {
        get => color;
        set
        {
            if (color == value) return;
            color = value;
            Revision++;
            OnColorChanged();
        }
    }

    public float Alpha { get => color.A; set => Color = color.WithAlpha(value); }

    /// <summary>
    /// A custom material whose shader includes "Interface.glsl"; null for the default. Changes to its properties are picked up
    /// automatically.
    /// </summary>
    public Material? Material
    {
        get => material;
        set
        {
            if (material is null != value is null) Repaint();
            material = value;
            Revision++;
        }
    }

    /// <summary>Whether pointers hit this graphic; if false, they pass through to what is behind.</summary>
    [Authored] public bool IsHitTestable { get; set; } = true;

    /// <summary>Whether pointers that hit this graphic also reach the world; see <see cref="Pointer.IsCaptured"/>.</summary>
    [Authored] public bool SharesTouches { get; set; }

    /// <summary>
    /// Whether the graphic extends to the window's edge on the sides where it touches the screen's edge, as backgrounds and
    /// dimmers do. Other graphics are clipped to the screen.
    /// </summary>
    [Authored] public bool Bleeds { get; set; }

    /// <summary>Whether the graphic keeps its size but may reach past the screen into the window's margins, as a glow does.</summary>
    [Authored] public bool IgnoresScreenClip { get; set; }

    /// <summary>What the canvas multiplies the painted colours by.</summary>
    internal virtual Color Tint => color;

    /// <summary>The area to paint, from the rectangle's top left corner with y down.</summary>
    Rect PaintBounds => Bleeds && Screen.Margin != default ? ExtendToWindow(new(default, Rect.Size)) : new(default, Rect.Size);

    /// <summary>Marks the graphic for repainting before the next frame is rendered.</summary>
    public virtual void Repaint() => isDirty = true;

    /// <summary>Hit test for a point in local space. A graphic that bleeds also covers the controls in the window's margins.</summary>
    protected internal virtual bool IsHit(Vector2 point)
    {
        var local = Rect.Rect;
        return local.Contains(point) || Bleeds && PaintBounds.Contains(new(point.X - local.Min.X, local.Max.Y - point.Y));
    }

    protected abstract void Paint(Painter painter);

    protected virtual void OnColorChanged() { }

    /// <summary>Sets a backing field and repaints if the value changed.</summary>
    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Repaint();
    }

    protected internal override void OnEnabled()
    {
        Rect.Graphic = this;
        Repaint();
    }

    protected internal override void OnDisabled()
    {
        if (ReferenceEquals(Rect.Graphic, this)) Rect.Graphic = null;
    }

    /// <summary>Repaints the graphic if it is dirty.</summary>
    internal void Update(Painter painter)
    {
        int version = GlyphAtlas.Version + IconAtlas.Version * 1000;
        var bounds = PaintBounds;
        if (!isDirty && painted == bounds && paintedVersion == version) return;
        isDirty = false;
        painted = bounds;
        paintedVersion = version;
        Revision++;
        painter.Begin(bounds);
        try
        {
            Paint(painter);
        }
        catch (Exception error)
        {
            Log.Unhandled(error, this);
        }
        QuadCount = painter.Count;
        if (Quads.Length < QuadCount) Quads = new Quad[QuadCount];
        painter.Quads.CopyTo(Quads);
    }

    /// <summary>Extends the paint area to the window's edges, on the sides where it touches the screen's.</summary>
    Rect ExtendToWindow(Rect bounds)
    {
        if (Canvas.Of(Transform)?.Root is not { } root) return bounds;
        var screen = root.Rect;
        Span<Vector3> corners = stackalloc Vector3[4];
        Rect.GetWorldCorners(corners);
        Vector3 low = screen.ToLocal(corners[0]), high = screen.ToLocal(corners[2]);
        // A canvas that fills the window lacks only the insets, and may be scaled down.
        var pixels = root.FillsWindow ? new(0, Math.Max(Screen.TopInset, Screen.BottomInset)) : Screen.Margin;
        float scale = root.FillsWindow ? screen.LocalScale.X / Canvas.WorldScale : 1;
        var margin = pixels / Canvas.PixelsPerUnit / scale + new Vector2(2);
        float left = low.X <= screen.Rect.Min.X + 1 ? margin.X : 0, right = high.X >= screen.Rect.Max.X - 1 ? margin.X : 0;
        float bottom = low.Y <= screen.Rect.Min.Y + 1 ? margin.Y : 0, top = high.Y >= screen.Rect.Max.Y - 1 ? margin.Y : 0;
        return bounds.Cut(-left, -top, -right, -bottom);
    }
}

/// <summary>How a graphic was last drawn by its canvas: a hash of its appearance, its draw order and its bounds.</summary>
struct DrawRecord
{
    public CanvasMesh? Mesh;
    public int Generation, Order;
    public ulong Hash;
    public BoundingBox Box;
}
