using System.Collections;

namespace Modules.Trellis;

/// <summary>A collection of disposables that are disposed together, in the order in which they were added.</summary>
public sealed class CompositeDisposable : ICollection<IDisposable>, IDisposable
{
    List<IDisposable>? disposables;

    public CompositeDisposable() => disposables = [];
    public CompositeDisposable(int capacity) => disposables = new(capacity);
    public CompositeDisposable(IEnumerable<IDisposable> items) => disposables = [.. items];

    public int Count => disposables?.Count ?? 0;
    public bool IsReadOnly => false;

    List<IDisposable> Items => disposables ?? throw new ObjectDisposedException(nameof(CompositeDisposable));

    public void Add(IDisposable? item)
    {
        var items = Items;
        if (item != null) items.Add(item);
    }

    public bool Remove(IDisposable? item) => Items.Remove(item!);
    public bool Contains(IDisposable? item) => item != null && Items.Contains(item);
    public void Clear() => Items.Clear();
    public void CopyTo(IDisposable[] array, int arrayIndex) => Items.CopyTo(array, arrayIndex);
    public IEnumerator<IDisposable> GetEnumerator() => Items.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public void Dispose()
    {
        var items = disposables;
        disposables = null;
        foreach (var item in items ?? []) item?.Dispose();
    }
}
