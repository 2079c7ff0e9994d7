using System.Collections.Concurrent;
using Engine;
using Engine.Interface;

namespace DevMenu;

/// <summary>Shows the last lines of the log, from its first activation on, in the label on its object.</summary>
public sealed class LogTail : Component
{
    const int MaxLineLength = 62;

    [Authored] public int lineCount = 3;

    /// <summary>Any thread may write to the log.</summary>
    readonly ConcurrentQueue<string> lines = new();
    volatile bool isDirty;

    protected override void OnCreated() => Log.Written += OnWritten;

    protected override void OnDestroyed() => Log.Written -= OnWritten;

    protected override void OnFrame()
    {
        if (!isDirty) return;
        isDirty = false;
        GetComponent<Label>()!.Text = string.Join('\n', lines);
    }

    void OnWritten(LogLevel level, string message, EngineObject? about)
    {
        string line = message.Split('\n')[0];
        lines.Enqueue(line.Length > MaxLineLength ? $"{line[..MaxLineLength]}…" : line);
        while (lines.Count > lineCount) lines.TryDequeue(out _);
        isDirty = true;
    }
}
