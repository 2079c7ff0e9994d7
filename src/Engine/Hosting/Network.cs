namespace Engine.Hosting;

public enum NetworkReachability { NotReachable, ReachableViaCarrierDataNetwork, ReachableViaLocalAreaNetwork }

/// <summary>
/// Whether the device counts as online. It is a switch ("--offline"), not a probe: a request that can't get through fails by itself,
/// and the game's local services must work on a machine without a network.
/// </summary>
public static class Network
{
    static readonly PerWorld<State> state = new(() => new State());

    /// <summary>Raised on the main thread, whichever thread set the value.</summary>
    public static event Action<NetworkReachability>? Changed
    {
        add => state.Value.Changed += value;
        remove => state.Value.Changed -= value;
    }

    public static NetworkReachability Reachability
    {
        get => state.Value.Reachability;
        set
        {
            if (MainThread.IsCurrent) state.Value.Set(value);
            else MainThread.Post(() => state.Value.Set(value));
        }
    }

    sealed class State
    {
        public event Action<NetworkReachability>? Changed;

        public NetworkReachability Reachability { get; private set; } =
            LaunchOptions.Current.IsOffline ? NetworkReachability.NotReachable : NetworkReachability.ReachableViaLocalAreaNetwork;

        public void Set(NetworkReachability reachability)
        {
            if (Reachability == reachability) return;
            Reachability = reachability;
            Changed?.Invoke(reachability);
        }
    }
}
