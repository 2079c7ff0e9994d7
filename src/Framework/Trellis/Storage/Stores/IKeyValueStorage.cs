using System.Diagnostics.CodeAnalysis;

namespace Modules.Trellis;

/// <summary>A store of texts by key.</summary>
public interface IKeyValueStorage
{
    bool ContainsKey(string key);

    /// <returns>False if the key was absent.</returns>
    bool Remove(string key);

    bool TryGetValue(string key, [MaybeNullWhen(false)] out string value);

    /// <summary>Makes the changes durable.</summary>
    void Save();

    string this[string key] { get; set; }
}
