using Engine;
using Modules.General.Native;

namespace Modules.Networking;

public enum NetworkStatus { NotReachable = 0, ReachableViaWwan = 1, ReachableViaWiFi = 2 }

/// <summary>Whether the device has a network, and of which kind.</summary>
public sealed class ReachabilityHandler
{
    static readonly PerWorld<ReachabilityHandler> instance = new(() => new ReachabilityHandler());

    NetworkStatus networkStatus;

    ReachabilityHandler()
    {
        QvAndroidJavaSingletone<ReachabilityHandler>.RegisterClassName("QvNetworkReachability");
        QvAndroidJavaSingletone<ReachabilityHandler>.CallStatic("QvNetworkReachabilityInit",
            QvAndroidJavaCallback.ProxyCallback((int status) => NetworkStatus = (NetworkStatus)status));
        networkStatus = (NetworkStatus)QvAndroidJavaSingletone<ReachabilityHandler>.CallStatic<int>("QvNetworkReachabilityNetworkStatus");
    }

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
}
