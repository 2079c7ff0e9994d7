/*
 * Synthesizes a voice in two stages. Throat writes the source into a buffer: harmonics summed by
 * Buzz, with unsteady pitch, growl and breath noise. Make then picks the vowels, turns their
 * formants into contours over the length, and sends the buffer through four Resonate passes in
 * place, one after the other. The opening of the mouth scales the result last.
 */
namespace Engine.Sound.Synthesis;

/// <summary>
/// A formant voice: a buzzing source filtered by a mouth that moves from vowel to vowel ("say o>a~e>u", ~ is a random choice).
/// size 1 is a grown man; small heads have higher formants (hero 1.45). rough growls, breath whispers.
/// </summary>
sealed class Mouth : Layer
{
    /// <summary>The first three formants of each vowel in Hz, and how open the mouth is.</summary>
    static readonly Dictionary<string, float[]> mouths = new()
    {
        ["a"] = [760, 1200, 2500, 1], ["e"] = [480, 1900, 2550, .9f], ["i"] = [300, 2250, 3000, .8f],
        ["o"] = [470, 850, 2450, .9f], ["u"] = [320, 780, 2250, .75f], ["y"] = [300, 1700, 2200, .75f],
        ["uh"] = [600, 1200, 2400, .9f], ["m"] = [260, 1000, 2150, .3f], ["w"] = [280, 650, 2200, .35f],
    };

    const int Step = 32;

    public override bool Held => true;

    public override float[] Make(Take take)
    {
        float[] sound = Throat(take);
        float[][] mouth = take.Word("say", "a").Split('>').Select(word => mouths[OneOf(word.Split('~'), take.Random)]).ToArray();
        float size = take.Number("size", 1);
        // One column of the chosen shapes as a contour: for "o>a~e>u" and index 0 that is 470,
        // then 760 or 480, then 320, times the factor.
        Contour Part(int index, float factor) => new([.. mouth.Select(shape => shape[index] * factor)]);
        var pitch = take.Pitch;
        var opening = Part(3, 1);
        Resonate(sound, Part(0, size), 90, pitch);
        Resonate(sound, Part(1, size), 110, null);
        Resonate(sound, Part(2, size), 170, null);
        Resonate(sound, new Contour(3500 * size), 280, null);
        for (int i = 0; i < sound.Length; i++) sound[i] *= opening.At((float)i / sound.Length);
        return sound;
    }

    static string OneOf(string[] words, Random random) => words[random.Next(words.Length)];

    static float[] Throat(Take take)
    {
        var pitch = take.Pitch;
        float rough = take.Number("rough", 0);
        float breath = take.Number("breath", .06f);
        float vibrato = take.Number("vibrato", .012f);
        float speed = take.Number("speed", 6);
        float slope = 1.5f - .7f * take.Number("bright", .5f);
        float[] sound = new float[Clock.Samples(take.Length)];
        float phase = 0, wobble = 0, target = 0, beatForce = 1;
        float[] levels = Enumerable.Range(1, 64).Select(harmonic => MathF.Pow(harmonic, -slope)).ToArray();
        for (int i = 0; i < sound.Length; i++)
        {
            // The drift target is up to 1.2 % off pitch, or 6.2 % at rough 1. Wobble glides
            // towards it, so that the pitch doesn't jump.
            if (i % 400 == 0) target = (take.Random.NextSingle() * 2 - 1) * (.012f + rough * .05f);
            wobble += (target - wobble) * .004f;
            float sway = vibrato * MathF.Sin(2 * MathF.PI * speed * i / Clock.Rate);
            float hertz = pitch.At((float)i / sound.Length) * (1 + sway + wobble);
            phase += hertz / Clock.Rate;
            // Phase spans two cycles because the growl uses half the angle: wrapping at 1 would
            // flip its cosine from -1 to 1 and click.
            if (phase >= 2) { phase -= 2; beatForce = 1 - rough * .5f * take.Random.NextSingle(); }
            float angle = 2 * MathF.PI * phase;
            float growl = 1 + rough * .8f * MathF.Cos(angle / 2);
            float noise = (take.Random.NextSingle() * 2 - 1) * breath * (.6f + .4f * MathF.Cos(angle));
            // Harmonics stop near 7000 Hz: a pitch of 200 gets 35, and below about 109 the 64
            // levels are the limit.
            sound[i] = Buzz(levels, angle, (int)(7000 / hertz)) * growl * beatForce + noise;
        }
        return sound;
    }

    static float Buzz(float[] levels, float angle, int harmonics)
    {
        // The next harmonic follows from the last two, sin((n+1)x) = 2 cos(x) sin(nx) -
        // sin((n-1)x), which saves a sine call for each.
        float turn = 2 * MathF.Cos(angle);
        float before = 0, now = MathF.Sin(angle), sum = 0;
        for (int i = 0; i < Math.Min(harmonics, levels.Length); i++)
        {
            sum += levels[i] * now;
            (before, now) = (now, turn * now - before);
        }
        return sum;
    }

    /// <summary>Applies one formant. It never drops below the pitch, as with singers, or high squeaks would vanish.</summary>
    static void Resonate(float[] sound, Contour center, float width, Contour? pitch)
    {
        float first = 0, second = 0, a = 0, b = 0, c = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            if (i % Step == 0)
            {
                float moment = (float)i / sound.Length;
                // At size 1 and pitch 400, the first formant of "u" moves from 320 to 420.
                float hertz = Math.Max(center.At(moment), (pitch?.At(moment) ?? 0) * 1.05f);
                c = -MathF.Exp(-2 * MathF.PI * width / Clock.Rate);
                b = 2 * MathF.Exp(-MathF.PI * width / Clock.Rate) * MathF.Cos(2 * MathF.PI * hertz / Clock.Rate);
                // Keeps the gain at 0 Hz at 1, whatever the width and center.
                a = 1 - b - c;
            }
            float value = a * sound[i] + b * first + c * second;
            second = first;
            first = value;
            sound[i] = value;
        }
    }
}
