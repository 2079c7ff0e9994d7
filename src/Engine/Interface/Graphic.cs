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

    Vector2 paintedSize = new(float.NaN);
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
            material = value;
            Revision++;
        }
    }

    /// <summary>Whether pointers find it; what is not found lets them through to what lies behind.</summary>
    [Authored] public bool CatchesTouches { get; set; } = true;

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
        int edition = LetterAtlas.Edition + IconAtlas.Edition * 1000;
        if (!isOld && paintedSize == Rect.Size && paintedEdition == edition) return;
        (isOld, paintedSize, paintedEdition) = (false, Rect.Size, edition);
        Revision++;
        painter.Begin(Rect.Size);
        try
        {
            Paint(painter);
        }
        catch (Exception error)
        {
            Log.Exception(error, this);
        }
        QuadCount = painter.Count;
        if (Quads.Length < QuadCount) Quads = new Quad[QuadCount];
        painter.Quads.CopyTo(Quads);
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
