using Engine;

namespace MiniJSON;

/// <summary>The framework's own small JSON reader and writer.</summary>
public static class Json
{
    public static readonly IReadOnlyDictionary<Type, JSONCustomConverter> JsonConverters = new Dictionary<Type, JSONCustomConverter>
    {
        [typeof(DateTime)] = new JSONDateTimeConverter(),
        [typeof(Curve)] = new JSONAnimationCurveConverter(),
        [typeof(CurveKey)] = new JSONKeyFrameConverter(),
    };

    public static readonly IReadOnlyDictionary<string, JSONCustomConverter> JsonConvertersString =
        new Dictionary<string, JSONCustomConverter>
        {
            [JSONDateTimeConverter.Tag] = new JSONDateTimeConverter(),
            [JSONAnimationCurveConverter.Tag] = new JSONAnimationCurveConverter(),
            [JSONKeyFrameConverter.Tag] = new JSONKeyFrameConverter(),
        };

    public static string Serialize(object? value) => JSONSerializer.Serialize(value);

    /// <summary>A diagnostic: logs the value's text, the value read back from it, and the text of that one.</summary>
    public static void SerializeTest<T>(object? value)
    {
        string text = Serialize(value);
        CustomDebug.Log(text);
        var copy = Deserialize<T>(text);
        CustomDebug.Log($"{copy} {copy?.GetType()}");
        CustomDebug.Log(Serialize(copy));
    }

    public static T? Deserialize<T>(string? text) => (T?)Deserialize(text, typeof(T));

    /// <summary>The value read as that type; null for null or malformed text.</summary>
    public static object? Deserialize(string? text, Type type) => text == null ? null : JSONParser.Parse(text, type);
}

/// <summary>The operations of <see cref="Json"/> under the names that other JSON libraries use.</summary>
public static class JsonConvert
{
    public static string SerializeObject(object? value) => Json.Serialize(value);

    public static object? DeserializeObject(string? text, Type type) => Json.Deserialize(text, type);

    public static T? DeserializeObject<T>(string? text) => Json.Deserialize<T>(text);
}
