using Modules.Trellis.Serialization.Json;
using Newtonsoft.Json;

namespace Modules.Trellis.Serialization;

public abstract class JsonSerializerBase(JsonSerializerSettings? settings = null)
{
    protected readonly JsonSerializerSettings serializerSettings = settings ?? CreateDefaultSettings();

    /// <summary>The default settings: a value that is read replaces a member's value instead of being merged into it.</summary>
    public static JsonSerializerSettings CreateDefaultSettings() => new()
    {
        ObjectCreationHandling = ObjectCreationHandling.Replace,
        Converters = { new ColorConverter() },
    };

    protected virtual JsonSerializer CreateDefaultSerializer() => JsonSerializer.Create(serializerSettings);
}
