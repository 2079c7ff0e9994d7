namespace Engine.Sound.Synthesis;

/// <summary>Many tiny hits by chance: splinters, gravel, sand, fire, cloth, shakers. Few are loud, most are soft.</summary>
sealed class Grains : Layer
{
    static readonly float[] Tap = [0.25f, 0.5f, 0.25f];

    public override float[] Make(Take take)
    {
        var seconds = take.Length;
        var rate = take.Contour("rate", 200);
        var pitch = take.Pitch;
        var spread = take.Number("spread", 0.5f);
        var ring = take.Seconds("ring", 5);
        var sound = new float[Clock.Samples(seconds + ring * 2)];
        for (var time = 0f; ;)
        {
            time += -MathF.Log(1 - take.Chance.NextSingle()) / Math.Max(rate.At(time / seconds), 1);
            if (time >= seconds) return sound;
            var octaves = (take.Chance.NextSingle() * 2 - 1) * spread;
            var force = MathF.Pow(take.Chance.NextSingle(), 3) + 0.05f;
            var grain = sound.AsSpan(Clock.Samples(time));
            var hertz = pitch.At(time / seconds) * MathF.Pow(2, octaves);
            Resonator.Add(grain, Tap, hertz, ring, force);
            Resonator.Add(grain, Tap, hertz * 1.73f, ring * 0.6f, force * 0.5f);
        }
    }
}
