using System.Diagnostics.CodeAnalysis;

/// <summary>A hash set under the name that the modules use for it.</summary>
public class HashSet_Flash<T> : HashSet<T>;

public static class HashSetExtensions
{
    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this HashSet<T>? set) => set is null or { Count: 0 };

    public static void AddIfNotContains<T>(this HashSet<T> set, T item) => set.Add(item);

    public static void AddRange<T>(this HashSet<T> set, IEnumerable<T> items) => set.UnionWith(items);

    public static void AddRangeIfNotContains<T>(this HashSet<T> set, IEnumerable<T> items) => set.UnionWith(items);

    /// <summary>The element at an index of the set's enumeration order, in linear time; the type's default if there is none.</summary>
    public static T? ItemAtIndexLinear<T>(this HashSet<T>? set, int index)
    {
        if (set == null || index < 0) return default;
        foreach (var item in set) if (index-- == 0) return item;
        return default;
    }
}
