namespace Engine.Sound.Synthesis;

/// <summary>The "key value" pairs of one line.</summary>
sealed class RecipeSettings(string location)
{
    readonly Dictionary<string, RecipeValue> values = [];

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
        var value = values.GetValueOrDefault(key);
        value?.IsRead = true;
        return value;
    }

    public float Number(string key, float fallback) => Find(key)?.First ?? fallback;

    /// <summary>A number for an estimate, which doesn't count as read: rendering may ignore it.</summary>
    public float Peek(string key, float fallback) => values.GetValueOrDefault(key)?.First ?? fallback;

    public string Word(string key, string fallback) => Find(key)?.Text ?? fallback;

    /// <summary>One of a few words; the first one if the key is missing.</summary>
    public string OneOf(string key, params string[] words)
    {
        string word = Word(key, words[0]);
        return words.Contains(word) ? word
            : throw new FormatException($"{location}: '{key}' can't be '{word}', only {string.Join(" or ", words)}");
    }

    /// <summary>How often the line plays when nothing else is said: once for each entry of its longest list.</summary>
    public int LongestList => values.Values.Select(value => value.Count).DefaultIfEmpty(1).Max();

    /// <summary>Warnings about keys that were never read during rendering, most likely typos.</summary>
    public IEnumerable<string> Warnings =>
        values.Where(pair => !pair.Value.IsRead).Select(pair => $"{pair.Value.Location}: unused setting '{pair.Key}'");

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
