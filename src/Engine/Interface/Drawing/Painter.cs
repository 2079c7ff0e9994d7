using Engine.Rendering;

namespace Engine.Interface;

public enum Align { Left, Center, Right }

/// <summary>
/// The drawing API of a <see cref="Graphic"/>: boxes, icons, textures and text, layered in call order. Paint space has its origin
/// at the graphic's upper left corner, x to the right and y down. The result is cached until the graphic changes.
/// </summary>
public sealed class Painter
{
    readonly TextPainter text;
    Matrix3x2 transform = Matrix3x2.Identity;
    Quad[] quads = new Quad[64];

    internal Painter() => text = new(this);

    /// <summary>The graphic's rectangle in paint space.</summary>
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

    /// <summary>Draws an icon by its file name, at a height in canvas units.</summary>
    public void Icon(string name, Vector2 center, float height, Color? tint = null)
    {
        var icon = IconAtlas.Find(name);
        var color = tint ?? Color.White;
        Add(QuadKind.Icon, Areas.Around(center, height * icon.Aspect, height), icon.Uv, default, color, color);
    }

    /// <summary>Draws a region of an icon into a rectangle.</summary>
    /// <param name="name">The icon's name.</param>
    /// <param name="area">The destination, in paint space.</param>
    /// <param name="part">The source region, normalized from 0 to 1 with y down.</param>
    /// <param name="tint">The colour to multiply by.</param>
    /// <param name="hidden">The fraction hidden by a radial wipe from the top.</param>
    public void Icon(string name, Rect area, Rect part, Color tint, float hidden = 0)
    {
        var uv = IconAtlas.Find(name).Uv;
        var seen = uv.Part(part);
        Add(QuadKind.Icon, area, seen, RadialFill(seen, hidden), tint, tint);
    }

    /// <summary>Draws a normalized region of a texture; the parameters are those of an icon.</summary>
    public void DrawTexture(Texture texture, Rect area, Rect part, Color tint, float hidden = 0) =>
        Add(QuadKind.Texture, area, part, RadialFill(part, hidden), tint, tint, texture);

    static Vector4 RadialFill(Rect uv, float hidden) => hidden == 0 ? default : new(uv.Center, hidden, uv.Height / uv.Width);

    /// <summary>
    /// Draws text with the first line's capitals vertically centred on the point. Text wider than maxWidth is scaled down.
    /// </summary>
    public void Write(string words, Vector2 at, TextStyle style, Align align = Align.Center, float maxWidth = 0)
    {
        var layout = TextCache.Get(words, style.Font);
        float width = layout.Width * style.Size;
        text.Write(layout, at, maxWidth > 0 && width > maxWidth ? style.At(style.Size * maxWidth / width) : style, align);
    }

    public static float Measure(string words, TextStyle style) => TextCache.Get(words, style.Font).Width * style.Size;

    /// <summary>Scales and rotates (clockwise, in degrees) further drawing about a point, until the result is disposed.</summary>
    public TransformScope Around(Vector2 center, float scale = 1, float degrees = 0)
    {
        var previous = transform;
        transform = Matrix3x2.CreateScale(scale, center) * Matrix3x2.CreateRotation(degrees * Euler.ToRadians, center) * previous;
        return new(this, previous);
    }

    internal void Write(TextLayout layout, Vector2 at, TextStyle style, Align align) => text.Write(layout, at, style, align);

    internal void Begin(Rect bounds)
    {
        Area = bounds;
        Count = 0;
        transform = Matrix3x2.Identity;
    }

    internal void Add(QuadKind kind, Rect area, Rect uv, Vector4 shape, Color top, Color bottom, Texture? texture = null) =>
        Add(kind, area, uv, shape, top, bottom, texture, Matrix3x2.Identity);

    internal void Add(QuadKind kind, Rect area, Rect uv, Vector4 shape, Color top, Color bottom, Texture? texture,
        in Matrix3x2 extraTransform)
    {
        if (Count == quads.Length) Array.Resize(ref quads, Count * 2);
        var all = extraTransform.IsIdentity ? transform : extraTransform * transform;
        var min = area.Min;
        var max = area.Max;
        quads[Count++] = new()
        {
            UpperLeft = Vector2.Transform(min, all),
            LowerLeft = Vector2.Transform(new(min.X, max.Y), all),
            LowerRight = Vector2.Transform(max, all),
            UpperRight = Vector2.Transform(new(max.X, min.Y), all),
            Uv = uv,
            Shape = shape,
            Kind = kind,
            Top = top.ToBytes(),
            Bottom = bottom.ToBytes(),
            Texture = texture,
        };
    }

    public readonly ref struct TransformScope
    {
        readonly Painter painter;
        readonly Matrix3x2 previous;

        internal TransformScope(Painter painter, Matrix3x2 previous)
        {
            this.painter = painter;
            this.previous = previous;
        }

        public void Dispose() => painter.transform = previous;
    }
}
