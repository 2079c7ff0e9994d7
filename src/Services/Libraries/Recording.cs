using System.Collections;

namespace Modules.Libraries;

/// <summary>A thread-safe list of the newest calls to a library. It is bounded, since the game may run for hours.</summary>
public sealed class Recording<T> : IEnumerable<T>
{
    const int Capacity = 256;

    readonly Queue<T> items = new();

    public void Add(T item)
    {
        lock (items)
        {
            if (items.Count == Capacity) items.Dequeue();
            items.Enqueue(item);
        }
    }

    /// <summary>Enumerates a snapshot, oldest first.</summary>
    public IEnumerator<T> GetEnumerator()
    {
        lock (items) return items.ToList().GetEnumerator();
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
