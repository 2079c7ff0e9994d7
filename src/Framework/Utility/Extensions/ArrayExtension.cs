using Engine;

/// <summary>Operations on lists and arrays. Their results for null and empty input are part of the contract.</summary>
public static class ArrayExtension
{
    /// <summary>The first element, or the type's default where there is none.</summary>
    public static T? FirstObject<T>(this IReadOnlyList<T> list) => list.Count == 0 ? default : list[0];

    public static T? LastObject<T>(this IReadOnlyList<T> list) => list.Count == 0 ? default : list[^1];

    /// <summary>A random element; for an empty list the type's default, without drawing a number.</summary>
    /// <param name="random">A generator with an inclusive lower and an exclusive upper bound; <see cref="GameRandom"/> when null.</param>
    public static T? RandomObject<T>(this IReadOnlyList<T> list, Func<int, int, int>? random = null) =>
        list.Count == 0 ? default : list[(random ?? GameRandom.Range)(0, list.Count)];

    /// <summary>At least one and at most all of the elements, each once, in random order.</summary>
    public static List<T> RandomObjects<T>(this IEnumerable<T> elements, int count)
    {
        var all = elements.ToList();
        all.Shuffle();
        return [.. all.Take(Math.Max(count, 1))];
    }

    public static void Shuffle<T>(this IList<T> list, Func<int, int, int>? random = null)
    {
        random ??= GameRandom.Range;
        for (int n = list.Count; n > 1; n--)
        {
            int k = random(0, n);
            (list[k], list[n - 1]) = (list[n - 1], list[k]);
        }
    }

    /// <summary>Visits the elements in order until the function returns true.</summary>
    public static void ForEach<T>(this IEnumerable<T> elements, Func<T, bool>? shouldStop)
    {
        if (shouldStop == null) return;
        foreach (var element in elements) if (shouldStop(element)) return;
    }

    /// <summary>Adds the element unless the list contains it; true if it was added.</summary>
    public static bool AddExclusive<T>(this ICollection<T> list, T element)
    {
        if (list.Contains(element)) return false;
        list.Add(element);
        return true;
    }

    public static void AddRangeExclusive<T>(this ICollection<T> list, IEnumerable<T> elements)
    {
        foreach (var element in elements) list.AddExclusive(element);
    }

    /// <summary>Inserts the element, at the index clamped to the list, unless the list contains it; true if it was inserted.</summary>
    public static bool InsertExclusive<T>(this IList<T> list, int index, T element)
    {
        if (list.Contains(element)) return false;
        list.Insert(Math.Clamp(index, 0, list.Count), element);
        return true;
    }

    public static bool ArrayContains(this EngineObject?[]? array, EngineObject? value)
    {
        if (array == null || value == null) return false;
        foreach (var element in array) if (element == value) return true;
        return false;
    }

    /// <summary>Compares element by element. A null or destroyed element of the first list matches anything.</summary>
    public static bool ArrayEqual(this IReadOnlyList<EngineObject?>? a, IReadOnlyList<EngineObject?>? b)
    {
        if (a == null || b == null || a.Count != b.Count) return false;
        for (int i = 0; i < a.Count; i++) if (a[i] != null && a[i] != b[i]) return false;
        return true;
    }

    /// <summary>
    /// The symmetric difference: first the elements that only the first list has, then those of the second. Duplicates are kept.
    /// </summary>
    public static List<T> Diff<T>(this IReadOnlyCollection<T> a, IReadOnlyCollection<T> b) =>
        [.. a.Where(element => !b.Contains(element)), .. b.Where(element => !a.Contains(element))];

    /// <summary>The array itself if it has the length (or at least that), else a new one. Nothing is copied.</summary>
    public static T[] EnsureLength<T>(this T[]? array, int length, bool atLeast = false) =>
        array != null && (array.Length == length || atLeast && array.Length > length) ? array : new T[length];

    /// <summary>A copy without one element; the array itself if the index is out of range.</summary>
    public static T[] RemoveAt<T>(this T[] array, int index) =>
        index < 0 || index >= array.Length ? array : [.. array.AsSpan(0, index), .. array.AsSpan(index + 1)];

    public static T[] FillWith<T>(this T[] array, T value) => array.FillWith(_ => value);

    public static T[] FillWith<T>(this T[] array, Func<T> factory) => array.FillWith(_ => factory());

    public static T[] FillWith<T>(this T[] array, Func<int, T> factory)
    {
        for (int i = 0; i < array.Length; i++) array[i] = factory(i);
        return array;
    }

    public static T[,] FillWith<T>(this T[,] array, T value) => array.FillWith((_, _) => value);

    public static T[,] FillWith<T>(this T[,] array, Func<T> factory) => array.FillWith((_, _) => factory());

    /// <summary>Sets every cell, column by column.</summary>
    public static T[,] FillWith<T>(this T[,] array, Func<int, int, T> factory)
    {
        for (int y = 0; y < array.GetLength(1); y++)
            for (int x = 0; x < array.GetLength(0); x++) array[x, y] = factory(x, y);
        return array;
    }

    public static TList InitWith<TList, T>(this TList list, T value, int count) where TList : ICollection<T> =>
        list.InitWith((int _) => value, count);

    public static TList InitWith<TList, T>(this TList list, Func<T> factory, int count) where TList : ICollection<T> =>
        list.InitWith((int _) => factory(), count);

    /// <summary>Clears the collection and adds <paramref name="count"/> new elements.</summary>
    public static TList InitWith<TList, T>(this TList list, Func<int, T> factory, int count) where TList : ICollection<T>
    {
        list.Clear();
        for (int i = 0; i < count; i++) list.Add(factory(i));
        return list;
    }
}
