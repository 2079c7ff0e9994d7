using Modules.General.Abstraction;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Modules.AbTest;

/// <summary>The stored state of the A/B-test service.</summary>
public sealed class AbTestServiceData : IAbTestServiceData
{
    public string? ManifestVersion { get; set; }

    /// <summary>An <see cref="AbTestManifest"/> as JSON.</summary>
    [JsonConverter(typeof(VerbatimConverter))]
    public JObject? ManifestData { get; set; }

    [JsonIgnore] public bool IsModified { get; private set; }

    public void SetModified() => IsModified = true;

    public IAbTestManifestInfo? GetManifestInfo() => ManifestData?.ToObject<AbTestManifest>();

    /// <summary>Keeps a string that looks like a date as it is: versions are compared exactly.</summary>
    sealed class VerbatimConverter : JsonConverter<JObject?>
    {
        public override void WriteJson(JsonWriter writer, JObject? value, JsonSerializer serializer) => value?.WriteTo(writer);

        public override JObject? ReadJson(JsonReader reader, Type objectType, JObject? existingValue, bool hasExistingValue,
            JsonSerializer serializer)
        {
            reader.DateParseHandling = DateParseHandling.None;
            return JToken.Load(reader) as JObject;
        }
    }
}
