using Engine.Hosting;

namespace Modules.Networking;

/// <summary>The network status from polling the engine, for runs without the native library.</summary>
public sealed class ReachabilityEditor : Reachability
{
    public static readonly IReadOnlyDictionary<NetworkReachability, NetworkStatus> NetworkStatusByType =
        new Dictionary<NetworkReachability, NetworkStatus>
        {
            [NetworkReachability.NotReachable] = NetworkStatus.NotReachable,
            [NetworkReachability.ReachableViaCarrierDataNetwork] = NetworkStatus.ReachableViaWwan,
            [NetworkReachability.ReachableViaLocalAreaNetwork] = NetworkStatus.ReachableViaWiFi,
        };

    public ReachabilityEditor(Action<NetworkStatus> networkStatusSetter) : base(networkStatusSetter) => Handler.Initialize(this);

    /// <summary>The poller, for whoever wants to stop it.</summary>
    public ReachabilityEditorHandler Handler { get; } = new();

    public override NetworkStatus GetNetworkStatus() => NetworkStatusByType[Network.Reachability];

    public void InternetReachabilityChanged(NetworkReachability internetReachability) => Report(NetworkStatusByType[internetReachability]);
}
