using Raylib_cs;
using Texture = Engine.Rendering.Texture;

namespace Engine.Interface;

/// <summary>Where a letter is drawn, in em, and where the atlas has its distances, from 0 to 1.</summary>
readonly record struct GlyphRegion(Rect Area, Rect Texels, int Edition);

/// <summary>
/// One texture of distances to the edges of letters, sharp at every size. A letter gets in when it is first drawn, and costs
/// about a millisecond then; <see cref="Font.WarmUp"/> does that while something loads. A full atlas starts anew.
/// </summary>
static class GlyphAtlas
{
    public const int Columns = 2048, Rows = 1024, TexelsPerEm = 56;
    public const float Reach = .16f;           // em outside and inside the edge that the texture knows

    static readonly DistanceTexture texture = new();
    static int x = 1, y = 1, row;

    public static Texture Texture => texture;

    /// <summary>Changes when the places of all letters do.</summary>
    public static int Edition { get; private set; } = 1;

    public static GlyphRegion Find(Glyph letter)
    {
        if (letter.Place.Edition != Edition) letter.Place = Add(letter.Form);
        return letter.Place;
    }

    static GlyphRegion Add(GlyphShape form)
    {
        Vector2 corner = form.Min - new Vector2(Reach), size = form.Max - form.Min + new Vector2(2 * Reach);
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
            Edition++;
        }

        int left = x;
        int top = y;
        Parallel.For(0, height, line =>
        {
            for (int column = 0; column < width; column++)
            {
                var (face, solid) = form.Distance(corner + new Vector2(column + .5f, line + .5f) / TexelsPerEm);
                texture.Set(left + column, top + line, Texel(face), Texel(solid));
            }
        });
        texture.Changed(top, top + height);

        x += width + 1;
        row = Math.Max(row, height);
        return new(new(corner, new Vector2(width, height) / TexelsPerEm),
            new(left / (float)Columns, top / (float)Rows, width / (float)Columns, height / (float)Rows), Edition);
    }

    static byte Texel(float distance) => (byte)Math.Clamp(127.5f - distance / Reach * 127.5f, 0, 255);

    /// <summary>Two numbers a texel: distance to the letter, and to the letter with its eyes filled.</summary>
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
