using Engine.Sound;

namespace Engine.Hosting;

/// <summary>Whether the game's window is visible, which is false while it is minimised and once it closes. The window sets it.</summary>
public static class Visibility
{
    sealed class State
    {
        public bool IsVisible = true;
        public event Action<bool>? Changed;

        public void Set(bool isVisible)
        {
            if (IsVisible == isVisible) return;
            IsVisible = isVisible;
            Changed.InvokeEach(isVisible);
            Mixer.Current.IsMuted = !isVisible;
            // A minimised game may be killed without being restored.
            if (!isVisible) Preferences.Flush();
        }
    }

    static readonly PerWorld<State> state = new(() => new State());

    public static event Action<bool>? Changed
    {
        add => state.Value.Changed += value;
        remove => state.Value.Changed -= value;
    }

    public static bool IsVisible
    {
        get => state.Value.IsVisible;
        set => state.Value.Set(value);
    }
}
