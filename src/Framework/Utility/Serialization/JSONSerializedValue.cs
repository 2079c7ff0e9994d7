using Engine;
using MiniJSON;

namespace Serialization;

/// <summary>A value of any data type, which assets and templates keep as JSON text. A copy gets a value of its own.</summary>
[Authored]
public class JSONSerializedValue : ISerializationCallbackReceiver
{
    static readonly Type[] plainTypes =
    [
        typeof(object), typeof(Guid), typeof(Vector2), typeof(Vector3), typeof(Vector4), typeof(Quaternion), typeof(List<>),
        typeof(Dictionary<,>), typeof(Nullable<>),
    ];

    [Authored] string json = "";
    [Authored] string type = "";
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

    /// <summary>The value may have changed since it was set.</summary>
    public void OnBeforeSerialize()
    {
        if (_value != null) json = JsonConvert.SerializeObject(_value);
    }

    /// <summary>The value is read from the text when it is next asked for.</summary>
    public void OnAfterDeserialize() => _value = null;

    /// <summary>The stored name can't make any class of the runtime be instantiated: others are read as untyped data.</summary>
    Type TypeOfValue() =>
        type != "" && (TypeRegistry.Find<object>(type) ?? Type.GetType(type)) is { } found && IsDataType(found) ? found : typeof(object);

    static bool IsDataType(Type type)
    {
        if (type.IsArray) return IsDataType(type.GetElementType()!);
        if (type.IsGenericType) return plainTypes.Contains(type.GetGenericTypeDefinition()) && type.GenericTypeArguments.All(IsDataType);
        return Type.GetTypeCode(type) != TypeCode.Object || plainTypes.Contains(type) || TypeRegistry.Find(type.FullName!, type) == type;
    }
}
