namespace Engine.Sound.Synthesis;

/// <summary>A dull heavy blow or a drum: a low sine that starts higher and settles at once.</summary>
sealed class Thud : Layer
{
    public override float[] Make(Take take)
    {
        float pitch = take.Pitch.Start;
        float ring = take.Seconds("ring", 160);
        float drop = take.Number("drop", 1);
        float[] sound = new float[Clock.Samples(ring * 1.2f)];
        float phase = 0f;
        for (int i = 0; i < sound.Length; i++)
        {
            float seconds = (float)i / Clock.Rate;
            phase += pitch * (1 + drop * MathF.Exp(-seconds / .014f)) / Clock.Rate;
            sound[i] = MathF.Sin(2 * MathF.PI * phase) * MathF.Exp(-6.9f * seconds / ring);
        }
        return sound;
    }
}
