using SkiaSharp;
using Svg.Skia;

namespace ContentBuild;

/// <summary>The writer of the game's icon for Windows: one drawing in the sizes that menus, task bar and desktop take.</summary>
static class IconFile
{
    const int HeaderBytes = 6, EntryBytes = 16;
    const short IconType = 1, ColorPlanes = 1, BitsPerPixel = 32;

    static readonly int[] sides = [16, 24, 32, 48, 64, 128, 256];

    /// <summary>Rasterizes an SVG file into an ICO file.</summary>
    public static void Write(string drawing, string icon)
    {
        using var svg = new SKSvg();
        var picture = svg.Load(drawing) ?? throw new InvalidDataException($"{drawing}: There is no drawing in it.");
        byte[][] images = [.. sides.Select(side => Png(picture, side))];
        using var writer = new BinaryWriter(File.Create(icon));
        writer.Write((short)0);
        writer.Write(IconType);
        writer.Write((short)images.Length);
        int offset = HeaderBytes + images.Length * EntryBytes;
        foreach (var (side, image) in sides.Zip(images))
        {
            // A byte each for width and height; 256 becomes 0, as it should.
            writer.Write((byte)side);
            writer.Write((byte)side);
            writer.Write((short)0);
            writer.Write(ColorPlanes);
            writer.Write(BitsPerPixel);
            writer.Write(image.Length);
            writer.Write(offset);
            offset += image.Length;
        }
        foreach (byte[] image in images) writer.Write(image);
    }

    static byte[] Png(SKPicture picture, int side)
    {
        using var bitmap = new SKBitmap(side, side);
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(side / picture.CullRect.Width, side / picture.CullRect.Height);
        canvas.DrawPicture(picture);
        using var data = bitmap.Encode(SKEncodedImageFormat.Png, quality: 100);
        return data.ToArray();
    }
}
