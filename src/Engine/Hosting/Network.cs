using System.Net.NetworkInformation;

namespace Engine.Hosting;

public enum NetworkReachability { NotReachable, ReachableViaCarrierDataNetwork, ReachableViaLocalAreaNetwork }

/// <summary>
/// Whether the device counts as online. It does from the start, as the game's local services must work on a machine without a
/// network; a game that needs a server calls <see cref="FollowMachine"/>. With "--offline" it never does.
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

    /// <summary>Takes the machine's own state, now and whenever that changes.</summary>
    public static void FollowMachine() => state.Value.FollowMachine();

    sealed class State : IDisposable
    {
        public event Action<NetworkReachability>? Changed;

        public NetworkReachability Reachability { get; private set; } = StateFor(!LaunchOptions.Current.IsOffline);

        public void Set(NetworkReachability reachability)
        {
            if (Reachability == reachability) return;
            Reachability = reachability;
            Changed?.Invoke(reachability);
        }

        public void FollowMachine()
        {
            if (LaunchOptions.Current.IsOffline) return;
            try
            {
                NetworkChange.NetworkAvailabilityChanged += OnAvailabilityChanged;
                Set(StateFor(NetworkInterface.GetIsNetworkAvailable()));
            }
            catch (NetworkInformationException error)
            {
                // A sandbox may hide the machine's connections. Requests then tell by themselves whether they get through.
                Log.Warning($"The state of the network is unknown. {error.Message}");
            }
        }

        public void Dispose() => NetworkChange.NetworkAvailabilityChanged -= OnAvailabilityChanged;

        static NetworkReachability StateFor(bool isOnline) =>
            isOnline ? NetworkReachability.ReachableViaLocalAreaNetwork : NetworkReachability.NotReachable;

        /// <summary>Called on any thread.</summary>
        void OnAvailabilityChanged(object? sender, NetworkAvailabilityEventArgs change) =>
            MainThread.Post(() => Set(StateFor(change.IsAvailable)));
    }
}
