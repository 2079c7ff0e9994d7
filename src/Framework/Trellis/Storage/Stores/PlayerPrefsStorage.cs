/*
 * Passes the calls of the key-value interface straight on to the engine's preferences, with no
 * copy of its own.
 */
using System.Diagnostics.CodeAnalysis;
using Engine;

namespace Modules.Trellis;

/// <summary>The engine's preferences as a store. An absent key reads as the empty text.</summary>
public sealed class PlayerPrefsStorage : IKeyValueStorage
{
    public string this[string key]
    {
        get => Preferences.GetString(key);
        set => Preferences.SetString(key, value);
    }

    public bool ContainsKey(string key) => Preferences.HasKey(key);

    public bool Remove(string key)
    {
        if (!ContainsKey(key)) return false;
        Preferences.DeleteKey(key);
        return true;
    }

    public bool TryGetValue(string key, [MaybeNullWhen(false)] out string value)
    {
        // The key check must come first: the indexer reads an absent key as empty text, which
        // would otherwise count as found.
        value = ContainsKey(key) ? this[key] : null;
        return value != null;
    }

    public void Save() => Preferences.Flush();
}
