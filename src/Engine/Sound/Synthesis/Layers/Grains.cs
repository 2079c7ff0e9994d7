/*
 * Scatters hits at random moments and adds two short resonances per hit into one buffer, while
 * rate and pitch follow their contours over the length.
 */
namespace Engine.Sound.Synthesis;

/// <summary>
/// Granular noise, many tiny random hits: splinters, gravel, sand, fire, cloth, shakers. Few are loud, most are soft.
/// </summary>
sealed class Grains : Layer
{
    static readonly float[] tap = [.25f, .5f, .25f];

    public override float[] Make(Take take)
    {
        float seconds = take.Length;
        var rate = take.Contour("rate", 200);
        var pitch = take.Pitch;
        float spread = take.Number("spread", .5f);
        float ring = take.Seconds("ring", 5);
        float[] sound = new float[Clock.Samples(seconds + ring * 2)];
        for (float time = 0f; ;)
        {
            // Exponential waits make the hits independent of each other; rate 200 averages 5 ms.
            // NextSingle stays below 1, so the logarithm is finite.
            time += -MathF.Log(1 - take.Random.NextSingle()) / Math.Max(rate.At(time / seconds), 1);
            if (time >= seconds) return sound;
            float octaves = (take.Random.NextSingle() * 2 - 1) * spread;
            // Cubing makes loud hits rare: a draw of .5 gives only .175.
            float force = MathF.Pow(take.Random.NextSingle(), 3) + .05f;
            var grain = sound.AsSpan(Clock.Samples(time));
            float hertz = pitch.At(time / seconds) * MathF.Pow(2, octaves);
            Resonator.Add(grain, tap, hertz, ring, force);
            Resonator.Add(grain, tap, hertz * 1.73f, ring * .6f, force * .5f);
        }
    }
}
