namespace Engine.Sound;

/// <summary>
/// A look-ahead limiter that keeps the mix from clipping. It delays by one block, so that it can lower the gain before a peak.
/// </summary>
sealed class OutputLimiter(int blockLength)
{
    const float Highest = .95f;

    /// <summary>The gain recovered per block.</summary>
    const float Release = .02f;

    readonly float[] before = new float[blockLength];
    float gain = 1, allowed = 1;

    /// <summary>Replaces a new block, in place, with the limited previous one.</summary>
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
