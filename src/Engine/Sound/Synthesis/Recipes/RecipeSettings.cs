namespace Engine.Sound.Synthesis;

/// <summary>The "key value" pairs of one line.</summary>
sealed class RecipeSettings(string location)
{
    readonly Dictionary<string, RecipeValue> values = [];
    readonly HashSet<string> asked = [];

    public string Location => location;

    public static RecipeSettings Read(ReadOnlySpan<string> words, string location)
    {
        if (words.Length % 2 != 0) throw new FormatException($"{location}: '{words[^1]}' has no value");
        var settings = new RecipeSettings(location);
        for (int i = 0; i < words.Length; i += 2) settings.values[words[i]] = new RecipeValue(words[i + 1], location);
        return settings;
    }

    public RecipeValue? Find(string key)
    {
        lock (asked) asked.Add(key);
        return values.GetValueOrDefault(key);
    }

    public float Number(string key, float fallback) => Find(key)?.First ?? fallback;

    public string Word(string key, string fallback) => Find(key)?.Text ?? fallback;

    /// <summary>How often the line plays when nothing else is said: once for each entry of its longest list.</summary>
    public int LongestList => values.Values.Select(value => value.Count).DefaultIfEmpty(1).Max();

    /// <summary>Warnings about keys that were never read during rendering, most likely typos.</summary>
    public IEnumerable<string> Warnings
    {
        get
        {
            lock (asked) return [.. values.Keys.Except(asked).Select(key => $"{location}: unused setting '{key}'")];
        }
    }

    /// <summary>The recipe that "like OTHER" inherits from, or null.</summary>
    public T? Model<T>(Dictionary<string, T> earlier) where T : class
    {
        string name = Word("like", "");
        if (name == "") return null;
        return earlier.GetValueOrDefault(name) ?? throw new FormatException($"{location}: there is no '{name}' above");
    }

    public RecipeSettings Over(RecipeSettings below)
    {
        var both = new RecipeSettings(location);
        foreach (var (key, value) in below.values) both.values[key] = value;
        foreach (var (key, value) in values.Where(pair => pair.Key != "like")) both.values[key] = value;
        return both;
    }
}
