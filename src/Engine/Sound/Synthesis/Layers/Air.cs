namespace Engine.Sound.Synthesis;

/// <summary>Moving air: noise around a pitch that may travel. Wide for wind and water, narrow for a whoosh.</summary>
sealed class Air : Layer
{
    public override bool Held => true;

    public override float[] Make(Take take)
    {
        var pitch = take.Pitch;
        float narrow = .5f + 5 * take.Number("narrow", .2f);
        float[] sound = new float[Clock.Samples(take.Length)];
        Filter first = new(), second = new();
        for (int i = 0; i < sound.Length; i++)
        {
            if (i % 32 == 0)
            {
                float hertz = pitch.At((float)i / sound.Length);
                first.Tune(hertz, narrow);
                second.Tune(hertz, narrow);
            }
            first.Next(take.Random.NextSingle() * 2 - 1);
            second.Next(first.Band);
            sound[i] = second.Band;
        }
        return sound;
    }
}
