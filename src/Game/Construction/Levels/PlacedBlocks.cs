using Newtonsoft.Json;

namespace Gameplay.Construction;

/// <summary>Blocks of one kind as level files write them: the kind, then every cell where one stands, as in "plank 0,0 1,0".</summary>
[JsonConverter(typeof(Converter))]
public sealed record PlacedBlocks(int Line, IReadOnlyList<PlacedBlock> Blocks)
{
    public static PlacedBlocks Read(string text, int line = 0)
    {
        int end = text.IndexOf(' ');
        if (end < 0) throw new FormatException($"\"{text}\" should be a block and the cells where it stands, like \"plank 0,0 1,0\".");
        var kind = BlockKind.Find(text[..end])
            ?? throw new FormatException($"There is no block \"{text[..end]}\". There are: {string.Join(", ", BlockKind.All)}.");
        return new(line, [.. CellText.Read(text[end..]).Select(cell => new PlacedBlock(kind, cell))]);
    }

    sealed class Converter : TextConverter<PlacedBlocks>
    {
        protected override PlacedBlocks Read(string text, int line) => PlacedBlocks.Read(text, line);
    }
}
