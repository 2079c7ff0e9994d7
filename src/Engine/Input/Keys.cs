namespace Engine;

/// <summary>The keyboard state, for text fields and developer shortcuts; the game itself is played by pointer.</summary>
public static class Keys
{
    static readonly PerWorld<Keyboard> keyboard = new(() => new());

    public static bool IsHeld(Key key) => keyboard.Value.Held.Contains(key);

    /// <summary>The key went down since the last frame. Auto-repeat doesn't count, so a held key toggles a switch once.</summary>
    public static bool IsPressed(Key key) => keyboard.Value.Current.Pressed.Contains(key);

    /// <summary>Like <see cref="IsPressed"/>, but auto-repeat counts too: for editing text.</summary>
    public static bool IsPressedOrRepeated(Key key) => IsPressed(key) || keyboard.Value.Current.Repeated.Contains(key);

    /// <summary>The characters typed since the last frame.</summary>
    public static IReadOnlyList<char> Typed => keyboard.Value.Current.Typed;

    public static void Report(Key key, bool isDown)
    {
        var state = keyboard.Value;
        if (isDown)
        {
            state.Next.Pressed.Add(key);
            state.Held.Add(key);
        }
        else state.Held.Remove(key);
    }

    /// <summary>Reports the system's auto-repeat of a held key.</summary>
    public static void ReportRepeat(Key key) => keyboard.Value.Next.Repeated.Add(key);

    public static void ReportTyped(char character) => keyboard.Value.Next.Typed.Add(character);

    internal static void BeginFrame()
    {
        var state = keyboard.Value;
        (state.Current, state.Next) = (state.Next, state.Current);
        state.Next.Clear();
    }

    sealed class Keyboard
    {
        public readonly HashSet<Key> Held = [];

        /// <summary>The events that this frame sees, and those collected for the next one.</summary>
        public FrameEvents Current = new(), Next = new();
    }

    sealed class FrameEvents
    {
        public readonly HashSet<Key> Pressed = [], Repeated = [];
        public readonly List<char> Typed = [];

        public void Clear()
        {
            Pressed.Clear();
            Repeated.Clear();
            Typed.Clear();
        }
    }
}

/// <summary>Key codes, with the values of the window library.</summary>
public enum Key
{
    Space = 32,
    D0 = 48, D1, D2, D3, D4, D5, D6, D7, D8, D9,
    A = 65, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Escape = 256, Enter, Tab, Backspace, Insert, Delete, Right, Left, Down, Up, PageUp, PageDown, Home, End,
    F1 = 290, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    LeftShift = 340, LeftControl, LeftAlt, LeftSuper, RightShift, RightControl, RightAlt, RightSuper,
    KeypadEnter = 335,
}
