using System.Globalization;
using Newtonsoft.Json;

namespace Gameplay.Construction;

/// <summary>A list of positions, written as "x,y" with blanks between, and its line in the file.</summary>
[JsonConverter(typeof(Converter))]
public sealed record Points(int Line, IReadOnlyList<Vector2> All)
{
    /// <exception cref="FormatException">A position is malformed, or there is none.</exception>
    internal static List<Vector2> Parse(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [_, ..] words
        ? [.. words.Select(ParseOne)]
        : throw new FormatException("Expected at least one position, written as \"x,y\".");

    /// <exception cref="FormatException">It is no finite number.</exception>
    internal static float ParseNumber(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out float number)
        && float.IsFinite(number) ? number : throw new FormatException($"\"{text}\" is no number.");

    static Vector2 ParseOne(string text) => text.Split(',') is [var x, var y]
        ? new(ParseNumber(x), ParseNumber(y))
        : throw new FormatException($"\"{text}\" is no position; write it as \"x,y\".");

    sealed class Converter : TextConverter<Points>
    {
        protected override Points Read(string text, int line) => new(line, Parse(text));
    }
}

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
