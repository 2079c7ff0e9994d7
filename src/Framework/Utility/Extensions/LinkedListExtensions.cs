using System.Diagnostics.CodeAnalysis;

public static class LinkedListExtensions
{
    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this LinkedList<T>? list) => list is null or { Count: 0 };

    public static void AddRangeAsLast<T>(this LinkedList<T> list, IEnumerable<T> items)
    {
        foreach (var item in items) list.AddLast(item);
    }
}
