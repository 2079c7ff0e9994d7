using Engine;

namespace Modules.Networking;

/// <summary>A cancellation that fires after a time on the clock <see cref="Time.Real"/>, unless it is disposed first.</summary>
public sealed class TimeLimit : IDisposable
{
    /// <summary>The limit for requests that nobody waits for, in seconds.</summary>
    public const float BackgroundRequest = 30;

    readonly CancellationTokenSource expiry = new(), release = new();

    /// <param name="seconds">0 or less never fires.</param>
    public TimeLimit(float seconds)
    {
        if (seconds > 0) _ = ExpireAfter(seconds);
    }

    public CancellationToken Token => expiry.Token;

    public void Dispose() => release.Cancel();

    async Task ExpireAfter(float seconds)
    {
        await MainThread.Delay(seconds, release.Token)
            .ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.SuppressThrowing);
        if (!release.IsCancellationRequested) expiry.Cancel();
    }
}
