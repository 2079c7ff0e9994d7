namespace Engine;

/// <summary>The keyboard state, for text fields and developer shortcuts; the game itself is played by pointer.</summary>
public static class Keys
{
    static readonly PerWorld<KeyboardState> state = new(() => new());

    public static bool IsHeld(Key key) => state.Value.Held.Contains(key);

    public static bool IsPressed(Key key) => state.Value.Pressed.Contains(key);

    /// <summary>The characters typed since the last frame.</summary>
    public static IReadOnlyList<char> Typed => state.Value.Typed;

    public static void Report(Key key, bool isDown)
    {
        var now = state.Value;
        if (isDown) now.Pending.Add(key);
        if (isDown) now.Held.Add(key);
        else now.Held.Remove(key);
    }

    /// <summary>Reports a key repeat: a press that doesn't change which keys are held.</summary>
    public static void ReportRepeat(Key key) => state.Value.Pending.Add(key);

    public static void ReportTyped(char character) => state.Value.PendingTyped.Add(character);

    internal static void BeginFrame()
    {
        var now = state.Value;
        (now.Pressed, now.Pending) = (now.Pending, now.Pressed);
        (now.Typed, now.PendingTyped) = (now.PendingTyped, now.Typed);
        now.Pending.Clear();
        now.PendingTyped.Clear();
    }

    sealed class KeyboardState
    {
        public readonly HashSet<Key> Held = [];
        public HashSet<Key> Pressed = [], Pending = [];
        public List<char> Typed = [], PendingTyped = [];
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
