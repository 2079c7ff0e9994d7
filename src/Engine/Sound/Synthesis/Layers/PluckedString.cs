/*
 * Splits one period of the pitch between a delay line of whole samples, the softening filter and
 * an all-pass filter for the fraction. Pluck fills the line. The loop then reads a slot, softens
 * and damps its value, and writes it back for the next trip.
 */
namespace Engine.Sound.Synthesis;

/// <summary>
/// A plucked string (Karplus-Strong): the pluck circulates in a low-pass filtered delay line. The attack is softened, or every
/// note would click.
/// </summary>
sealed class PluckedString : Layer
{
    public override float[] Make(Take take)
    {
        float pitch = Math.Clamp(take.Pitch.Start, 20, 5000);
        float ring = take.Seconds("ring", 900);
        float soften = .5f - .42f * take.Number("bright", .5f);
        float period = Clock.Rate / pitch;
        // The .3 leaves the all-pass filter a delay of .3 to 1.3 samples, which keeps its
        // coefficient between .54 and -.13.
        int whole = (int)(period - soften - .3f);
        float rest = period - soften - whole;
        float tuning = (1 - rest) / (1 + rest);
        // Loses 60 dB over the ring, besides what softening takes: at 100 Hz and .9 s, 90 trips
        // multiply to .001.
        float keep = MathF.Pow(10, -3 / (pitch * ring));
        float[] line = Pluck(whole, take.Number("place", .2f), take.Number("hard", .4f), take.Random);
        float[] sound = new float[Clock.Samples(ring * 1.1f)];
        float release = MathF.Min(period / 3, Clock.Samples(.002f));
        float last = 0, tunedIn = 0, tunedOut = 0;
        for (int i = 0, at = 0; i < sound.Length; i++)
        {
            float value = line[at];
            sound[i] = value * MathF.Min(i / release, 1);
            float soft = ((1 - soften) * value + soften * last) * keep;
            last = value;
            tunedOut = tuning * (soft - tunedOut) + tunedIn;
            tunedIn = soft;
            line[at] = tunedOut;
            if (++at == whole) at = 0;
        }
        return sound;
    }

    /// <summary>The triangular initial displacement; the pluck position decides which partials are missing.</summary>
    static float[] Pluck(int length, float position, float hard, Random random)
    {
        float[] line = new float[length];
        float corner = Math.Max(1, length * position);
        // Apart from the noise, the two parts cancel out: length 100 and position .2 give 20
        // values of 1 and 80 of -.25.
        for (int i = 0; i < length; i++)
            line[i] = (i < corner ? 1 : -corner / (length - corner)) + (random.NextSingle() - .5f) * .15f;
        float smooth = 1 - MathF.Pow(.02f, .25f + hard);
        float value = 0f;
        // The second round starts from the end value of the first, so that the ends join smoothly
        // when the line repeats.
        for (int round = 0; round < 2; round++)
            for (int i = 0; i < length; i++) line[i] = value += (line[i] - value) * smooth;
        float middle = line.Average();
        for (int i = 0; i < length; i++) line[i] -= middle;
        return line;
    }
}
