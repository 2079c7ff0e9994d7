using Engine.Rendering;

namespace Engine.Interface;

public enum Align { Left, Center, Right }

/// <summary>
/// What a graphic draws itself with: boxes, icons, pictures and text on its own sheet of paper, x to the right and y down
/// from the upper left corner, one over the other in the order of the calls. The result is kept until the graphic changes.
/// </summary>
public sealed class Painter
{
    readonly TextPainter text;
    Matrix3x2 transform = Matrix3x2.Identity;
    Quad[] quads = new Quad[64];

    internal Painter() => text = new(this);

    /// <summary>The whole paper.</summary>
    public Rect Area { get; private set; }

    internal int Count { get; private set; }

    internal ReadOnlySpan<Quad> Quads => quads.AsSpan(0, Count);

    /// <summary>A rounded box with a vertical gradient; with a blur it is a soft shadow or glow.</summary>
    public void Box(Rect area, float radius, Color top, Color? bottom = null, float blur = 0)
    {
        if (area.Width <= 0 || area.Height <= 0) return;
        var half = area.Size / 2;
        float margin = blur + 1;
        var quad = area.Widen(margin);
        radius = Math.Clamp(radius, 0, MathF.Min(half.X, half.Y));
        Add(QuadKind.Box, quad, new(-half - new Vector2(margin), quad.Size), new(half, radius, blur), top, bottom ?? top);
    }

    public void Disc(Vector2 center, float radius, Color top, Color? bottom = null, float blur = 0) =>
        Box(Areas.Around(center, radius * 2, radius * 2), radius, top, bottom, blur);

    /// <summary>An icon by its file's name, at a height.</summary>
    public void Icon(string name, Vector2 center, float height, Color? tint = null)
    {
        var icon = IconAtlas.Find(name);
        var color = tint ?? Color.White;
        Add(QuadKind.Icon, Areas.Around(center, height * icon.Aspect, height), icon.Place, default, color, color);
    }

    /// <summary>Part of an icon (from 0 to 1, y down) in an area.</summary>
    /// <param name="name">Of the icon.</param>
    /// <param name="area">On the paper.</param>
    /// <param name="part">Of the icon.</param>
    /// <param name="tint">Multiplies its colours.</param>
    /// <param name="hidden">Share that a hand turning from the top hides; below 0 it turns against the clock.</param>
    public void Icon(string name, Rect area, Rect part, Color tint, float hidden = 0)
    {
        var place = IconAtlas.Find(name).Place;
        var seen = place.Part(part);
        Add(QuadKind.Icon, area, seen, Hand(seen, hidden), tint, tint);
    }

    /// <summary>A part of a picture, like a part of an icon.</summary>
    public void Picture(Texture texture, Rect area, Rect part, Color tint, float hidden = 0) =>
        Add(QuadKind.Picture, area, part, Hand(part, hidden), tint, tint, texture);

    static Vector4 Hand(Rect place, float hidden) => hidden == 0 ? default : new(place.Center, hidden, place.Height / place.Width);

    /// <summary>
    /// Text whose first line's capitals are centred on the point's height. Wider text than "maxWidth" shrinks to it.
    /// </summary>
    public void Write(string words, Vector2 at, TextStyle style, Align align = Align.Center, float maxWidth = 0)
    {
        var layout = TextCache.Get(words, style.Font);
        float width = layout.Width * style.Size;
        text.Write(layout, at, maxWidth > 0 && width > maxWidth ? style.At(style.Size * maxWidth / width) : style, align);
    }

    public static float Measure(string words, TextStyle style) => TextCache.Get(words, style.Font).Width * style.Size;

    /// <summary>Scales and turns (clockwise, in degrees) what is painted about a point, until the result is disposed.</summary>
    public Turned Around(Vector2 center, float scale = 1, float degrees = 0)
    {
        var before = transform;
        transform = Matrix3x2.CreateScale(scale, center) * Matrix3x2.CreateRotation(degrees * Euler.ToRadians, center) * before;
        return new(this, before);
    }

    internal void Write(TextLayout layout, Vector2 at, TextStyle style, Align align) => text.Write(layout, at, style, align);

    internal void Begin(Rect paper)
    {
        Area = paper;
        Count = 0;
        transform = Matrix3x2.Identity;
    }

    internal void Add(QuadKind kind, Rect area, Rect place, Vector4 shape, Color top, Color bottom, Texture? texture = null) =>
        Add(kind, area, place, shape, top, bottom, texture, Matrix3x2.Identity);

    internal void Add(QuadKind kind, Rect area, Rect place, Vector4 shape, Color top, Color bottom, Texture? texture, in Matrix3x2 bend)
    {
        if (Count == quads.Length) Array.Resize(ref quads, Count * 2);
        var all = bend.IsIdentity ? transform : bend * transform;
        var min = area.Min;
        var max = area.Max;
        quads[Count++] = new()
        {
            UpperLeft = Vector2.Transform(min, all),
            LowerLeft = Vector2.Transform(new(min.X, max.Y), all),
            LowerRight = Vector2.Transform(max, all),
            UpperRight = Vector2.Transform(new(max.X, min.Y), all),
            Place = place,
            Shape = shape,
            Kind = kind,
            Top = top.ToBytes(),
            Bottom = bottom.ToBytes(),
            Texture = texture,
        };
    }

    public readonly ref struct Turned
    {
        readonly Painter painter;
        readonly Matrix3x2 before;

        internal Turned(Painter painter, Matrix3x2 before) => (this.painter, this.before) = (painter, before);

        public void Dispose() => painter.transform = before;
    }
}
