using Engine;

namespace Modules.Networking;

/// <summary>The device's network status, and its changes.</summary>
public sealed class ReachabilityHandler
{
    static readonly PerWorld<ReachabilityHandler> instance = new(() => new ReachabilityHandler());

    NetworkStatus networkStatus;

    ReachabilityHandler() => networkStatus = new ReachabilityAndroid(SetNetworkStatus).GetNetworkStatus();

    /// <summary>Raised on the main thread when the status has changed.</summary>
    public event Action<NetworkStatus>? NetworkReachabilityStatusChanged;

    public static ReachabilityHandler Instance => instance.Value;

    public NetworkStatus NetworkStatus
    {
        get => networkStatus;
        private set
        {
            if (networkStatus == value) return;
            networkStatus = value;
            NetworkReachabilityStatusChanged?.Invoke(value);
        }
    }

    void SetNetworkStatus(NetworkStatus status) => NetworkStatus = status;
}
