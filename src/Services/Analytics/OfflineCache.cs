using Engine;
using Modules.General.HelperClasses;
using Newtonsoft.Json;

namespace Modules.Analytics;

/// <summary>A bounded queue that outlives the process, as a JSON array in one preference. When it is full the oldest record goes.</summary>
sealed class OfflineCache<T> where T : class
{
    const int Capacity = 500;

    readonly string key;
    readonly Queue<(T Record, string Json)> entries = new();
    bool isDirty;

    public OfflineCache(string key)
    {
        this.key = key;
        foreach (var record in CustomPlayerPrefs.GetObjectValue<List<T>>(key, null) ?? []) Enqueue(record);
        // Preferences reach the disk between frames only, so one rewrite at the end of a frame loses nothing.
        World.Current.At(FramePhase.Destruction, Store);
    }

    public void Add(T record)
    {
        Enqueue(record);
        isDirty = true;
    }

    /// <summary>Empties the cache, and returns its records, oldest first.</summary>
    public T[] TakeAll()
    {
        if (entries.Count == 0) return [];
        T[] records = [.. entries.Select(entry => entry.Record)];
        entries.Clear();
        isDirty = false;
        CustomPlayerPrefs.DeleteKey(key);
        return records;
    }

    void Enqueue(T record)
    {
        if (entries.Count == Capacity) entries.Dequeue();
        entries.Enqueue((record, JsonConvert.SerializeObject(record)));
    }

    void Store()
    {
        if (!isDirty) return;
        isDirty = false;
        CustomPlayerPrefs.SetString(key, $"[{string.Join(',', entries.Select(static entry => entry.Json))}]");
    }
}
