namespace Engine;

/// <summary>The in-memory store of preferences, which schedules the writes to the file.</summary>
sealed class PreferenceStore : IDisposable
{
    /// <summary>The minimum time between two writes, and the delay after a failed one, in seconds.</summary>
    const double WriteInterval = .05, RetryInterval = 2;

    readonly Dictionary<string, PreferenceValue> values = new(StringComparer.Ordinal);
    readonly HashSet<string> keysOfWrongKind = [];
    readonly Queue<SaveProblem> pendingProblems = [];

    PreferenceFile? file;
    string? ownFolder;
    KeyValuePair<string, PreferenceValue>[] snapshot = [];
    Task<bool> writing = Task.FromResult(true);
    bool hasChanged, isUrgent, isWriting, hasFailed, isSealed;
    double nextWrite;

    public string Folder => file?.Folder ?? (ownFolder ??= Directory.CreateTempSubdirectory().FullName);

    public bool IsInUse => file?.IsInUse == true;

    public void Open(string folder)
    {
        Finish();
        file = new PreferenceFile(folder);
        var saved = file.Open(out var problem);
        Report(problem);
        lock (values)
        {
            values.Clear();
            foreach (var (key, value) in saved) values[key] = value;
            // The restored values become the current file, or the next start would report it again.
            hasChanged = problem == SaveProblem.Restored;
        }
    }

    public SaveProblem TakeProblem() => pendingProblems.TryDequeue(out var problem) ? problem : SaveProblem.None;

    public bool Contains(string key)
    {
        lock (values) return values.ContainsKey(key);
    }

    /// <summary>The value of a key; null if the key is missing or holds another type.</summary>
    public PreferenceValue? Get(string key, PreferenceKind kind)
    {
        lock (values)
        {
            if (!values.TryGetValue(key, out var value)) return null;
            if (value.Kind == kind) return value;
            if (!keysOfWrongKind.Add(key)) return null;
        }
        Log.Warning($"The saved value \"{key}\" is ignored: it is no {kind}.");
        return null;
    }

    public void Set(string key, PreferenceValue value)
    {
        lock (values)
        {
            if (isSealed || values.TryGetValue(key, out var old) && old == value) return;
            values[key] = value;
            hasChanged = true;
        }
    }

    public void Delete(string key)
    {
        lock (values) hasChanged |= !isSealed && values.Remove(key);
        Flush();
    }

    public void DeleteAll()
    {
        lock (values)
        {
            if (isSealed) return;
            hasChanged |= values.Count > 0;
            values.Clear();
        }
        Flush();
    }

    public void Flush() => isUrgent = true;

    public bool TrySave()
    {
        // Not "|=", which would read the field before it waits, and lose what another thread sets meanwhile.
        if (!writing.Result) hasChanged = true;
        writing = Task.FromResult(true);
        if (!hasChanged || file is not { IsReadOnly: false } || file.Write(TakeSnapshot().Span)) return true;
        hasChanged = true;
        return false;
    }

    public void Seal()
    {
        lock (values) isSealed = true;
        writing.Wait();
        if (file is not { IsReadOnly: false }) return;
        // Twice, so that the backup of the file doesn't keep what was deleted.
        var taken = TakeSnapshot().Span;
        hasChanged = !(file.Write(taken) && file.Write(taken));
    }

    public void BetweenFrames()
    {
        if (isWriting)
        {
            if (!writing.IsCompleted) return;
            isWriting = false;
            if (writing.Result)
            {
                // The player is told of the next failure too, which may be another.
                hasFailed = false;
            }
            else
            {
                Report(SaveProblem.Unwritable);
                hasChanged = true;
                nextWrite = Time.Real + RetryInterval;
            }
        }
        if (!hasChanged || file is not { IsReadOnly: false } || Time.Real < nextWrite && !isUrgent) return;
        isWriting = true;
        isUrgent = false;
        nextWrite = Time.Real + WriteInterval;
        writing = Write(file, TakeSnapshot());
    }

    /// <summary>A separate method, so that no closure is allocated each frame.</summary>
    static Task<bool> Write(PreferenceFile file, ReadOnlyMemory<KeyValuePair<string, PreferenceValue>> taken) =>
        Task.Run(() => file.Write(taken.Span));

    public void Dispose()
    {
        Finish();
        if (ownFolder != null) Directory.Delete(ownFolder, recursive: true);
    }

    void Report(SaveProblem problem)
    {
        if (problem == SaveProblem.None || problem == SaveProblem.Unwritable && hasFailed) return;
        hasFailed |= problem == SaveProblem.Unwritable;
        pendingProblems.Enqueue(problem);
    }

    /// <summary>Saves what can be saved, and releases the folder.</summary>
    void Finish()
    {
        TrySave();
        file?.Dispose();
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
