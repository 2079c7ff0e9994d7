namespace Modules.General;

/// <summary>A map that templates and content files hold. Copies of a template get a map of their own.</summary>
public class SerializableDictionary<TKey, TValue> : Dictionary<TKey, TValue> where TKey : notnull
{
    /// <summary>The value under a key, or another one where there is none.</summary>
    public TValue this[TKey key, TValue defaultValue] => TryGetValue(key, out var value) ? value : defaultValue;
}
