using Engine;

namespace Modules.Networking;

/// <summary>Waits and thread changes for code that talks to servers. All waits run on the clock <see cref="Time.Real"/>.</summary>
public static class TaskExtensions
{
    const int ReachabilityPollMilliseconds = 1000;
    const string NoContext = "Current SynchronizationContext is null.";

    /// <summary>Waits, and completes normally also when cancelled.</summary>
    public static async Task DelayWithoutException(int milliseconds, CancellationToken cancellation = default)
    {
        if (cancellation.IsCancellationRequested) return;
        await Delay(milliseconds, cancellation)
            .ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.SuppressThrowing);
    }

    /// <summary>Completes as soon as the device has a network.</summary>
    /// <exception cref="OperationCanceledException">Cancelled while waiting.</exception>
    public static async Task WaitForInternetReachableAsync(CancellationToken cancellation = default)
    {
        while (ReachabilityHandler.Instance.NetworkStatus == NetworkStatus.NotReachable)
            await Delay(ReachabilityPollMilliseconds, cancellation);
    }

    /// <exception cref="NullReferenceException">The calling thread has no context.</exception>
    public static SynchronizationContext GetSynchronizationContext()
    {
        if (SynchronizationContext.Current is { } context) return context;
        CustomDebug.LogError(NoContext);
        throw new NullReferenceException(NoContext);
    }

    /// <summary>Posts a call to the calling thread's context. It never runs inside this method.</summary>
    public static void PostToMainThread<T>(this Action<T>? action, T argument)
    {
        if (action != null) GetSynchronizationContext().Post(_ => action(argument), null);
    }

    /// <inheritdoc cref="PostToMainThread{T}"/>
    public static void PostToMainThread<T1, T2>(this Action<T1, T2>? action, T1 first, T2 second)
    {
        if (action != null) GetSynchronizationContext().Post(_ => action(first, second), null);
    }

    internal static Task Delay(int milliseconds, CancellationToken cancellation) => MainThread.Delay(milliseconds / 1000f, cancellation);
}
