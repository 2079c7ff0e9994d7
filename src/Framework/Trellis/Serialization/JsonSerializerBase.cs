using Modules.Trellis.Serialization.Json;
using Newtonsoft.Json;

namespace Modules.Trellis.Serialization;

public abstract class JsonSerializerBase(JsonSerializerSettings? settings = null)
{
    protected readonly JsonSerializerSettings serializerSettings = settings ?? CreateDefaultSettings();

    /// <summary>What is read takes the place of a member's value rather than adding to it.</summary>
    public static JsonSerializerSettings CreateDefaultSettings() => new()
    {
        ObjectCreationHandling = ObjectCreationHandling.Replace,
        Converters = { new ColorConverter() },
    };

    protected virtual JsonSerializer CreateDefaultSerializer() => JsonSerializer.Create(serializerSettings);
}
