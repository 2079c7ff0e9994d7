using System.Diagnostics.CodeAnalysis;

/// <summary>A list as a queue, and its ends without a fuss.</summary>
public static class ListExtensions
{
    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this List<T>? list) => list is null or { Count: 0 };

    /// <summary>
    /// The first element; the type's default if there is no list or nothing in it. Called by the class name, because as
    /// an extension it would quietly take the place of the stricter one that every list has already.
    /// </summary>
    public static T? First<T>(List<T>? list) => list.IsNullOrEmpty() ? default : list[0];

    /// <inheritdoc cref="First"/>
    public static T? Last<T>(List<T>? list) => list.IsNullOrEmpty() ? default : list[^1];

    public static T Peek<T>(this List<T> list) => list[0];

    public static T Dequeue<T>(this List<T> list)
    {
        var first = list[0];
        list.RemoveAt(0);
        return first;
    }

    public static void Enqueue<T>(this List<T> list, T element) => list.Add(element);
}
