/*
 * Keeps a model as a single text under one key. Saving serializes the model completely, sets the
 * value and then has the storage save itself; loading reverses the conversion, and the base class
 * makes a fresh model where that gives null. Exceptions from storage and serializer are logged
 * here and become false or null.
 */
using Engine;
using Modules.Trellis.Serialization;

namespace Modules.Trellis;

/// <summary>A model as one text of a key-value store; a stream serializer's bytes are stored in Base64.</summary>
public class KeyValueDataSource<T>(string? identifier, string key, IKeyValueStorage storage, ISerializer serializer)
    : DataSource<T>(identifier) where T : DataModel, new()
{
    public KeyValueDataSource(string key, IKeyValueStorage storage, ISerializer serializer) : this(null, key, storage, serializer) { }

    public string Key { get; } = string.IsNullOrWhiteSpace(key) ? throw new ArgumentNullException(nameof(key)) : key;
    public IKeyValueStorage Storage { get; } = storage ?? throw new ArgumentNullException(nameof(storage));
    public ISerializer Serializer { get; } = serializer ?? throw new ArgumentNullException(nameof(serializer));

    public override bool IsExists => Storage.ContainsKey(Key);

    /// <summary>Reads the stored text into a model that this source doesn't hold. Null if there is nothing to read.</summary>
    public T? Peek() => Prepare(Load(Key));

    public override void Delete() => Storage.Remove(Key);

    protected override object? LoadDataModel() => Load(Key);

    protected override bool SaveDataModel(T model)
    {
        try
        {
            // Text is tried first, unlike in files, so a serializer of both kinds is stored
            // without Base64. Load must keep the same order, or it would take one form for the
            // other.
            if (!TrySerializeAsString(Serializer, model, out string text) && !TrySerializeAsStream(Serializer, model, out text))
            {
                Log.Error($"Unsupported serializer type: '{Serializer.GetType().FullName}");
                return false;
            }
            // Reached only with a complete text, so a serializer that throws leaves the previous
            // value in place.
            Storage[Key] = text;
            Storage.Save();
            return true;
        }
        catch (Exception error)
        {
            LogFailure(error is ArgumentNullException ? "Failed to set data. Key is null."
                : $"Failed to serialize object for key '{Key}'. See below for details.", error);
            return false;
        }
    }

    /// <summary>Reads one key. Null if it is missing, or, with errors in the log, unreadable.</summary>
    protected object? Load(string key)
    {
        try
        {
            // A missing key is the normal state before the first save, so it gives null without a
            // log entry.
            if (!Storage.TryGetValue(key, out string? text)) return null;
            if (!TryDeserializeAsString(Serializer, text, typeof(T), out object? data)
                && !TryDeserializeAsStream(Serializer, text, typeof(T), out data))
                Log.Error($"Unsupported serializer type: {Serializer.GetType().FullName}");
            // Still null if neither kind fitted, so an unsupported serializer looks like an empty
            // store to the caller.
            return data;
        }
        catch (Exception error)
        {
            LogFailure(error switch
            {
                ArgumentNullException => "Failed to get data. Key is null",
                KeyNotFoundException => $"Failed to get data by key '{key}'",
                _ => $"Failed to deserialize object from data by key '{key}'. See below for details.",
            }, error);
            return null;
        }
    }
}
