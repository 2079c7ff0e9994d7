namespace Engine.Interface;

/// <summary>Layouts of single-line texts that were drawn or measured lately.</summary>
static class TextCache
{
    const int Most = 512;

    static readonly PerWorld<Dictionary<(string, Font), TextLayout>> known = new(() => []);

    public static TextLayout Get(string text, Font font)
    {
        var all = known.Value;
        if (all.TryGetValue((text, font), out var layout)) return layout;
        if (all.Count >= Most) all.Clear();
        return all[(text, font)] = new(text, font);
    }
}
