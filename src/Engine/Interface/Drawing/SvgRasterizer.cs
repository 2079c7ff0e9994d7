/*
 * Turns SVG files into RGBA bitmaps, at a given scale or fitted to a square. Both ways lead to one
 * private Draw, which takes the scale as a function because the picture's size is known only after
 * loading. The caller owns the returned bitmap, also when it is the checkerboard that replaces a
 * broken file.
 */
using System.Xml;
using SkiaSharp;
using Svg.Skia;

namespace Engine.Interface;

/// <summary>The SVG rasterizer.</summary>
static class SvgRasterizer
{
    public static SKBitmap Draw(string file, float scale, SKAlphaType alpha = SKAlphaType.Premul) => Draw(file, _ => scale, alpha);

    /// <summary>Rasterizes a file scaled to fit a square of a side in pixels.</summary>
    public static SKBitmap DrawFitted(string file, int side, SKAlphaType alpha) =>
        Draw(file, size => side / MathF.Max(size.Width, size.Height), alpha);

    /// <summary>Rasterizes a file. A broken one is logged and gives a checkerboard.</summary>
    static SKBitmap Draw(string file, Func<SKSize, float> scaleFor, SKAlphaType alpha)
    {
        try
        {
            using var svg = new SKSvg();
            var picture = svg.Load(file) ?? throw new InvalidDataException("there is no drawing in it");
            var size = picture.CullRect.Size;
            float scale = scaleFor(size);
            // Rounded up so that a fraction of a pixel isn't cut off: 10.2 units at scale 2 give
            // 21 pixels.
            var bitmap = Blank((int)MathF.Ceiling(size.Width * scale), (int)MathF.Ceiling(size.Height * scale), alpha);
            using var canvas = new SKCanvas(bitmap);
            canvas.Scale(scale);
            canvas.DrawPicture(picture);
            return bitmap;
        }
        catch (Exception error) when (error is IOException or InvalidDataException or XmlException or ArgumentException or FormatException)
        {
            Log.Error($"The SVG file {file} can't be rasterized: {error.Message}");
            return Checkerboard();
        }
    }

    public static SKBitmap Blank(int width, int height, SKAlphaType alpha = SKAlphaType.Premul)
    {
        // At least one pixel each way, since a bitmap without area has no pixels to draw on.
        var bitmap = new SKBitmap(new SKImageInfo(Math.Max(width, 1), Math.Max(height, 1), SKColorType.Rgba8888, alpha));
        bitmap.Erase(SKColors.Transparent);
        return bitmap;
    }

    public static SKBitmap Checkerboard()
    {
        var bitmap = Blank(32, 32);
        // Squares of 8 pixels, four to a side: i = 40 is column 8, row 1, so the sum is 1 + 0 and
        // the pixel is black.
        for (int i = 0; i < 32 * 32; i++)
            bitmap.SetPixel(i % 32, i / 32, (i % 32 / 8 + i / 32 / 8) % 2 == 0 ? SKColors.Magenta : SKColors.Black);
        return bitmap;
    }
}
