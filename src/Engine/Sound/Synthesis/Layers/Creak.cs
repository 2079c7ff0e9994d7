/*
 * Lays a train of uneven slip pulses into a buffer, which Struck.Ring then turns into the ringing
 * of a material.
 */
namespace Engine.Sound.Synthesis;

/// <summary>Wood rubbing on wood: it sticks, slips with a jerk and sticks again; every slip makes the plank ring.</summary>
sealed class Creak : Layer
{
    public override float[] Make(Take take)
    {
        float seconds = take.Length;
        var rate = take.Contour("rate", 60);
        float uneven = Math.Clamp(take.Number("uneven", .25f), 0, .9f);
        float[] push = new float[Clock.Samples(seconds)];
        float wait = 0f;
        for (float time = 0f; time < seconds; time += wait)
        {
            float moment = time / seconds;
            // The floor of 1 slip per second and the cap of .9 on uneven keep the wait finite and
            // above 0, so the loop ends. Rate 60 with uneven .25 gives 12.5 to 20.8 ms.
            wait = 1 / Math.Max(rate.At(moment), 1) * (1 + uneven * (take.Random.NextSingle() * 2 - 1));
            // Longer waits slip harder; the sine swells from .31 to 1 before the middle, then
            // fades out.
            Slip(push, Clock.Samples(time), wait * rate.Start * MathF.Sin(MathF.PI * MathF.Min(moment * .9f + .1f, 1)));
        }
        var body = take.Material(take.Word("of", "plank"));
        return Struck.Ring(body, push, take.Pitch.Start, take.Seconds("ring", 70), take.Random);
    }

    static void Slip(float[] push, int at, float force)
    {
        const int width = 28;
        for (int i = 0; i < width && at + i < push.Length; i++)
            push[at + i] += force * MathF.Sin(2 * MathF.PI * i / width) * (1 - (float)i / width);
    }
}
