namespace Engine;

/// <summary>Keys that went down or are held. They serve text fields and the developer's switches; the game is played by pointer.</summary>
public static class Keys
{
    static readonly PerWorld<Board> board = new(() => new());

    public static bool IsHeld(Key key) => board.Value.Held.Contains(key);

    public static bool IsPressed(Key key) => board.Value.Pressed.Contains(key);

    /// <summary>The letters typed since the last frame.</summary>
    public static IReadOnlyList<char> Typed => board.Value.Typed;

    public static void Report(Key key, bool isDown)
    {
        var now = board.Value;
        if (isDown) now.Coming.Add(key);
        if (isDown) now.Held.Add(key);
        else now.Held.Remove(key);
    }

    /// <summary>A repeated or new press that does not change what is held.</summary>
    public static void ReportRepeat(Key key) => board.Value.Coming.Add(key);

    public static void ReportTyped(char letter) => board.Value.ComingLetters.Add(letter);

    internal static void BeginFrame()
    {
        var now = board.Value;
        (now.Pressed, now.Coming) = (now.Coming, now.Pressed);
        (now.Typed, now.ComingLetters) = (now.ComingLetters, now.Typed);
        now.Coming.Clear();
        now.ComingLetters.Clear();
    }

    sealed class Board
    {
        public readonly HashSet<Key> Held = [];
        public HashSet<Key> Pressed = [], Coming = [];
        public List<char> Typed = [], ComingLetters = [];
    }
}

/// <summary>Numbered as the window library numbers them.</summary>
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
