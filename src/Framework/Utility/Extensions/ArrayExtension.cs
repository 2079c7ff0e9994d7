using Engine;

/// <summary>Small operations on lists and arrays. What a null or an empty one gives is part of each promise.</summary>
public static class ArrayExtension
{
    /// <summary>The first element, or the type's default where there is none.</summary>
    public static T? FirstObject<T>(this IReadOnlyList<T> list) => list.Count == 0 ? default : list[0];

    public static T? LastObject<T>(this IReadOnlyList<T> list) => list.Count == 0 ? default : list[^1];

    /// <summary>Any element; of an empty list the type's default, without a draw.</summary>
    /// <param name="list">What to choose from.</param>
    /// <param name="draw">Gives a number from the first up to, but not, the second; <see cref="GameRandom"/> when null.</param>
    public static T? RandomObject<T>(this IReadOnlyList<T> list, Func<int, int, int>? draw = null) =>
        list.Count == 0 ? default : list[(draw ?? GameRandom.Range)(0, list.Count)];

    /// <summary>At least one and at most all of the elements, each once, in random order.</summary>
    public static List<T> RandomObjects<T>(this IEnumerable<T> elements, int count)
    {
        var all = elements.ToList();
        all.Shuffle();
        if (all.Count > 0) all.RemoveRange(Math.Clamp(count, 1, all.Count), all.Count - Math.Clamp(count, 1, all.Count));
        return all;
    }

    public static void Shuffle<T>(this IList<T> list, Func<int, int, int>? draw = null)
    {
        draw ??= GameRandom.Range;
        for (int n = list.Count; n > 1; n--)
        {
            int k = draw(0, n);
            (list[k], list[n - 1]) = (list[n - 1], list[k]);
        }
    }

    /// <summary>Visits the elements until the function says that it is done.</summary>
    public static void ForEach<T>(this IEnumerable<T> elements, Func<T, bool>? isDone)
    {
        if (isDone == null) return;
        foreach (var element in elements) if (isDone(element)) return;
    }

    /// <summary>Adds what is not there yet, and tells whether it did.</summary>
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

    /// <summary>The same at a place, or at the nearest there is.</summary>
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

    /// <summary>Compares place by place. A place where the first list holds null matches anything.</summary>
    public static bool ArrayEqual(this IReadOnlyList<EngineObject?>? a, IReadOnlyList<EngineObject?>? b)
    {
        if (a == null || b == null || a.Count != b.Count) return false;
        for (int i = 0; i < a.Count; i++) if (a[i] != null && a[i] != b[i]) return false;
        return true;
    }

    /// <summary>What only one of the two holds: first the own elements, then the other's.</summary>
    public static List<T> Diff<T>(this IReadOnlyCollection<T> a, IReadOnlyCollection<T> b) =>
        [.. a.Where(element => !b.Contains(element)), .. b.Where(element => !a.Contains(element))];

    /// <summary>The array itself if its length will do, else a fresh one.</summary>
    public static T[] EnsureLength<T>(this T[]? array, int length, bool atLeast = false) =>
        array != null && (array.Length == length || atLeast && array.Length > length) ? array : new T[length];

    /// <summary>A copy without one element; the array itself if there is no such place.</summary>
    public static T[] RemoveAt<T>(this T[] array, int index) =>
        index < 0 || index >= array.Length ? array : [.. array.AsSpan(0, index), .. array.AsSpan(index + 1)];

    public static T[] FillWith<T>(this T[] array, T value) => array.FillWith(_ => value);

    public static T[] FillWith<T>(this T[] array, Func<T> make) => array.FillWith(_ => make());

    public static T[] FillWith<T>(this T[] array, Func<int, T> make)
    {
        for (int i = 0; i < array.Length; i++) array[i] = make(i);
        return array;
    }

    public static T[,] FillWith<T>(this T[,] array, T value) => array.FillWith((_, _) => value);

    public static T[,] FillWith<T>(this T[,] array, Func<T> make) => array.FillWith((_, _) => make());

    /// <summary>Sets every cell, column by column.</summary>
    public static T[,] FillWith<T>(this T[,] array, Func<int, int, T> make)
    {
        for (int y = 0; y < array.GetLength(1); y++)
            for (int x = 0; x < array.GetLength(0); x++) array[x, y] = make(x, y);
        return array;
    }

    public static TList InitWith<TList, T>(this TList list, T value, int count) where TList : ICollection<T> =>
        list.InitWith((int _) => value, count);

    public static TList InitWith<TList, T>(this TList list, Func<T> make, int count) where TList : ICollection<T> =>
        list.InitWith((int _) => make(), count);

    /// <summary>Replaces what a collection holds by so many new elements.</summary>
    public static TList InitWith<TList, T>(this TList list, Func<int, T> make, int count) where TList : ICollection<T>
    {
        list.Clear();
        for (int i = 0; i < count; i++) list.Add(make(i));
        return list;
    }
}
