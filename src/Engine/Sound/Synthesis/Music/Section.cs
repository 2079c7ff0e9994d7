namespace Engine.Sound.Synthesis;

/// <summary>Bars of music, by instrument. A line that starts with | goes on with the instrument above it.</summary>
sealed class Section
{
    public Dictionary<string, List<Bar>> Parts { get; } = [];

    public List<Bar> Chords => Parts.GetValueOrDefault("chords") ?? [];

    public Section() { }

    public Section(Section other)
    {
        foreach (var (name, bars) in other.Parts) Parts[name] = bars;
    }

    public void Read(RecipeBlock block)
    {
        string name = "chords";
        foreach (var line in block.Lines)
        {
            bool goesOn = line.Words[0] == "|";
            if (!goesOn) Parts[name = line.Words[0]] = [];
            else if (!Parts.ContainsKey(name)) throw new FormatException($"{line.Location}: no instrument stands above this line");
            Parts[name].AddRange(Bars(line.Words[(goesOn ? 0 : 1)..], line.Location));
        }
    }

    static IEnumerable<Bar> Bars(string[] words, string location) => string.Join(' ', words)
        .Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
        .Select(bar => new Bar(bar.Split(' '), location));
}
