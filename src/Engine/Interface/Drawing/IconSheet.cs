/*
 * Rasterizes a set of SVG files plus a checkerboard placeholder and packs them into one texture
 * with a UV rectangle for each file name. Draw chooses the sheet's width from the total icon area;
 * Pack then places the icons in rows, copies them onto one bitmap and turns their pixel positions
 * into UVs. The texture builds its mip chain at once, but uploads it only when its Id is first
 * read.
 */
using Engine.Rendering;
using Raylib_cs;
using SkiaSharp;
using Texture = Engine.Rendering.Texture;

namespace Engine.Interface;

/// <summary>All icons packed into one texture, for one resolution.</summary>
sealed class IconSheet
{
    /// <summary>
    /// Transparent pixels around each icon, so that linear filtering at full size doesn't pick up a
    /// neighbour's edge.
    /// </summary>
    const int Gap = 4;

    public Dictionary<string, Rect> Uvs { get; } = [];

    /// <summary>The UV rectangle of the placeholder for unknown names.</summary>
    public Rect PlaceholderUv { get; private set; }

    public Texture Texture { get; }

    IconSheet(SKBitmap sheet) => Texture = new MipmappedTexture(sheet);

    public static IconSheet Draw(IEnumerable<string> files, float pixelsPerUnit)
    {
        // The files are independent, so they are rasterized in parallel.
        var icons = files.AsParallel()
            .Select(file => (Name: Path.GetFileNameWithoutExtension(file), Image: SvgRasterizer.Draw(file, pixelsPerUnit)))
            .Append((Name: "", Image: SvgRasterizer.Checkerboard()))
            .OrderByDescending(icon => icon.Image.Height).ThenBy(icon => icon.Name, StringComparer.Ordinal).ToList();
        // The 1.1 allows for space lost at row ends. With 400 icons of 60 by 60 pixels, 1.1 * 400
        // * 64 * 64 is about 1.8 million, so 1280 is too narrow and the width becomes 1536.
        int width = 1024;
        while (width * width < 1.1f * icons.Sum(icon => (icon.Image.Width + Gap) * (icon.Image.Height + Gap))) width += 256;
        return Pack(icons, width);
    }

    static IconSheet Pack(List<(string Name, SKBitmap Image)> icons, int width)
    {
        int x = Gap, y = Gap, row = 0;
        var origins = new List<(int X, int Y)>();
        foreach (var (_, image) in icons)
        {
            // Icons come tallest first, so a row wastes little height. At width 1024, two 500
            // pixel squares fit (508 + 500 + 4 = 1012); a third starts a row at y = 508.
            if (x + image.Width + Gap > width)
            {
                x = Gap;
                y = y + row + Gap;
                row = 0;
            }
            origins.Add((x, y));
            x += image.Width + Gap;
            row = Math.Max(row, image.Height);
        }
        int height = y + row + Gap;

        using var bitmap = SvgRasterizer.Blank(width, height);
        using (var canvas = new SKCanvas(bitmap))
            for (int i = 0; i < icons.Count; i++) canvas.DrawBitmap(icons[i].Image, origins[i].X, origins[i].Y, SKSamplingOptions.Default);
        // The mip chain is built from the pixels here, so the icons must already be drawn; the
        // bitmap can go afterwards.
        var sheet = new IconSheet(bitmap);
        for (int i = 0; i < icons.Count; i++)
        {
            var origin = origins[i];
            var image = icons[i].Image;
            var sheetSize = new Vector2(width, height);
            var uv = new Rect(new Vector2(origin.X, origin.Y) / sheetSize, new Vector2(image.Width, image.Height) / sheetSize);
            // If two files share a name, the one packed later, and so not the taller, keeps the
            // entry.
            if (icons[i].Name == "") sheet.PlaceholderUv = uv;
            else sheet.Uvs[icons[i].Name] = uv;
            icons[i].Image.Dispose();
        }
        return sheet;
    }

    /// <summary>Mipmaps keep small icons from shimmering; a negative LOD bias keeps them crisp.</summary>
    sealed unsafe class MipmappedTexture(SKBitmap sheet) : Texture(sheet.Width, sheet.Height, null, "Icons")
    {
        /// <summary>
        /// In hundredths of a mip level: -60 samples 0.6 levels finer than the size on screen calls
        /// for.
        /// </summary>
        const int PercentOfLevel = -60;

        readonly MipChain mipChain = new(sheet.GetPixelSpan(), sheet.Width, sheet.Height);
        uint id;

        /// <summary>
        /// Only the full-size level, at four bytes a pixel; the smaller levels follow it in the
        /// same array.
        /// </summary>
        public override Span<byte> Pixels => mipChain.Bytes.AsSpan(0, Width * Height * 4);

        internal override uint Id
        {
            get
            {
                // Zero means not uploaded yet. The first read makes OpenGL calls, so it must
                // happen on the thread that owns the context.
                if (id != 0) return id;
                fixed (byte* data = mipChain.Bytes)
                    id = Rlgl.LoadTexture(data, Width, Height, PixelFormat.UncompressedR8G8B8A8, mipChain.Levels);
                Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_MIP_LINEAR);
                Rlgl.TextureParameters(id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
                Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIPMAP_BIAS_RATIO, PercentOfLevel);
                return id;
            }
        }

        ~MipmappedTexture()
        {
            // Finalizers run on a thread without the OpenGL context, so the unloading is handed to
            // Graphics rather than called here.
            if (id != 0) Graphics.Discard(Rlgl.UnloadTexture, id);
        }
    }
}
