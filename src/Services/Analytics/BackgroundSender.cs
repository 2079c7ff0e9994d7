using Engine;

namespace Modules.Analytics;

/// <summary>A serial queue on the thread pool, so that a slow library costs no frame and gets its events in order.</summary>
sealed class BackgroundSender : IDisposable
{
    static readonly TimeSpan patienceAtExit = TimeSpan.FromSeconds(1);

    readonly Lock gate = new();
    Task last = Task.CompletedTask;

    public void Post(Action send)
    {
        lock (gate) last = last.ContinueWith(static (_, state) => Run((Action)state!), send, TaskScheduler.Default);
    }

    /// <summary>Lets the waiting events go out before the game ends.</summary>
    public void Dispose() => last.Wait(patienceAtExit);

    static void Run(Action send)
    {
        try
        {
            send();
        }
        catch (Exception error)
        {
            Log.Warning($"An analytics event is lost: {error.Message}");
        }
    }
}
