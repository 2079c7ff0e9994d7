using System.Diagnostics.CodeAnalysis;

/// <summary>Queue operations on lists, and first and last elements that don't throw.</summary>
public static class ListExtensions
{
    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this List<T>? list) => list is null or { Count: 0 };

    /// <summary>
    /// The first element, or the type's default (null included) for a null or empty list. On a <see cref="List{T}"/> it takes the place
    /// of LINQ's operator, which throws, and has its signature so that callers who know their list need no null check.
    /// </summary>
    public static T First<T>(this List<T>? list) => list.IsNullOrEmpty() ? default! : list[0];

    /// <summary>The last element; otherwise like <see cref="First"/>.</summary>
    public static T Last<T>(this List<T>? list) => list.IsNullOrEmpty() ? default! : list[^1];

    public static T Peek<T>(this List<T> list) => list[0];

    public static T Dequeue<T>(this List<T> list)
    {
        var first = list[0];
        list.RemoveAt(0);
        return first;
    }

    public static void Enqueue<T>(this List<T> list, T element) => list.Add(element);
}
