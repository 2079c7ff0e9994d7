using Engine;
using MiniJSON;

namespace Serialization;

/// <summary>Any value, which assets keep as text.</summary>
[Authored]
public class JSONSerializedValue
{
    [Authored] string json = "", type = "";
    [NonSerialized] object? _value;

    public object? Value
    {
        get => _value ??= json == "" ? null : JsonConvert.DeserializeObject(json, TypeOfValue());
        set
        {
            json = JsonConvert.SerializeObject(value);
            type = value?.GetType().FullName ?? "";
            _value = value;
        }
    }

    Type TypeOfValue() => type == "" ? typeof(object) : TypeRegistry.Find(type, typeof(object)) ?? Type.GetType(type) ?? typeof(object);
}
