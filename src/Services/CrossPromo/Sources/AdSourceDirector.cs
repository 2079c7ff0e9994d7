namespace Modules.CrossPromo;

/// <summary>Starts and stops the loading cycle of one ad source, and never runs two at once.</summary>
public sealed class AdSourceDirector(IAdSource adSource)
{
    Task? loadingCycleTask;
    CancellationTokenSource? loadingCycleCancellationTokenSource;
    bool isShuttingDown;

    public IAdSource AdSource => adSource;

    /// <summary>Does nothing while a cycle runs.</summary>
    /// <exception cref="InvalidOperationException">The last cycle is shutting down.</exception>
    public void StartLoadingCycle(ContentProvider contentProvider)
    {
        if (isShuttingDown) throw new InvalidOperationException("Cannot start loading cycle because it's shutting down.");
        if (loadingCycleTask is { IsCompleted: false }) return;
        loadingCycleCancellationTokenSource?.Dispose();
        Log("Start loading cycle.");
        loadingCycleCancellationTokenSource = new();
        loadingCycleTask = RunAsync(contentProvider, loadingCycleCancellationTokenSource.Token);
    }

    /// <summary>Completes when the cycle has ended.</summary>
    public async Task ShutdownLoadingCycle()
    {
        if (loadingCycleTask is not { } cycle) return;
        isShuttingDown = true;
        loadingCycleCancellationTokenSource!.Cancel();
        await cycle;
        Log("Shutdown loading cycle.");
        loadingCycleCancellationTokenSource?.Dispose();
        loadingCycleCancellationTokenSource = null;
        loadingCycleTask = null;
        isShuttingDown = false;
    }

    async Task RunAsync(ContentProvider contentProvider, CancellationToken cancellation)
    {
        try
        {
            await adSource.RunLoadingCycleAsync(contentProvider, cancellation);
        }
        catch (Exception error)
        {
            if (error is not OperationCanceledException) CustomDebug.LogError($"Task exception: {error}");
        }
    }

    void Log(string message) => CrossPromoDebug.Log(CrossPromoDebug.AdSourceTag, $"[{adSource.Identifier} Director] {message}");
}
