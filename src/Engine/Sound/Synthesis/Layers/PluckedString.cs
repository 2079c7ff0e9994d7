namespace Engine.Sound.Synthesis;

/// <summary>A plucked string: the shape of the pluck runs round a loop that takes away a little brightness each time.
/// The finger leaves softly, or every note would begin with a click.</summary>
sealed class PluckedString : Layer
{
    public override float[] Make(Take take)
    {
        var pitch = Math.Clamp(take.Pitch.Start, 20, 5000);
        var ring = take.Seconds("ring", 900);
        var soften = 0.5f - 0.42f * take.Number("bright", 0.5f);
        var period = Clock.Rate / pitch;
        var whole = (int)(period - soften - 0.3f);
        var rest = period - soften - whole;
        var tuning = (1 - rest) / (1 + rest);
        var keep = MathF.Pow(10, -3 / (pitch * ring));
        var line = Pluck(whole, take.Number("place", 0.2f), take.Number("hard", 0.4f), take.Chance);
        var sound = new float[Clock.Samples(ring * 1.1f)];
        var release = MathF.Min(period / 3, Clock.Samples(0.002f));
        float last = 0, tunedIn = 0, tunedOut = 0;
        for (int i = 0, at = 0; i < sound.Length; i++)
        {
            var value = line[at];
            sound[i] = value * MathF.Min(i / release, 1);
            var soft = ((1 - soften) * value + soften * last) * keep;
            last = value;
            tunedOut = tuning * (soft - tunedOut) + tunedIn;
            tunedIn = soft;
            line[at] = tunedOut;
            if (++at == whole) at = 0;
        }
        return sound;
    }

    /// <summary>The string leaves the finger as a corner; where it is plucked decides which partials are missing.</summary>
    static float[] Pluck(int length, float place, float hard, Random chance)
    {
        var line = new float[length];
        var corner = Math.Max(1, length * place);
        for (var i = 0; i < length; i++)
            line[i] = (i < corner ? 1 : -corner / (length - corner)) + (chance.NextSingle() - 0.5f) * 0.15f;
        var smooth = 1 - MathF.Pow(0.02f, 0.25f + hard);
        var value = 0f;
        for (var round = 0; round < 2; round++)
            for (var i = 0; i < length; i++) line[i] = value += (line[i] - value) * smooth;
        var middle = line.Average();
        for (var i = 0; i < length; i++) line[i] -= middle;
        return line;
    }
}
