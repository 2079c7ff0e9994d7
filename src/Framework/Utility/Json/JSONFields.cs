using System.Collections.Concurrent;
using System.Reflection;

namespace MiniJSON;

/// <summary>
/// The members that the reader and the writer see, by name: public instance fields, and in structs the fields behind public automatic
/// properties, where value types such as colours and rectangles keep their data.
/// </summary>
static class JSONFields
{
    static readonly ConcurrentDictionary<Type, OrderedDictionary<string, FieldInfo>> known = new();

    public static IReadOnlyDictionary<string, FieldInfo> Of(Type type) => known.GetOrAdd(type, Find);

    static OrderedDictionary<string, FieldInfo> Find(Type type)
    {
        var fields = new OrderedDictionary<string, FieldInfo>();
        foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public)) fields.TryAdd(field.Name, field);
        if (!type.IsValueType) return fields;
        foreach (var property in type.GetProperties(BindingFlags.Instance | BindingFlags.Public))
            if (type.GetField($"<{property.Name}>k__BackingField", BindingFlags.Instance | BindingFlags.NonPublic) is { } field)
                fields.Add(property.Name, field);
        return fields;
    }
}
