namespace Engine.Sound.Synthesis;

/// <summary>
/// A piece of music: sections in the order they are played, each with a line of chords and a line for each instrument.
/// "like OTHER" starts from the sections of another piece.
/// </summary>
sealed class Piece
{
    public string Name { get; }
    public RecipeSettings Settings { get; }
    public Dictionary<string, Section> Sections { get; } = [];

    public IEnumerable<Section> Order => Settings.Word("order", string.Join(',', Sections.Keys)).Split(',')
        .Select(name => Sections.GetValueOrDefault(name) ?? throw new FormatException($"{Settings.Location}: no section '{name}'"));

    public float Seconds => Order.Sum(section => section.Chords.Count) * Beats * Beat;

    public float Beats => Math.Clamp(Settings.Number("beats", 4), 1, 16);

    /// <summary>Seconds of one beat.</summary>
    public float Beat => 60 / Math.Clamp(Settings.Number("tempo", 100), 20, 400);

    public bool Loops => Settings.OneOf("ends", "no", "yes") == "no";

    Piece(string name, RecipeSettings settings)
    {
        Name = name;
        Settings = settings;
    }

    public static Piece Read(RecipeBlock block, Dictionary<string, Piece> earlier)
    {
        var model = block.Settings.Model(earlier);
        if (model == null) return new Piece(block.Name, block.Settings);
        var piece = new Piece(block.Name, block.Settings.Over(model.Settings));
        foreach (var (name, section) in model.Sections) piece.Sections[name] = new Section(section);
        return piece;
    }

    /// <summary>A section named again adds lines to the one before; a line named again replaces it.</summary>
    public void AddSection(RecipeBlock block)
    {
        if (Settings.Find("order") is { } order && !order.Text.Split(',').Contains(block.Name))
            throw new FormatException($"{block.Location}: the order of '{Name}' has no section '{block.Name}'");
        if (!Sections.TryGetValue(block.Name, out var section)) Sections[block.Name] = section = new Section();
        section.Read(block);
    }
}

/// <param name="Words">What is played, each word for an equal share of the bar.</param>
/// <param name="Location">File and line, for messages.</param>
sealed record Bar(string[] Words, string Location);
