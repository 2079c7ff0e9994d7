/*
 * Turns an expression's text into frames and picks the one to show at a given time. Converter
 * splits the text at commas, and ReadFrame turns each piece into a FaceFrame, loading its
 * materials by name. FaceController then passes its running timer to GetFrameForTime, which keeps
 * no state between calls.
 */
using System.Globalization;
using Engine;
using Engine.Rendering;
using Gameplay.Construction;
using Newtonsoft.Json;

namespace Faces;

/// <summary>
/// An expression: a looping sequence of frames. Content files write "Calm Smile 2.4, Shut Smile .1": eyes, mouth and seconds.
/// The frame "acting .5" leaves the face to the playing clip.
/// </summary>
[JsonConverter(typeof(Converter))]
public sealed class FaceState
{
    const string Acting = "acting";

    readonly FaceFrame[] frames;
    readonly float totalDuration;

    public FaceState(params FaceFrame[] frames)
    {
        this.frames = frames;
        totalDuration = frames.Sum(frame => frame.Duration);
    }

    public FaceFrame GetFrameForTime(float time)
    {
        if (frames.Length == 1) return frames[0];
        // For frames of 2.4 and .1 seconds the total is 2.5: time 4.95 leaves 2.45, which outlasts
        // the first frame by .05 and lands in the second.
        float remaining = time % totalDuration;
        foreach (var frame in frames)
        {
            remaining -= frame.Duration;
            if (remaining <= 0) return frame;
        }
        // Reached when rounding leaves a sliver after the last frame, or when the total is zero
        // and the remainder is NaN.
        return frames[0];
    }

    static FaceFrame ReadFrame(string text)
    {
        string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words is [.., var seconds] && float.TryParse(seconds, CultureInfo.InvariantCulture, out float duration))
        {
            if (words is [Acting, _]) return new(null, null, duration);
            if (words is [var eyes, var mouth, _]) return new(LoadMaterial(eyes), LoadMaterial(mouth), duration);
        }
        throw new FormatException($"\"{text}\" is no face; write its eyes, its mouth and seconds: \"Calm Smile 2.4\".");

        static Material LoadMaterial(string name) =>
            Assets.Load<Material>($"Faces/{name}") ?? throw new FormatException($"There are no eyes or mouth called \"{name}\".");
    }

    sealed class Converter : TextConverter<FaceState>
    {
        protected override FaceState Read(string text, int line) => new([.. text.Split(',').Select(ReadFrame)]);
    }
}
