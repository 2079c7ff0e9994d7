namespace Engine;

/// <summary>The values in memory, and when they go to the file.</summary>
sealed class PreferenceStore : IDisposable
{
    /// <summary>Values that change every frame are written this often, in seconds.</summary>
    const double Pause = .05, PauseAfterFailure = 2;

    readonly Dictionary<string, PreferenceValue> values = new(StringComparer.Ordinal);

    PreferenceFile? file;
    string? ownFolder;
    KeyValuePair<string, PreferenceValue>[] snapshot = [];
    Task<bool> writing = Task.FromResult(true);
    bool hasChanged, isUrgent, isWriting;
    double nextWrite;

    public string Folder => file?.Folder ?? (ownFolder ??= Directory.CreateTempSubdirectory().FullName);

    public void Open(string folder)
    {
        Finish();
        file = new PreferenceFile(folder);
        lock (values)
        {
            values.Clear();
            foreach (var (key, value) in file.Read()) values[key] = value;
            hasChanged = false;
        }
    }

    public PreferenceValue Get(string key)
    {
        lock (values) return values.GetValueOrDefault(key);
    }

    public void Set(string key, PreferenceValue value)
    {
        lock (values)
        {
            if (values.TryGetValue(key, out var old) && old == value) return;
            values[key] = value;
            hasChanged = true;
        }
    }

    public void Delete(string key)
    {
        lock (values) hasChanged |= values.Remove(key);
        Flush();
    }

    public void DeleteAll()
    {
        lock (values)
        {
            hasChanged |= values.Count > 0;
            values.Clear();
        }
        Flush();
    }

    public void Flush() => isUrgent = true;

    public void BetweenFrames()
    {
        if (isWriting)
        {
            if (!writing.IsCompleted) return;
            isWriting = false;
            if (!writing.Result)
            {
                hasChanged = true;
                nextWrite = Time.Real + PauseAfterFailure;
            }
        }
        if (!hasChanged || file == null || Time.Real < nextWrite && !isUrgent) return;
        isWriting = true;
        isUrgent = false;
        nextWrite = Time.Real + Pause;
        writing = Write(file, TakeSnapshot());
    }

    /// <summary>Apart from its caller, which would else make room for the call on each frame.</summary>
    static Task<bool> Write(PreferenceFile file, ReadOnlyMemory<KeyValuePair<string, PreferenceValue>> taken) =>
        Task.Run(() => file.Write(taken.Span));

    public void Dispose()
    {
        Finish();
        if (ownFolder != null) Directory.Delete(ownFolder, recursive: true);
    }

    /// <summary>Waits until everything is in the file, or can't be.</summary>
    void Finish()
    {
        if (!writing.Result) hasChanged = true;
        if (hasChanged) file?.Write(TakeSnapshot().Span);
    }

    ReadOnlyMemory<KeyValuePair<string, PreferenceValue>> TakeSnapshot()
    {
        lock (values)
        {
            if (snapshot.Length < values.Count) snapshot = new KeyValuePair<string, PreferenceValue>[values.Count * 2];
            ((ICollection<KeyValuePair<string, PreferenceValue>>)values).CopyTo(snapshot, 0);
            hasChanged = false;
            return snapshot.AsMemory(0, values.Count);
        }
    }
}
