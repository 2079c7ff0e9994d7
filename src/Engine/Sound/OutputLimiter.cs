namespace Engine.Sound;

/// <summary>
/// Keeps the sum of all sounds from clipping. It works a block behind, so that it turns down softly before a peak
/// instead of cutting it off.
/// </summary>
sealed class OutputLimiter(int blockLength)
{
    const float Highest = .95f;

    /// <summary>How much louder it may get again in a block.</summary>
    const float Release = .02f;

    readonly float[] before = new float[blockLength];
    float gain = 1, allowed = 1;

    /// <summary>Takes a new block and leaves the one before in its place.</summary>
    public void Pass(Span<float> block)
    {
        float peak = 0;
        foreach (float value in block) peak = MathF.Max(peak, MathF.Abs(value));
        float next = peak > Highest ? Highest / peak : 1;
        float end = MathF.Min(MathF.Min(allowed, next), gain + Release);
        float step = (end - gain) / block.Length;
        for (int i = 0; i < block.Length; i++)
        {
            float value = block[i];
            block[i] = before[i] * (gain + step * i);
            before[i] = value;
        }
        gain = end;
        allowed = next;
    }
}
