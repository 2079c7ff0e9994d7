using System.Text;
using Newtonsoft.Json;

namespace Engine;

/// <summary>
/// The save file of a folder. It is written to a temporary file that then atomically replaces the old one, so a valid file always
/// exists; the previous one is kept as a backup. A lock file keeps other processes out until this is disposed.
/// </summary>
sealed class PreferenceFile(string folder) : IDisposable
{
    /// <summary>The HResult of opening a locked file on Windows, Linux and macOS.</summary>
    static readonly int sharingViolation = OperatingSystem.IsWindows() ? unchecked((int)0x80070020) : OperatingSystem.IsLinux() ? 11 : 35;

    readonly string current = Path.Combine(folder, "preferences.json"), previous = Path.Combine(folder, "preferences.previous.json"),
        next = Path.Combine(folder, "preferences.next.json"), lockFile = Path.Combine(folder, "preferences.lock");

    FileStream? heldLock;
    bool hasWarned;

    public string Folder => folder;

    /// <summary>Another process holds the lock.</summary>
    public bool IsInUse { get; private set; }

    /// <summary>Writing would replace progress that this process hasn't read.</summary>
    public bool IsReadOnly { get; private set; }

    /// <summary>Takes the lock and reads the newest valid file. Empty if there is no such file, or if the folder is in use.</summary>
    public Dictionary<string, PreferenceValue> Open(out SaveProblem problem)
    {
        problem = SaveProblem.None;
        try
        {
            Lock();
        }
        catch (IOException error) when (error.HResult == sharingViolation)
        {
            IsInUse = true;
            IsReadOnly = true;
            return [];
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            WarnOnce(error);
            problem = SaveProblem.Unwritable;
        }

        bool hasAny = File.Exists(current) || File.Exists(previous);
        if (TryRead(current) is { } newest) return newest;
        var older = TryRead(previous);
        if (!hasAny) return [];
        problem = IsReadOnly ? SaveProblem.Unreadable : older == null ? SaveProblem.Lost : SaveProblem.Restored;
        if (older != null) Log.Warning("The previous saved game is used; what came after it is lost.");
        return older ?? [];
    }

    /// <summary>Writes all values. Returns false on failure, which is logged once.</summary>
    public bool Write(ReadOnlySpan<KeyValuePair<string, PreferenceValue>> values)
    {
        try
        {
            Lock();
            using (var stream = new FileStream(next, FileMode.Create, FileAccess.Write, FileShare.None))
            {
                stream.Write(Encoding.UTF8.GetBytes(PreferenceFormat.Serialize(values)));
                stream.Flush(flushToDisk: true);
            }
            if (File.Exists(current)) File.Replace(next, current, previous);
            else File.Move(next, current);
            return true;
        }
        catch (Exception error)
        {
            WarnOnce(error);
            return false;
        }
    }

    public void Dispose() => heldLock?.Dispose();

    /// <summary>The system releases the lock however the process ends, so the file that stays behind means nothing.</summary>
    void Lock()
    {
        Directory.CreateDirectory(folder);
        heldLock ??= new FileStream(lockFile, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
    }

    /// <summary>Null for a file that is missing, damaged or can't be opened.</summary>
    Dictionary<string, PreferenceValue>? TryRead(string file)
    {
        if (!File.Exists(file)) return null;
        try
        {
            return ReadOrSetAside(file);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"\"{file}\" is left as it is, and nothing is saved in this run: {error.Message}");
            IsReadOnly = true;
            return null;
        }
    }

    static Dictionary<string, PreferenceValue>? ReadOrSetAside(string file)
    {
        try
        {
            return PreferenceFormat.Parse(File.ReadAllText(file));
        }
        catch (JsonException error)
        {
            // Out of the way of the next save, and kept for whoever wants to repair it.
            string aside = $"{file}.damaged";
            for (int number = 2; File.Exists(aside); number++) aside = $"{file}.damaged{number}";
            Log.Warning($"\"{file}\" is damaged, and is kept as \"{Path.GetFileName(aside)}\": {error.Message}");
            File.Move(file, aside);
            return null;
        }
    }

    void WarnOnce(Exception error)
    {
        if (!hasWarned) Log.Warning($"The game can't be saved: {error.Message}");
        hasWarned = true;
    }
}
