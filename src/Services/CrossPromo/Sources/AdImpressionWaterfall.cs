using Modules.General.Abstraction;

namespace Modules.CrossPromo;

/// <summary>The order in which an ad source loads its promotions.</summary>
public interface IAdImpressionQueue<T> where T : class
{
    int Count { get; }
    T[] Queue { get; }

    /// <summary>Null if there is nothing to promote.</summary>
    T? GetNextItem();

    /// <summary>Takes over the promotions of another queue, and goes on from the same position.</summary>
    void RefreshQueue(IAdImpressionQueue<T> other);
}

/// <summary>A queue that rotates through its promotions, and skips those of applications that are installed.</summary>
public sealed class AdImpressionWaterfall<T>(IEnumerable<T>? collection) : IAdImpressionQueue<T> where T : class, ICrossPromoAdData
{
    int currentIndex = -1;

    public int Count => Queue.Length;

    public T[] Queue { get; private set; } = [.. collection ?? []];

    public T? GetNextItem()
    {
        if (Count == 0) return null;
        for (int tries = 0; tries < Count; tries++)
        {
            currentIndex = (currentIndex + 1) % Count;
            var item = Queue[currentIndex];
            if (string.IsNullOrEmpty(item.DeepLink) || !CrossPromoUtils.IsApplicationInstalled(item.DeepLink)) return item;
        }
        currentIndex = -1;
        return null;
    }

    public void RefreshQueue(IAdImpressionQueue<T> other)
    {
        Queue = other.Queue;
        if (Count > 0 && currentIndex >= 0) currentIndex %= Count;
    }
}

/// <summary>Orders promotions by ascending priority.</summary>
public sealed class PrioritizedAdDataComparer : IComparer<IPrioritizedAdData>
{
    public int Compare(IPrioritizedAdData? x, IPrioritizedAdData? y) => x!.Priority.CompareTo(y!.Priority);
}
