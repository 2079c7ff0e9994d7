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
