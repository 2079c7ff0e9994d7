using Engine;
using Engine.Hosting;

namespace App;

/// <summary>Sends the log and all uncaught exceptions to the console and to a file, and counts the errors.</summary>
sealed class ProgramLog : IDisposable
{
    readonly LogFile file = new();
    readonly bool isVerbose;

    int errors;

    /// <param name="isVerbose">The console gets information too, not only warnings and errors.</param>
    public ProgramLog(bool isVerbose)
    {
        this.isVerbose = isVerbose;
        Log.Written += Write;
        // The runtime prints this one itself as it ends the process.
        AppDomain.CurrentDomain.UnhandledException += (_, crash) => file.Write(LogLevel.Error, $"Crash: {crash.ExceptionObject}");
        TaskScheduler.UnobservedTaskException += static (_, failure) => Log.Error($"A background task failed: {failure.Exception}");
        file.Write(LogLevel.Info, $"Gapwright {typeof(ProgramLog).Assembly.GetName().Version} on {Environment.OSVersion}");
    }

    public bool HasErrors => errors > 0;

    public void WriteTo(string folder) => file.Open(folder);

    public void Dispose()
    {
        Log.Written -= Write;
        file.Dispose();
    }

    void Write(LogLevel level, string message, EngineObject? about)
    {
        file.Write(level, message);
        if (level == LogLevel.Error) Interlocked.Increment(ref errors);
        if (level == LogLevel.Info && !isVerbose) return;
        try
        {
            (level == LogLevel.Error ? Console.Error : Console.Out).WriteLine(message);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The terminal or the output has been closed, or the output goes to a full disk.
        }
    }
}
