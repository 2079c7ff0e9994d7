namespace Engine.Interface;

/// <summary>The shape of one glyph, in em: y down, baseline at 0.</summary>
/// <param name="Advance">The advance width; 0 for optical kerning from the neighbouring outlines.</param>
/// <param name="Distance">
/// The signed distances (negative inside) to the glyph, and to the glyph with its counters filled. The outline surrounds the
/// latter, so that no speck of background shows inside an O or a C.
/// </param>
sealed record GlyphShape(Vector2 Min, Vector2 Max, float Advance, Func<Vector2, (float Face, float Solid)> Distance)
{
    public bool IsBlank => Max.X <= Min.X;
}

/// <summary>A font face: a source of glyph shapes. Find returns null for a code point that it lacks.</summary>
interface IFace
{
    GlyphShape? Find(int codepoint);
}
