/*
 * Packs glyph distance fields into one texture, in rows filled from left to right and stacked
 * downwards. Find returns a glyph's region and calls Add when that region has another version than
 * the atlas. Add picks a place and has the texture copy the texels into memory; they reach the GPU
 * when Id is next read. Position, version and texels are static, so fonts and worlds share them.
 */
using Raylib_cs;
using Texture = Engine.Rendering.Texture;

namespace Engine.Interface;

/// <summary>A glyph's quad in em, and its normalized UV rectangle in the atlas.</summary>
readonly record struct GlyphRegion(Rect Area, Rect Uv, int Version);

/// <summary>
/// The signed distance field atlas of all glyphs, sharp at any size. A glyph is added on first use. A full atlas is
/// cleared and refilled.
/// </summary>
static class GlyphAtlas
{
    public const int Columns = 2048, Rows = 1024;

    static readonly DistanceTexture texture = new();
    static int x = 1, y = 1, row;

    public static Texture Texture => texture;

    /// <summary>A version that changes whenever the atlas is cleared, which invalidates all regions.</summary>
    public static int Version { get; private set; } = 1;

    public static GlyphRegion Find(Glyph glyph)
    {
        // A glyph that was never added has version 0 while the atlas starts at 1, so this catches
        // new and outdated glyphs alike.
        if (glyph.Region.Version != Version) glyph.Region = Add(glyph.DistanceField);
        return glyph.Region;
    }

    static GlyphRegion Add(DistanceField glyph)
    {
        int width = glyph.Width;
        int height = glyph.Height;
        // One texel stays free after each glyph: at x 1947 a width of 100 still fits the 2048
        // columns, at 1948 it starts a new row.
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
        texture.Set(left, top, glyph);

        x += width + 1;
        row = Math.Max(row, height);
        return new(glyph.Area,
            new(left / (float)Columns, top / (float)Rows, width / (float)Columns, height / (float)Rows), Version);
    }

    sealed unsafe class DistanceTexture() : Texture(Columns, Rows, null, "Letters")
    {
        readonly byte[] texels = new byte[Columns * Rows * DistanceField.BytesPerTexel];
        /// <summary>
        /// The range is empty while changedFrom is not below changedTo; Set widens it over the rows
        /// it writes.
        /// </summary>
        int changedFrom = Rows, changedTo;
        uint id;

        public void Set(int left, int top, DistanceField glyph)
        {
            for (int row = 0; row < glyph.Height; row++)
                glyph.Row(row).CopyTo(texels.AsSpan(((top + row) * Columns + left) * DistanceField.BytesPerTexel));
            changedFrom = Math.Min(changedFrom, top);
            changedTo = Math.Max(changedTo, top + glyph.Height);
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
                        // Whole rows are sent because they are contiguous in memory: a glyph 40
                        // high at row 1 sends rows 1 to 40.
                        byte* first = data + changedFrom * Width * DistanceField.BytesPerTexel;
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
