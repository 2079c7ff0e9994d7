namespace Engine.Interface;

/// <summary>The form of one letter in em: y down, baseline at 0.</summary>
/// <param name="Advance">Step to the next letter, or 0 to let the neighbours' outlines decide.</param>
/// <param name="Distance">
/// Distance to the letter's own edge, and to the form that its dark edge surrounds: there the eyes of O or C count as
/// inside, so that no speck of background shows in them. Negative inside.
/// </param>
sealed record GlyphShape(Vector2 Min, Vector2 Max, float Advance, Func<Vector2, (float Face, float Solid)> Distance)
{
    public bool IsBlank => Max.X <= Min.X;
}

/// <summary>A source of letters.</summary>
interface IFace
{
    GlyphShape? Find(int codepoint);
}
