namespace Engine.Hosting;

/// <summary>Whether the game's window has the keyboard focus. The window sets it; see <see cref="Visibility"/> for minimising.</summary>
public static class WindowFocus
{
    static readonly PerWorld<bool> hasFocus = new(() => true);
    static readonly PerWorld<Action<bool>?> changed = new(() => null);

    public static event Action<bool>? Changed
    {
        add => changed.Value += value;
        remove => changed.Value -= value;
    }

    public static bool HasFocus
    {
        get => hasFocus.Value;
        set
        {
            if (hasFocus.Value == value) return;
            hasFocus.Value = value;
            changed.Value?.Invoke(value);
        }
    }
}
