using Engine.Rendering;
using Raylib_cs;
using SkiaSharp;
using Texture = Engine.Rendering.Texture;

namespace Engine.Interface;

/// <summary>All icons on one texture, drawn for one resolution.</summary>
sealed class IconSheet
{
    const int Gap = 4;

    public Dictionary<string, Rect> Places { get; } = [];

    /// <summary>For names without a picture.</summary>
    public Rect StandIn { get; private set; }

    public Texture Texture { get; }

    IconSheet(SKBitmap sheet) => Texture = new MipmappedTexture(sheet);

    public static IconSheet Draw(IEnumerable<string> files, float pixelsPerUnit)
    {
        // The files are independent, so they are read and drawn side by side.
        var icons = files.AsParallel()
            .Select(file => (Name: Path.GetFileNameWithoutExtension(file), Image: SvgPicture.Draw(file, pixelsPerUnit)))
            .Append((Name: "", Image: SvgPicture.Chequered()))
            .OrderByDescending(icon => icon.Image.Height).ThenBy(icon => icon.Name, StringComparer.Ordinal).ToList();
        int width = 1024;
        while (width * width < 1.1f * icons.Sum(icon => (icon.Image.Width + Gap) * (icon.Image.Height + Gap))) width += 256;
        return Pack(icons, width);
    }

    static IconSheet Pack(List<(string Name, SKBitmap Image)> icons, int width)
    {
        int x = Gap, y = Gap, row = 0;
        var spots = new List<(int X, int Y)>();
        foreach (var (_, image) in icons)
        {
            if (x + image.Width + Gap > width)
            {
                x = Gap;
                y = y + row + Gap;
                row = 0;
            }
            spots.Add((x, y));
            x += image.Width + Gap;
            row = Math.Max(row, image.Height);
        }
        int height = y + row + Gap;

        using var bitmap = SvgPicture.Blank(width, height);
        using (var canvas = new SKCanvas(bitmap))
            for (int i = 0; i < icons.Count; i++) canvas.DrawBitmap(icons[i].Image, spots[i].X, spots[i].Y, SKSamplingOptions.Default);
        var sheet = new IconSheet(bitmap);
        for (int i = 0; i < icons.Count; i++)
        {
            var spot = spots[i];
            var image = icons[i].Image;
            var whole = new Vector2(width, height);
            var place = new Rect(new Vector2(spot.X, spot.Y) / whole, new Vector2(image.Width, image.Height) / whole);
            if (icons[i].Name == "") sheet.StandIn = place;
            else sheet.Places[icons[i].Name] = place;
            icons[i].Image.Dispose();
        }
        return sheet;
    }

    /// <summary>Smaller copies keep small icons calm; a bias towards the larger copy keeps them crisp.</summary>
    sealed unsafe class MipmappedTexture(SKBitmap sheet) : Texture(sheet.Width, sheet.Height, sheet.GetPixelSpan().ToArray(), "Icons")
    {
        const int PercentOfLevel = -60;

        uint id;

        internal override uint Id
        {
            get
            {
                if (id != 0) return id;
                fixed (byte* data = Pixels) id = Rlgl.LoadTexture(data, Width, Height, PixelFormat.UncompressedR8G8B8A8, 1);
                int mipmaps = 1;
                Rlgl.GenTextureMipmaps(id, Width, Height, PixelFormat.UncompressedR8G8B8A8, &mipmaps);
                Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_MIP_LINEAR);
                Rlgl.TextureParameters(id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
                Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIPMAP_BIAS_RATIO, PercentOfLevel);
                return id;
            }
        }

        ~MipmappedTexture()
        {
            if (id != 0) Graphics.Discard(Rlgl.UnloadTexture, id);
        }
    }
}
