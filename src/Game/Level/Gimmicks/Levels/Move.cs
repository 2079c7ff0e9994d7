using Newtonsoft.Json;

namespace Gameplay.Construction;

/// <summary>One move of a finger: "drag 0,12 1,8 2,2", "tap 1,5", or "wait 2" for so many real seconds (with an empty path).</summary>
[JsonConverter(typeof(Converter))]
public sealed record Move(int Line, IReadOnlyList<Vector2> Path, float Seconds = 0)
{
    sealed class Converter : TextConverter<Move>
    {
        protected override Move Read(string text, int line) => text.Split(' ', 2) switch
        {
            ["drag" or "tap", var path] => new(line, Points.Parse(path)),
            ["wait", var seconds] => new(line, [], Points.ParseNumber(seconds)),
            _ => throw new FormatException($"\"{text}\" is no move; there are drag, tap and wait."),
        };
    }
}
