using Engine;

namespace Modules.Analytics;

/// <summary>A serial queue on the thread pool: slow work costs no frame, and keeps its order.</summary>
sealed class BackgroundQueue : IDisposable
{
    static readonly TimeSpan exitTimeout = TimeSpan.FromSeconds(1);

    readonly Lock gate = new();
    Task last = Task.CompletedTask;

    public void Post(Action work)
    {
        lock (gate) last = last.ContinueWith(static (_, state) => Run((Action)state!), work, TaskScheduler.Default);
    }

    /// <summary>Lets the waiting work finish before the game ends.</summary>
    public void Dispose() => last.Wait(exitTimeout);

    static void Run(Action work)
    {
        try
        {
            work();
        }
        catch (Exception error)
        {
            Log.Warning($"An analytics event is lost: {error.Message}");
        }
    }
}
