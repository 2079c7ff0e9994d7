using Engine;
using Modules.General.HelperClasses;
using Newtonsoft.Json;

namespace Modules.Analytics;

/// <summary>
/// A bounded queue that outlives the process, as a JSON array in one preference. When it is full the oldest record goes. The array is
/// rewritten on the thread pool, since a full one takes a millisecond.
/// </summary>
sealed class OfflineCache<T> where T : class
{
    const int Capacity = 500;

    static readonly PerWorld<BackgroundQueue> writer = new(() => new());

    readonly string key;
    readonly Lock gate = new();
    Queue<T> records;
    bool isWritePending;

    public OfflineCache(string key)
    {
        this.key = key;
        records = new(CustomPlayerPrefs.GetObjectValue<List<T>>(key, null)?.TakeLast(Capacity) ?? []);
    }

    public void Add(T record)
    {
        lock (gate)
        {
            if (records.Count == Capacity) records.Dequeue();
            records.Enqueue(record);
            if (isWritePending) return;
            isWritePending = true;
        }
        writer.Value.Post(Write);
    }

    /// <summary>Empties the cache, and returns its records, oldest first.</summary>
    public IEnumerable<T> TakeAll()
    {
        lock (gate)
        {
            if (records.Count == 0) return [];
            var taken = records;
            records = new();
            CustomPlayerPrefs.DeleteKey(key);
            return taken;
        }
    }

    void Write()
    {
        Queue<T> source;
        T[] snapshot;
        lock (gate)
        {
            isWritePending = false;
            source = records;
            snapshot = [.. records];
        }
        if (snapshot.Length == 0) return;
        string json = JsonConvert.SerializeObject(snapshot);
        // Records that were taken meanwhile must not come back.
        lock (gate) if (source == records) CustomPlayerPrefs.SetString(key, json);
    }
}
