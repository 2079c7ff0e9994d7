namespace Engine.Interface;

/// <summary>
/// A glyph's signed distance field, with two bytes a texel: the distance to the glyph, and to the glyph with its counters filled.
/// Rasterizing one takes about a millisecond, on any thread.
/// </summary>
sealed class DistanceField
{
    public const int TexelsPerEm = 56, BytesPerTexel = 2;

    /// <summary>The field's range on each side of the edge, in em.</summary>
    public const float Spread = .16f;

    readonly byte[] texels;

    public DistanceField(GlyphShape shape)
    {
        var origin = shape.Min - new Vector2(Spread);
        var size = shape.Max - shape.Min + new Vector2(2 * Spread);
        Width = (int)MathF.Ceiling(size.X * TexelsPerEm) + 1;
        Height = (int)MathF.Ceiling(size.Y * TexelsPerEm) + 1;
        Area = new(origin, new Vector2(Width, Height) / TexelsPerEm);
        texels = new byte[Width * Height * BytesPerTexel];
        Parallel.For(0, Height, row =>
        {
            for (int column = 0; column < Width; column++)
            {
                var (face, solid) = shape.Distance(origin + new Vector2(column + .5f, row + .5f) / TexelsPerEm);
                int index = (row * Width + column) * BytesPerTexel;
                texels[index] = Encode(face);
                texels[index + 1] = Encode(solid);
            }
        });
    }

    public int Width { get; }

    public int Height { get; }

    /// <summary>What the texels cover, in em.</summary>
    public Rect Area { get; }

    public ReadOnlySpan<byte> Row(int row) => texels.AsSpan(row * Width * BytesPerTexel, Width * BytesPerTexel);

    static byte Encode(float distance) => (byte)Math.Clamp(127.5f - distance / Spread * 127.5f, 0, 255);
}
