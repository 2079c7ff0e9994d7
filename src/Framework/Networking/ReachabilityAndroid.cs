using Modules.General.Native;

namespace Modules.Networking;

/// <summary>The network status as the native library pushes it. The library keeps one callback: that of the newest source.</summary>
public sealed class ReachabilityAndroid : Reachability
{
    public const string ClassName = "QvNetworkReachability";
    public const string MethodInit = "QvNetworkReachabilityInit";
    public const string MethodGetNetworkStatus = "QvNetworkReachabilityNetworkStatus";

    public ReachabilityAndroid(Action<NetworkStatus> networkStatusSetter) : base(networkStatusSetter)
    {
        QvAndroidJavaSingletone<ReachabilityAndroid>.RegisterClassName(ClassName);
        var onChanged = QvAndroidJavaCallback.ProxyCallback(NetworkReachabilityChanged);
        QvAndroidJavaSingletone<ReachabilityAndroid>.CallStatic(MethodInit, onChanged);
    }

    public override NetworkStatus GetNetworkStatus() =>
        (NetworkStatus)QvAndroidJavaSingletone<ReachabilityAndroid>.CallStatic<int>(MethodGetNetworkStatus);

    void NetworkReachabilityChanged(int networkStatus) => Report((NetworkStatus)networkStatus);
}
