namespace Engine.Sound.Synthesis;

/// <summary>
/// A wordless voice: a buzzing throat heard through a mouth that moves from vowel to vowel ("say o>a~e>u", ~ is by chance).
/// size 1 is a grown man; small heads have higher vowels (hero 1.45). rough growls, breath whispers.
/// </summary>
sealed class Mouth : Layer
{
    /// <summary>The first three resonances of the mouth in Hz and how open it is.</summary>
    static readonly Dictionary<string, float[]> Mouths = new()
    {
        ["a"] = [760, 1200, 2500, 1], ["e"] = [480, 1900, 2550, 0.9f], ["i"] = [300, 2250, 3000, 0.8f],
        ["o"] = [470, 850, 2450, 0.9f], ["u"] = [320, 780, 2250, 0.75f], ["y"] = [300, 1700, 2200, 0.75f],
        ["uh"] = [600, 1200, 2400, 0.9f], ["m"] = [260, 1000, 2150, 0.3f], ["w"] = [280, 650, 2200, 0.35f],
    };

    const int Step = 32;

    public override bool Held => true;

    public override float[] Make(Take take)
    {
        var sound = Throat(take);
        var mouth = take.Word("say", "a").Split('>').Select(word => Mouths[OneOf(word.Split('~'), take.Chance)]).ToArray();
        var size = take.Number("size", 1);
        Contour Part(int index, float factor) => new([.. mouth.Select(shape => shape[index] * factor)]);
        var pitch = take.Pitch;
        var opening = Part(3, 1);
        Resonate(sound, Part(0, size), 90, pitch);
        Resonate(sound, Part(1, size), 110, null);
        Resonate(sound, Part(2, size), 170, null);
        Resonate(sound, new Contour(3500 * size), 280, null);
        for (var i = 0; i < sound.Length; i++) sound[i] *= opening.At((float)i / sound.Length);
        return sound;
    }

    static string OneOf(string[] words, Random chance) => words[chance.Next(words.Length)];

    static float[] Throat(Take take)
    {
        var pitch = take.Pitch;
        var rough = take.Number("rough", 0);
        var breath = take.Number("breath", 0.06f);
        var vibrato = take.Number("vibrato", 0.012f);
        var speed = take.Number("speed", 6);
        var slope = 1.5f - 0.7f * take.Number("bright", 0.5f);
        var sound = new float[Clock.Samples(take.Length)];
        float phase = 0, wobble = 0, target = 0, beatForce = 1;
        var levels = Enumerable.Range(1, 64).Select(harmonic => MathF.Pow(harmonic, -slope)).ToArray();
        for (var i = 0; i < sound.Length; i++)
        {
            if (i % 400 == 0) target = (take.Chance.NextSingle() * 2 - 1) * (0.012f + rough * 0.05f);
            wobble += (target - wobble) * 0.004f;
            var sway = vibrato * MathF.Sin(2 * MathF.PI * speed * i / Clock.Rate);
            var hertz = pitch.At((float)i / sound.Length) * (1 + sway + wobble);
            phase += hertz / Clock.Rate;
            if (phase >= 2) { phase -= 2; beatForce = 1 - rough * 0.5f * take.Chance.NextSingle(); }
            var angle = 2 * MathF.PI * phase;
            var growl = 1 + rough * 0.8f * MathF.Cos(angle / 2);
            var noise = (take.Chance.NextSingle() * 2 - 1) * breath * (0.6f + 0.4f * MathF.Cos(angle));
            sound[i] = Buzz(levels, angle, (int)(7000 / hertz)) * growl * beatForce + noise;
        }
        return sound;
    }

    static float Buzz(float[] levels, float angle, int harmonics)
    {
        var turn = 2 * MathF.Cos(angle);
        float before = 0, now = MathF.Sin(angle), sum = 0;
        for (var i = 0; i < Math.Min(harmonics, levels.Length); i++)
        {
            sum += levels[i] * now;
            (before, now) = (now, turn * now - before);
        }
        return sum;
    }

    /// <summary>One resonance of the mouth. It never sinks below the pitch, as singers do it, or high squeaks would vanish.</summary>
    static void Resonate(float[] sound, Contour centre, float width, Contour? pitch)
    {
        float first = 0, second = 0, a = 0, b = 0, c = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            if (i % Step == 0)
            {
                var moment = (float)i / sound.Length;
                var hertz = Math.Max(centre.At(moment), (pitch?.At(moment) ?? 0) * 1.05f);
                c = -MathF.Exp(-2 * MathF.PI * width / Clock.Rate);
                b = 2 * MathF.Exp(-MathF.PI * width / Clock.Rate) * MathF.Cos(2 * MathF.PI * hertz / Clock.Rate);
                a = 1 - b - c;
            }
            var value = a * sound[i] + b * first + c * second;
            second = first;
            first = value;
            sound[i] = value;
        }
    }
}
