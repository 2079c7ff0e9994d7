namespace Engine.Sound.Synthesis;

/// <summary>A stereo mix with a reverb send. In a loop, notes that pass the end wrap around to the start.</summary>
sealed class StereoMix(int length, bool loops)
{
    readonly float[] left = new float[length], right = new float[length], echo = new float[length];

    /// <param name="pan">-1 is left, 1 is right.</param>
    public void Add(float[] sound, int start, float level, float pan, float room)
    {
        float toLeft = level * MathF.Cos((pan + 1) * MathF.PI / 4);
        float toRight = level * MathF.Sin((pan + 1) * MathF.PI / 4);
        int at = start % length;
        foreach (float value in sound)
        {
            left[at] += value * toLeft;
            right[at] += value * toRight;
            echo[at] += value * level * room;
            if (++at < length) continue;
            if (!loops) return;
            at = 0;
        }
    }

    public float[][] Finish(float tail)
    {
        var room = Reverb.ForMusic(tail);
        if (loops) foreach (float value in echo.AsSpan(Math.Max(0, length - Clock.Samples(tail * 1.5f)))) room.Next(value);
        for (int i = 0; i < length; i++)
        {
            var (toLeft, toRight) = room.Next(echo[i]);
            left[i] += toLeft;
            right[i] += toRight;
        }
        return [left, right];
    }
}
