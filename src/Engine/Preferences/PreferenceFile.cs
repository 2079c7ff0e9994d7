using System.Text;
using Newtonsoft.Json;

namespace Engine;

/// <summary>
/// The save file of a folder. It is written to a temporary file that then atomically replaces the old one, so a valid file always
/// exists; the previous one is kept as a backup. A lock file keeps other processes out until this is disposed.
/// </summary>
sealed class PreferenceFile(string folder) : IDisposable
{
    /// <summary>
    /// The milliseconds for which a virus scanner or a backup may hold the files before reading or writing counts as failed. After
    /// a failed write the next ones wait less: they are repeated anyway, and the last one delays the exit.
    /// </summary>
    const int ReadPatience = 1000, WritePatience = 3000, LaterWritePatience = 300;

    const int RetryPause = 50;

    /// <summary>The HResults of opening a locked file, and of reading from one, on Windows, Linux and macOS.</summary>
    static readonly int[] lockViolations = OperatingSystem.IsWindows() ? [unchecked((int)0x80070020), unchecked((int)0x80070021)]
        : OperatingSystem.IsLinux() ? [11] : [35];

    readonly string current = Path.Combine(folder, "preferences.json"), previous = Path.Combine(folder, "preferences.previous.json"),
        next = Path.Combine(folder, "preferences.next.json"), lockFile = Path.Combine(folder, "preferences.lock");

    FileStream? heldLock;
    bool isFailing;

    public string Folder => folder;

    /// <summary>Another process holds the lock.</summary>
    public bool IsInUse { get; private set; }

    /// <summary>Writing would replace progress that this process hasn't read.</summary>
    public bool IsReadOnly { get; private set; }

    /// <summary>Takes the lock and reads the newest valid file. Empty if there is no such file, or if the folder is in use.</summary>
    public Dictionary<string, PreferenceValue> Open(out SaveProblem problem)
    {
        problem = SaveProblem.None;
        long deadline = Environment.TickCount64 + ReadPatience;
        try
        {
            Insist(Lock, MayBeHeld, deadline);
        }
        catch (Exception error) when (IsHeld(error))
        {
            IsInUse = true;
            IsReadOnly = true;
            return [];
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Fail(error);
            problem = SaveProblem.Unwritable;
        }

        bool hasAny = File.Exists(current) || File.Exists(previous);
        if (TryRead(current, deadline) is { } newest) return newest;
        var older = TryRead(previous, deadline);
        if (!hasAny) return [];
        problem = IsReadOnly ? SaveProblem.Unreadable : older == null ? SaveProblem.Lost : SaveProblem.Restored;
        if (older != null) Log.Warning("The previous saved game is used; what came after it is lost.");
        return older ?? [];
    }

    /// <summary>Writes all values, and keeps trying for a few seconds. Returns false on failure; the first in a row is logged.</summary>
    public bool Write(ReadOnlySpan<KeyValuePair<string, PreferenceValue>> values)
    {
        long deadline = Environment.TickCount64 + (isFailing ? LaterWritePatience : WritePatience);
        try
        {
            byte[] content = Encoding.UTF8.GetBytes(PreferenceFormat.Serialize(values));
            // Windows reports a held file in several ways, "access denied" among them, so any error may pass.
            Insist(() => WriteNext(content), static _ => true, deadline);
            // A step of its own, as a scanner would open the file again each time that it is written.
            Insist(ReplaceCurrent, static _ => true, deadline);
            isFailing = false;
            return true;
        }
        catch (Exception error)
        {
            Fail(error);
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

    void WriteNext(byte[] content)
    {
        Lock();
        using var stream = new FileStream(next, FileMode.Create, FileAccess.Write, FileShare.None);
        stream.Write(content);
        stream.Flush(flushToDisk: true);
    }

    void ReplaceCurrent()
    {
        if (File.Exists(current)) File.Replace(next, current, previous);
        else File.Move(next, current);
    }

    /// <summary>Null for a file that is missing, damaged or can't be opened.</summary>
    Dictionary<string, PreferenceValue>? TryRead(string file, long deadline)
    {
        if (!File.Exists(file)) return null;
        try
        {
            Dictionary<string, PreferenceValue>? values = null;
            Insist(() => values = ReadOrSetAside(file), MayBeHeld, deadline);
            return values;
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
            File.Move(file, aside);
            Log.Warning($"\"{file}\" is damaged, and is kept as \"{Path.GetFileName(aside)}\": {error.Message}");
            return null;
        }
    }

    /// <summary>Repeats a step while it fails with an error that may pass.</summary>
    /// <param name="deadline">When to give up, as an <see cref="Environment.TickCount64"/>.</param>
    static void Insist(Action step, Predicate<Exception> mayPass, long deadline)
    {
        while (true)
        {
            try
            {
                step();
                return;
            }
            catch (Exception error) when (mayPass(error) && Environment.TickCount64 < deadline)
            {
                Thread.Sleep(RetryPause);
            }
        }
    }

    static bool IsHeld(Exception error) => error is IOException && lockViolations.Contains(error.HResult);

    /// <summary>Windows reports some held files as "access denied".</summary>
    static bool MayBeHeld(Exception error) => IsHeld(error) || OperatingSystem.IsWindows() && error is UnauthorizedAccessException;

    void Fail(Exception error)
    {
        if (!isFailing) Log.Warning($"The game can't be saved: {error.Message}");
        isFailing = true;
    }
}
