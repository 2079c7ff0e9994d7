using System.Reflection;
using MiniJSON;

namespace Serialization;

/// <summary>The name and JSON value of one field, to be applied to another object.</summary>
public sealed class SerializedField
{
    public string field = "";
    public string jsonValue = "";

    public void ApplyValue(object? target)
    {
        if (target == null || SerializeUtility.GetDeepField(target.GetType(), field, SerializeUtility.AllFields) is not { } found) return;
        object? value = JsonConvert.DeserializeObject(jsonValue, found.FieldType);
        if (found.FieldType.IsInstanceOfType(value)) found.SetValue(target, value);
    }
}

/// <summary>Reflection over the fields of a class and all its bases, including private ones.</summary>
public static class SerializeUtility
{
    internal const BindingFlags AllFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    public static FieldInfo? GetDeepField(Type? type, string name, BindingFlags flags)
    {
        for (; type != null; type = type.BaseType) if (type.GetField(name, flags) is { } field) return field;
        return null;
    }

    /// <summary>The fields of the type and its bases, without those marked <see cref="NonSerializedAttribute"/>.</summary>
    public static List<FieldInfo> GetDeepFields(Type? type, BindingFlags flags)
    {
        var fields = new List<FieldInfo>();
        for (; type != null; type = type.BaseType)
            fields.AddRange(type.GetFields(flags | BindingFlags.DeclaredOnly)
                .Where(field => !field.IsDefined(typeof(NonSerializedAttribute))));
        return fields;
    }

    /// <summary>The values of the fields that carry the attribute, by name.</summary>
    public static Dictionary<string, object?> FindFields(object target, Type attribute)
    {
        var values = new Dictionary<string, object?>();
        foreach (var field in GetDeepFields(target.GetType(), AllFields))
            if (field.IsDefined(attribute, inherit: true)) values.TryAdd(field.Name, field.GetValue(target));
        return values;
    }

    /// <summary>The fields with the attribute in which an instance differs from a reference object.</summary>
    public static List<SerializedField> DiffFields(object reference, object instance, Type attribute)
    {
        var referenceValues = FindFields(reference, attribute);
        var differences = new List<SerializedField>();
        foreach (var (name, value) in FindFields(instance, attribute))
        {
            string text = JsonConvert.SerializeObject(value);
            if (!referenceValues.TryGetValue(name, out object? referenceValue)) continue;
            if (JsonConvert.SerializeObject(referenceValue) == text) continue;
            CustomDebug.Log($"{name} : {value}");
            differences.Add(new() { field = name, jsonValue = text });
        }
        return differences;
    }
}
