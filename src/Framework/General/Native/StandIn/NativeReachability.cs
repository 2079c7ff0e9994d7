using Engine.Hosting;
using Modules.Networking;
using static Modules.General.Native.QvAndroidJavaCallback;

namespace Modules.General.Native;

/// <summary>Reports the engine's <see cref="Network.Reachability"/>, and pushes its changes.</summary>
[NativeClassName("com.brindle.QvNetworkReachability.QvNetworkReachability")]
sealed class NativeReachability : NativeClass
{
    CallbackProxy? onChange;

    public NativeReachability()
    {
        Network.Changed += reachability => onChange?.OnCallback(StatusOf(reachability));
        Add(ReachabilityAndroid.MethodInit, args => { onChange = (CallbackProxy?)args[0]; });
        Add(ReachabilityAndroid.MethodGetNetworkStatus, _ => StatusOf(Network.Reachability));
    }

    static int StatusOf(NetworkReachability reachability) => (int)ReachabilityEditor.NetworkStatusByType[reachability];
}
