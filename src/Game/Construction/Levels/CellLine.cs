using Newtonsoft.Json;

namespace Gameplay.Construction;

/// <summary>Cells from left to right, or the two corners of an area.</summary>
[JsonConverter(typeof(Converter))]
public sealed record CellLine(int Line, IReadOnlyList<Cell> Cells)
{
    sealed class Converter : TextConverter<CellLine>
    {
        protected override CellLine Read(string text, int line) => new(line, CellText.Read(text));
    }
}
