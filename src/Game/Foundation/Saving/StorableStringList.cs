using Engine;

/// <summary>A list of texts, kept as one text with commas between them; so none of them may hold a comma.</summary>
public sealed class StorableStringList
{
    public const char SEPARATOR = ',';

    readonly string name;
    List<string> val = [];
    string valStr = "";

    public StorableStringList(string name, string[]? defValue)
    {
        this.name = name;
        ReadFromPrefs(defValue);
    }

    /// <summary>To read. Changes are kept only if made by <see cref="Add"/> and <see cref="Remove"/>.</summary>
    public List<string> Value => val;

    public void ReadFromPrefs(string[]? defValue)
    {
        valStr = Preferences.GetString(name, string.Join(SEPARATOR, defValue ?? []))!;
        val = valStr == "" ? [] : [.. valStr.Split(SEPARATOR)];
    }

    public void WriteToPrefs() => Preferences.SetString(name, valStr);

    public bool Contains(string key) => val.Contains(key);

    /// <summary>Appends what isn't there yet.</summary>
    public void Add(string key)
    {
        if (val.AddExclusive(key)) Keep();
    }

    public void Remove(string key)
    {
        if (val.Remove(key)) Keep();
    }

    public string? GetRandom() => val.RandomObject();

    /// <summary>The last one, or an empty text.</summary>
    public string LastOrDefault() => val.LastObject() ?? "";

    void Keep()
    {
        valStr = string.Join(SEPARATOR, val);
        WriteToPrefs();
    }
}
