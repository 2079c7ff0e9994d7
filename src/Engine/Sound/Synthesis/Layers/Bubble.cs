namespace Engine.Sound.Synthesis;

/// <summary>An air bubble in water: a sine that dies quickly and rises while the bubble nears the surface.</summary>
sealed class Bubble : Layer
{
    public override float[] Make(Take take)
    {
        var pitch = take.Pitch.Start;
        var ring = take.Seconds("ring", 60);
        var rise = take.Number("rise", 0.4f);
        var sound = new float[Clock.Samples(ring * 1.2f)];
        var phase = 0f;
        for (var i = 0; i < sound.Length; i++)
        {
            var part = i / (ring * Clock.Rate);
            phase += pitch * (1 + rise * part) / Clock.Rate;
            sound[i] = MathF.Sin(2 * MathF.PI * phase) * MathF.Exp(-6.9f * part);
        }
        return sound;
    }
}
