namespace Engine.Interface;

/// <summary>A glyph's shape and metrics, in em.</summary>
sealed class Glyph
{
    const int Bands = 12;                       // heights at which the gaps beside a glyph are measured
    const float BandTop = -.72f, BandStep = .085f, DeepestGap = .2f;

    readonly float[] leftGaps = new float[Bands], rightGaps = new float[Bands];

    public Glyph(GlyphShape shape)
    {
        Shape = shape;
        if (shape.Advance > 0) return;
        for (int band = 0; band < Bands; band++)
        {
            float y = BandTop + band * BandStep;
            leftGaps[band] = GapAt(y, shape.Min.X, 1);
            rightGaps[band] = GapAt(y, shape.Max.X, -1);
        }
    }

    public GlyphShape Shape { get; }

    /// <summary>Rasterized on first use. Two threads may both do that; the results are equal.</summary>
    public DistanceField DistanceField => field ??= new(Shape);

    public float Left => Shape.Min.X;

    public float Right => Shape.Max.X;

    /// <summary>Its region in the <see cref="GlyphAtlas"/>.</summary>
    internal GlyphRegion Region;

    /// <summary>The optical kerning: the spacing to the next glyph that makes the gap between them look even.</summary>
    public float SpaceTo(Glyph next)
    {
        const float between = .1f, touching = .055f;
        float minGap = 1, sum = 0;
        for (int band = 0; band < Bands; band++)
        {
            float gap = rightGaps[band] + next.leftGaps[band];
            minGap = MathF.Min(minGap, gap);
            sum += MathF.Min(gap, DeepestGap);
        }
        return MathF.Max(between - .55f * sum / Bands, touching - minGap);
    }

    /// <summary>The distance from the glyph's side to its outline, at a height.</summary>
    float GapAt(float y, float side, int inwards)
    {
        float gap = 0;
        while (gap < DeepestGap && Shape.Distance(new(side + gap * inwards, y)).Face > 0) gap += .01f;
        return gap;
    }
}
