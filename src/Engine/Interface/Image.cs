using Engine.Rendering;

namespace Engine.Interface;

public enum FillKind { Horizontal, Vertical, Radial }

/// <summary>
/// A UI image: a sprite, an icon, or a plain rounded box. A sprite with a border is nine-sliced. With a fill below 1 it is partly
/// shown, for bars and cooldowns.
/// </summary>
public class Image : Graphic, ILayoutSized, ICheckedInTemplate
{
    [Authored] Sprite? sprite;
    [Authored] string icon = "";
    [Authored] float fill = 1, radius;
    [Authored] FillKind fillKind;
    [Authored] bool preservesAspect;

    public Sprite? Sprite { get => sprite; set => Set(ref sprite, value); }

    /// <summary>The name of an atlas icon, used if there is no sprite; empty for no icon.</summary>
    public string Icon { get => icon; set => Set(ref icon, value); }

    /// <summary>The visible fraction, from 0 to 1.</summary>
    public float Fill { get => fill; set => Set(ref fill, Math.Clamp(value, 0, 1)); }

    public FillKind FillKind { get => fillKind; set => Set(ref fillKind, value); }

    /// <summary>The corner radius of a plain box, in canvas units.</summary>
    public float Radius { get => radius; set => Set(ref radius, value); }

    /// <summary>Whether the image keeps its aspect ratio, centred in its rectangle.</summary>
    public bool PreservesAspect { get => preservesAspect; set => Set(ref preservesAspect, value); }

    /// <summary>The size of the sprite or icon in canvas units; zero for a plain box.</summary>
    public Vector2 NativeSize =>
        sprite != null ? sprite.Size * (100 / sprite.PixelsPerUnit) : icon != "" ? IconAtlas.SizeOf(icon) : default;

    void ICheckedInTemplate.Check(Action<string, string> report)
    {
        if (icon != "" && !IconAtlas.Has(icon)) report(nameof(Icon), $"There is no icon \"{icon}\".");
    }

    public void SetNativeSize()
    {
        if (NativeSize != default) Rect.Size = NativeSize;
    }

    public LayoutSize GetLayoutSize(int axis) => new(0, NativeSize[axis]);

    protected override void Paint(Painter painter)
    {
        if (fill <= 0) return;
        var area = painter.Area;
        var native = NativeSize;
        if (preservesAspect && native.X > 0 && native.Y > 0)
        {
            float scale = MathF.Min(area.Width / native.X, area.Height / native.Y);
            area = Areas.Around(area.Center, native.X * scale, native.Y * scale);
        }
        if (sprite != null && sprite.Border != default && fill >= 1) PaintSliced(painter, area, sprite);
        else PaintPart(painter, area, FilledPart());
    }

    Rect FilledPart()
    {
        if (fillKind == FillKind.Radial) return new(0, 0, 1, 1);
        if (fillKind == FillKind.Horizontal) return new(0, 0, fill, 1);
        return new(0, 1 - fill, 1, fill);
    }

    void PaintPart(Painter painter, Rect area, Rect region)
    {
        var destination = area.Part(region);
        float hidden = fillKind == FillKind.Radial ? 1 - fill : 0;
        // A material of its own gets the sprite's texture coordinates, not those of the icon atlas.
        if (Material == null && sprite?.Texture is SvgContent.SvgTexture { Icon: { } known })
            painter.Icon(known, destination, region, Color.White, hidden);
        else if (sprite != null) painter.DrawTexture(sprite.Texture, destination, AreaOf(sprite).Part(region), Color.White, hidden);
        else if (icon != "") painter.Icon(icon, destination, region, Color.White, hidden);
        else painter.Box(destination, radius, Color.White);
    }

    static Rect AreaOf(Sprite sprite) => new(sprite.Area.X, sprite.Area.Y, sprite.Area.Z, sprite.Area.W);

    /// <summary>Nine-slice scaling: the corners keep their size, the edges stretch on one axis and the centre on both.</summary>
    static void PaintSliced(Painter painter, Rect area, Sprite sprite)
    {
        float scale = 100 / sprite.PixelsPerUnit;
        var border = sprite.Border;
        var size = sprite.Size;
        // In a rectangle smaller than its corners, these shrink.
        var corners = Vector2.Max(new Vector2(border.X + border.Z, border.Y + border.W) * scale, Vector2.One);
        scale *= MathF.Min(1, MathF.Min(area.Width / corners.X, area.Height / corners.Y));
        // The border is left, bottom, right, top; paint space and textures have y down.
        Span<float> x = [0, border.X * scale, area.Width - border.Z * scale, area.Width];
        Span<float> y = [0, border.W * scale, area.Height - border.Y * scale, area.Height];
        Span<float> u = [0, border.X / size.X, 1 - border.Z / size.X, 1], v = [0, border.W / size.Y, 1 - border.Y / size.Y, 1];
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
            {
                var piece = new Rect(area.X + x[column], area.Y + y[row], x[column + 1] - x[column], y[row + 1] - y[row]);
                if (piece.Width <= 0 || piece.Height <= 0) continue;
                var region = new Rect(u[column], v[row], u[column + 1] - u[column], v[row + 1] - v[row]);
                painter.DrawTexture(sprite.Texture, piece, AreaOf(sprite).Part(region), Color.White);
            }
    }
}
