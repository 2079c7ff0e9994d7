namespace Modules.General.Native;

/// <summary>Whether there is a network, which here is a switch. It says there is until a developer or a test turns it.</summary>
sealed class NativeReachability : NativeClass
{
    const int ReachableOverWiFi = 2;

    int status = ReachableOverWiFi;
    CallbackProxy? onChange;

    public NativeReachability()
    {
        Add("QvNetworkReachabilityInit", args => onChange = (CallbackProxy?)args[0]);
        Add("QvNetworkReachabilityNetworkStatus", _ => status);
        Add("SetNetworkStatus", args =>
        {
            status = (int)args[0]!;
            onChange?.OnCallback(status);
        });
    }
}
