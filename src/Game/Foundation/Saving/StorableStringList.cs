using Engine;

/// <summary>A stored list of strings, joined by commas; so no element may contain a comma.</summary>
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

    /// <summary>The live list. Only changes made by <see cref="Add"/> and <see cref="Remove"/> are stored.</summary>
    public List<string> Value => val;

    public void ReadFromPrefs(string[]? defValue)
    {
        valStr = Preferences.GetString(name, string.Join(SEPARATOR, defValue ?? []))!;
        val = valStr == "" ? [] : [.. valStr.Split(SEPARATOR)];
    }

    public void WriteToPrefs() => Preferences.SetString(name, valStr);

    public bool Contains(string key) => val.Contains(key);

    /// <summary>Appends the key unless it is present.</summary>
    public void Add(string key)
    {
        if (val.AddExclusive(key)) JoinAndWrite();
    }

    public void Remove(string key)
    {
        if (val.Remove(key)) JoinAndWrite();
    }

    public string? GetRandom() => val.RandomObject();

    /// <summary>The last element, or the empty string.</summary>
    public string LastOrDefault() => val.LastObject() ?? "";

    void JoinAndWrite()
    {
        valStr = string.Join(SEPARATOR, val);
        WriteToPrefs();
    }
}
