using Engine;
using Engine.Hosting;

namespace Modules.Networking;

/// <summary>Polls the engine's reachability and reports changes to a <see cref="ReachabilityEditor"/>.</summary>
public sealed class ReachabilityEditorHandler
{
    /// <summary>Seconds between two polls.</summary>
    public const float NetworkReachabilityCheckFrequency = 1;

    NetworkReachability applicationNetworkReachability;
    CancellationTokenSource? cancellationTokenSource;
    ReachabilityEditor? reachability;

    public NetworkReachability ApplicationNetworkReachability
    {
        get => applicationNetworkReachability;
        set
        {
            if (applicationNetworkReachability == value) return;
            applicationNetworkReachability = value;
            reachability?.InternetReachabilityChanged(value);
        }
    }

    public void Initialize(ReachabilityEditor reachabilityEditor)
    {
        StopChecking();
        reachability = reachabilityEditor;
        applicationNetworkReachability = Network.Reachability;
        cancellationTokenSource = new CancellationTokenSource();
        CheckNetworkReachability(cancellationTokenSource.Token, NetworkReachabilityCheckFrequency);
    }

    public void StopChecking() => cancellationTokenSource?.Cancel();

    async void CheckNetworkReachability(CancellationToken token, float frequency)
    {
        while (!token.IsCancellationRequested)
        {
            ApplicationNetworkReachability = Network.Reachability;
            await MainThread.Delay(frequency, token)
                .ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing | ConfigureAwaitOptions.ContinueOnCapturedContext);
        }
    }
}
