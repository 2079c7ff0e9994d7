using Engine.Sound;

namespace Engine.Hosting;

/// <summary>Whether the player can see the game at all. The window tells it; a minimised one can't be seen.</summary>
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
            Changed?.Invoke(isVisible);
            Mixer.Current.IsAside = !isVisible;
            // Who puts a game aside may well end it from there.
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
