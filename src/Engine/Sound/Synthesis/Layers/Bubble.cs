namespace Engine.Sound.Synthesis;

/// <summary>An air bubble in water: a sine that dies quickly and rises while the bubble nears the surface.</summary>
sealed class Bubble : Layer
{
    public override float[] Make(Take take)
    {
        float pitch = take.Pitch.Start;
        float ring = take.Seconds("ring", 60);
        float rise = take.Number("rise", .4f);
        float[] sound = new float[Clock.Samples(ring * 1.2f)];
        float phase = 0f;
        for (int i = 0; i < sound.Length; i++)
        {
            float part = i / (ring * Clock.Rate);
            phase += pitch * (1 + rise * part) / Clock.Rate;
            sound[i] = MathF.Sin(2 * MathF.PI * phase) * MathF.Exp(-6.9f * part);
        }
        return sound;
    }
}
