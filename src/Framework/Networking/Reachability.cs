namespace Modules.Networking;

/// <summary>Base of the sources of the network status.</summary>
/// <param name="networkStatusSetter">Receives each change.</param>
public abstract class Reachability(Action<NetworkStatus> networkStatusSetter)
{
    public abstract NetworkStatus GetNetworkStatus();

    protected void Report(NetworkStatus status) => networkStatusSetter(status);
}
