using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Modules.General;

/// <summary>
/// A dictionary that templates and content files hold. A file writes it as a JSON object, or, where the keys are no texts, as the two
/// lists "keysList" and "valuesList". Copies of a template get a dictionary of their own.
/// </summary>
[JsonConverter(typeof(SerializableDictionaryConverter))]
public class SerializableDictionary<TKey, TValue> : Dictionary<TKey, TValue>, ISerializationCallbackReceiver where TKey : notnull
{
    /// <summary>The stored keys. Changes to the dictionary are not written back to the lists.</summary>
    public List<TKey> keysList = [];

    /// <summary>The stored values, by the index of their keys.</summary>
    public List<TValue> valuesList = [];

    /// <summary>The value under a key, or another one where there is none.</summary>
    public TValue this[TKey key, TValue defaultValue] => TryGetValue(key, out var value) ? value : defaultValue;

    public void OnBeforeSerialize() { }

    /// <summary>Rebuilds the dictionary from the lists: a repeated key keeps its later value, one without a value is ignored.</summary>
    public void OnAfterDeserialize()
    {
        Clear();
        foreach (var (key, value) in keysList.Zip(valuesList)) this[key] = value;
    }
}

/// <summary>Marks a field of a <see cref="SerializableDictionary{TKey, TValue}"/> for a scene editor's drawer.</summary>
public sealed class SerializableDictionaryAttribute : PropertyAttribute;

/// <summary>Reads both forms of a <see cref="SerializableDictionary{TKey, TValue}"/>.</summary>
sealed class SerializableDictionaryConverter : JsonConverter
{
    static readonly string[] listNames = [nameof(SerializableDictionary<,>.keysList), nameof(SerializableDictionary<,>.valuesList)];

    public override bool CanWrite => false;

    public override bool CanConvert(Type objectType) => false;

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null) return null;
        var members = JObject.Load(reader);
        var dictionary = (ISerializationCallbackReceiver)Activator.CreateInstance(objectType)!;
        if (!listNames.All(members.ContainsKey))
        {
            serializer.Populate(members.CreateReader(), dictionary);
            return dictionary;
        }
        foreach (string name in listNames)
            serializer.Populate(members[name]!.CreateReader(), objectType.GetField(name)!.GetValue(dictionary)!);
        dictionary.OnAfterDeserialize();
        return dictionary;
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => throw new NotSupportedException();
}
