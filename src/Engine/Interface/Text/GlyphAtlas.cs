using Raylib_cs;
using Texture = Engine.Rendering.Texture;

namespace Engine.Interface;

/// <summary>A glyph's quad in em, and its normalized UV rectangle in the atlas.</summary>
readonly record struct GlyphRegion(Rect Area, Rect Uv, int Version);

/// <summary>
/// The signed distance field atlas of all glyphs, sharp at any size. A glyph is added on first use, which costs about a
/// millisecond; <see cref="Font.WarmUp"/> does that during loading. A full atlas is cleared and refilled.
/// </summary>
static class GlyphAtlas
{
    public const int Columns = 2048, Rows = 1024, TexelsPerEm = 56;
    public const float Spread = .16f;           // the distance field's range on each side of the edge, in em

    static readonly DistanceTexture texture = new();
    static int x = 1, y = 1, row;

    public static Texture Texture => texture;

    /// <summary>A version that changes whenever the atlas is cleared, which invalidates all regions.</summary>
    public static int Version { get; private set; } = 1;

    public static GlyphRegion Find(Glyph glyph)
    {
        if (glyph.Region.Version != Version) glyph.Region = Add(glyph.Shape);
        return glyph.Region;
    }

    static GlyphRegion Add(GlyphShape shape)
    {
        Vector2 origin = shape.Min - new Vector2(Spread), size = shape.Max - shape.Min + new Vector2(2 * Spread);
        int width = (int)MathF.Ceiling(size.X * TexelsPerEm) + 1, height = (int)MathF.Ceiling(size.Y * TexelsPerEm) + 1;
        if (x + width + 1 > Columns)
        {
            x = 1;
            y = y + row + 1;
            row = 0;
        }
        if (y + height > Rows)
        {
            x = 1;
            y = 1;
            row = 0;
            Version++;
        }

        int left = x;
        int top = y;
        Parallel.For(0, height, line =>
        {
            for (int column = 0; column < width; column++)
            {
                var (face, solid) = shape.Distance(origin + new Vector2(column + .5f, line + .5f) / TexelsPerEm);
                texture.Set(left + column, top + line, Texel(face), Texel(solid));
            }
        });
        texture.Changed(top, top + height);

        x += width + 1;
        row = Math.Max(row, height);
        return new(new(origin, new Vector2(width, height) / TexelsPerEm),
            new(left / (float)Columns, top / (float)Rows, width / (float)Columns, height / (float)Rows), Version);
    }

    static byte Texel(float distance) => (byte)Math.Clamp(127.5f - distance / Spread * 127.5f, 0, 255);

    /// <summary>A two-channel texture: the distance to the glyph, and to the glyph with its counters filled.</summary>
    sealed unsafe class DistanceTexture() : Texture(Columns, Rows, null, "Letters")
    {
        readonly byte[] texels = new byte[Columns * Rows * 2];
        int changedFrom = Rows, changedTo;
        uint id;

        public void Set(int x, int y, byte face, byte solid)
        {
            int at = 2 * (y * Columns + x);
            texels[at] = face;
            texels[at + 1] = solid;
        }

        public void Changed(int from, int to)
        {
            changedFrom = Math.Min(changedFrom, from);
            changedTo = Math.Max(changedTo, to);
        }

        internal override uint Id
        {
            get
            {
                if (id != 0 && changedTo <= changedFrom) return id;
                fixed (byte* data = texels)
                {
                    if (id == 0)
                    {
                        id = Rlgl.LoadTexture(data, Width, Height, PixelFormat.UncompressedGrayAlpha, 1);
                        SetParameters(id);
                    }
                    else
                    {
                        byte* first = data + changedFrom * Width * 2;
                        Rlgl.UpdateTexture(id, 0, changedFrom, Width, changedTo - changedFrom, PixelFormat.UncompressedGrayAlpha, first);
                    }
                }
                changedFrom = Rows;
                changedTo = 0;
                return id;
            }
        }
    }
}
