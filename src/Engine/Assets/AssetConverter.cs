/*
 * Reads a JSON value as an asset: null or an empty string gives null, an object gives inline
 * settings, and any other string is loaded as a path through Assets. That load may fill further
 * settings and so come back here.
 */
using Newtonsoft.Json;

namespace Engine;

/// <summary>JSON converter for asset references, which are written as paths. Settings may also be written inline.</summary>
sealed class AssetConverter : JsonConverter
{
    public override bool CanWrite => false;

    public override bool CanConvert(Type type) => type.IsAssignableTo(typeof(EngineObject));

    public override object? ReadJson(JsonReader reader, Type type, object? existing, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null) return null;
        // An abstract type can't be instantiated, so an object given for one falls through to the
        // path error.
        if (reader.TokenType == JsonToken.StartObject && type.IsAssignableTo(typeof(SettingsAsset)) && !type.IsAbstract)
        {
            var settings = (SettingsAsset)Activator.CreateInstance(type, nonPublic: true)!;
            serializer.Populate(reader, settings);
            // Runs after populating, so it sees the final values. Inline settings aren't cached;
            // each occurrence makes its own instance.
            settings.OnLoaded();
            return settings;
        }
        int line = ContentJson.LineOf(reader);
        if (reader.Value is not string path) throw Error("Expected the path of an asset.");
        if (path == "") return null;
        // A missing asset is an error at this position, not a silent null.
        return Assets.Load(path, type) ?? throw Error($"There is no {type.Name} \"{path}\".");

        JsonSerializationException Error(string problem) => new(problem, reader.Path, line, 0, null);
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => throw new NotSupportedException();
}
