namespace Engine.Interface;

/// <summary>A letter's measures on the line, in em.</summary>
sealed class Glyph
{
    const int Bands = 12;                       // heights at which the gaps beside a letter are measured
    const float BandTop = -.72f, BandStep = .085f, DeepestGap = .2f;

    readonly float[] leftGaps = new float[Bands], rightGaps = new float[Bands];

    public Glyph(GlyphShape form)
    {
        Form = form;
        if (form.Advance > 0) return;
        for (int band = 0; band < Bands; band++)
        {
            float y = BandTop + band * BandStep;
            leftGaps[band] = GapAt(y, form.Min.X, 1);
            rightGaps[band] = GapAt(y, form.Max.X, -1);
        }
    }

    public GlyphShape Form { get; }

    public float Left => Form.Min.X;

    public float Right => Form.Max.X;

    /// <summary>Where the atlas of distances keeps it; see <see cref="GlyphAtlas"/>.</summary>
    internal GlyphRegion Place;

    /// <summary>Space to the next letter so that the white between the two looks even.</summary>
    public float SpaceTo(Glyph next)
    {
        const float between = .1f, touching = .055f;
        float least = 1, sum = 0;
        for (int band = 0; band < Bands; band++)
        {
            float gap = rightGaps[band] + next.leftGaps[band];
            least = MathF.Min(least, gap);
            sum += MathF.Min(gap, DeepestGap);
        }
        return MathF.Max(between - .55f * sum / Bands, touching - least);
    }

    /// <summary>How far the ink is from the letter's side.</summary>
    float GapAt(float y, float side, int inwards)
    {
        float gap = 0;
        while (gap < DeepestGap && Form.Distance(new(side + gap * inwards, y)).Face > 0) gap += .01f;
        return gap;
    }
}
