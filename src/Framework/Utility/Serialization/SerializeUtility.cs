using System.Reflection;
using MiniJSON;

namespace Serialization;

/// <summary>One field of an object that differs from a model, to be set on another object.</summary>
public sealed class SerializedField
{
    public string field = "", jsonValue = "";

    public void ApplyValue(object? target)
    {
        if (target == null || SerializeUtility.GetDeepField(target.GetType(), field, SerializeUtility.AllFields) is not { } found) return;
        object? value = JsonConvert.DeserializeObject(jsonValue, found.FieldType);
        if (found.FieldType.IsInstanceOfType(value)) found.SetValue(target, value);
    }
}

/// <summary>Fields of a class and all its bases, private ones too.</summary>
public static class SerializeUtility
{
    internal const BindingFlags AllFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    public static FieldInfo? GetDeepField(Type? type, string name, BindingFlags flags)
    {
        for (; type != null; type = type.BaseType) if (type.GetField(name, flags) is { } field) return field;
        return null;
    }

    /// <summary>Without those that aren't kept.</summary>
    public static List<FieldInfo> GetDeepFields(Type? type, BindingFlags flags)
    {
        var fields = new List<FieldInfo>();
        for (; type != null; type = type.BaseType)
            fields.AddRange(type.GetFields(flags | BindingFlags.DeclaredOnly)
                .Where(field => !field.IsDefined(typeof(NonSerializedAttribute))));
        return fields;
    }

    /// <summary>Values of the fields with a certain mark.</summary>
    public static Dictionary<string, object?> FindFields(object target, Type attribute)
    {
        var values = new Dictionary<string, object?>();
        foreach (var field in GetDeepFields(target.GetType(), AllFields))
            if (field.IsDefined(attribute, inherit: true)) values[field.Name] = field.GetValue(target);
        return values;
    }

    /// <summary>The marked fields in which an object differs from a model.</summary>
    public static List<SerializedField> DiffFields(object reference, object instance, Type attribute)
    {
        var model = FindFields(reference, attribute);
        var differences = new List<SerializedField>();
        foreach (var (name, value) in FindFields(instance, attribute))
        {
            string text = JsonConvert.SerializeObject(value);
            if (!model.TryGetValue(name, out object? usual) || JsonConvert.SerializeObject(usual) == text) continue;
            CustomDebug.Log($"{name} : {value}");
            differences.Add(new() { field = name, jsonValue = text });
        }
        return differences;
    }
}
