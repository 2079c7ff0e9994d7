namespace Engine.Interface;

/// <summary>A cache of the layouts of recently drawn or measured unwrapped strings.</summary>
static class TextCache
{
    const int Capacity = 512;

    static readonly PerWorld<Dictionary<(string, Font), TextLayout>> cache = new(() => []);

    public static TextLayout Get(string text, Font font)
    {
        var all = cache.Value;
        if (all.TryGetValue((text, font), out var layout)) return layout;
        if (all.Count >= Capacity) all.Clear();
        return all[(text, font)] = new(text, font);
    }
}
