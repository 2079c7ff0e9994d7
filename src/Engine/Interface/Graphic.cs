using Engine.Rendering;

namespace Engine.Interface;

/// <summary>
/// Something to see in the interface, filling its rectangle. It paints itself once and again after <see cref="Repaint"/> or
/// when its size changes; moving, turning, fading and tinting it costs no painting. Classes that override OnEnabled or
/// OnDisabled call the base.
/// </summary>
public abstract class Graphic : Component
{
    internal Quad[] Quads = [];
    internal int QuadCount;

    /// <summary>How its canvas has shown it last.</summary>
    internal Shown Shown;

    Rect painted = new(0, 0, float.NaN, 0);
    int paintedEdition;
    bool isOld = true;

    [Authored] Color color = Color.White;
    [Authored] Material? material;

    /// <summary>Counts all changes that its canvas must see.</summary>
    internal int Revision { get; private set; }

    public RectTransform Rect => (RectTransform)Transform;

    /// <summary>Multiplies everything that it paints.</summary>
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
    /// A look of its own instead of the common one, from a shader that includes "Interface.glsl". Changes to its values show
    /// by themselves.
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

    /// <summary>Whether pointers find it; what is not found lets them through to what lies behind.</summary>
    [Authored] public bool IsHitTestable { get; set; } = true;

    /// <summary>What it catches counts as left to the world too; see <see cref="Pointer.IsTaken"/>.</summary>
    [Authored] public bool SharesTouches { get; set; }

    /// <summary>
    /// Where it reaches an edge of the screen it goes on to the edge of the window, as covers and shades do. All else ends with
    /// the screen in windows that have another shape.
    /// </summary>
    [Authored] public bool Bleeds { get; set; }

    /// <summary>What the canvas multiplies the painted colours by.</summary>
    internal virtual Color Tint => color;

    /// <summary>Paints anew before the next frame is shown.</summary>
    public virtual void Repaint() => isOld = true;

    /// <summary>Whether a point of its rectangle's space counts as on it.</summary>
    protected internal virtual bool IsHit(Vector2 point) => Rect.Rect.Contains(point);

    protected abstract void Paint(Painter painter);

    protected virtual void OnColorChanged() { }

    /// <summary>For properties that the painting depends on.</summary>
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

    /// <summary>Paints if something has changed.</summary>
    internal void Update(Painter painter)
    {
        int edition = GlyphAtlas.Edition + IconAtlas.Edition * 1000;
        var paper = new Rect(default, Rect.Size);
        if (Bleeds && Screen.Margin != default) paper = Reach(paper);
        if (!isOld && painted == paper && paintedEdition == edition) return;
        isOld = false;
        painted = paper;
        paintedEdition = edition;
        Revision++;
        painter.Begin(paper);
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

    /// <summary>The paper with what lies between the screen and the window, on the sides where it touches.</summary>
    Rect Reach(Rect paper)
    {
        if (Canvas.Of(Transform)?.Root.Rect is not { } screen) return paper;
        Span<Vector3> corners = stackalloc Vector3[4];
        Rect.GetWorldCorners(corners);
        Vector3 low = screen.ToLocal(corners[0]), high = screen.ToLocal(corners[2]);
        var margin = Screen.Margin / Canvas.PixelsPerUnit + new Vector2(2);
        float left = low.X <= screen.Rect.Min.X + 1 ? margin.X : 0, right = high.X >= screen.Rect.Max.X - 1 ? margin.X : 0;
        float bottom = low.Y <= screen.Rect.Min.Y + 1 ? margin.Y : 0, top = high.Y >= screen.Rect.Max.Y - 1 ? margin.Y : 0;
        return paper.Cut(-left, -top, -right, -bottom);
    }
}

/// <summary>A graphic in the last picture of its canvas: a number for its look, its place in the order, and the box it filled.</summary>
struct Shown
{
    public CanvasMesh? By;
    public int Picture, Order;
    public ulong Look;
    public Box Box;
}
