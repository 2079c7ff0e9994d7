using Engine;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>Reports the errors of the process-wide log on the main thread, for as long as its world lives.</summary>
sealed class ErrorWatcher : IDisposable
{
    static readonly PerWorld<ErrorWatcher> instance = new(static () => new ErrorWatcher());

    bool isReporting;

    ErrorWatcher() => Log.Written += OnLogWritten;

    /// <summary>Not raised for errors that its own listeners log.</summary>
    public event Action? ErrorLogged;

    public static ErrorWatcher Instance => instance.Value;

    public void Dispose() => Log.Written -= OnLogWritten;

    void OnLogWritten(LogLevel level, string message, EngineObject? about)
    {
        if (level != LogLevel.Error) return;
        if (MainThread.IsCurrent) Report();
        else MainThread.Post(Report);
    }

    void Report()
    {
        if (isReporting) return;
        isReporting = true;
        try
        {
            ErrorLogged?.Invoke();
        }
        finally
        {
            isReporting = false;
        }
    }
}
