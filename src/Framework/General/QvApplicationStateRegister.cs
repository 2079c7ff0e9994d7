using Engine;
using Modules.General.Native;

namespace Modules.General;

/// <summary>The application's moves between foreground and background, as one event.</summary>
public static class QvApplicationStateRegister
{
    static readonly PerWorld<Subscribers> subscribers = new(() => new Subscribers());

    /// <summary>Raised with true on entering the background, and with false on returning. Any thread may subscribe.</summary>
    public static event Action<bool>? OnApplicationEnteredBackground
    {
        add => subscribers.Value.EnteredBackground += value;
        remove => subscribers.Value.EnteredBackground -= value;
    }

    sealed class Subscribers
    {
        public Subscribers() => QvActivity.OnChangeVisibleState += ApplicationChangedState;

        public event Action<bool>? EnteredBackground;

        void ApplicationChangedState(bool isVisible) => EnteredBackground.InvokeEach(!isVisible);
    }
}
