using Engine.Rendering;
using Raylib_cs;

namespace Engine;

/// <summary>
/// Reads mouse, touches and keys from the window. The host calls <see cref="Poll"/> once a frame and between the passes of
/// a slow one; what happened in between reaches the game in order.
/// </summary>
static class WindowInput
{
    /// <summary>Where frames take longer, a short click may fall into one whole.</summary>
    const float ShortClick = .04f;

    static readonly Key[] keys = Enum.GetValues<Key>();
    static readonly PerWorld<(Vector2 Place, bool IsDown)> mouse = new(static () => default);

    /// <summary>The user has asked to close the window. Latched, because the window library forgets it at its next poll.</summary>
    public static bool IsCloseRequested { get; private set; }

    /// <param name="fetch">Fetch new events from the system first; at the start of a frame the window has done it already.</param>
    public static void Poll(bool fetch = true)
    {
        if (fetch) Raylib.PollInputEvents();
        IsCloseRequested |= Raylib.WindowShouldClose();
        var at = Raylib.GetMousePosition() * new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight())
            / new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        var place = new Vector2(at.X, Screen.WindowHeight - at.Y) - Screen.Margin;
        // A mouse that rests says nothing, so that a robot may play in its place.
        var now = (place, Raylib.IsMouseButtonDown(MouseButton.Left));
        if (now != mouse.Value) Pointers.Report(0, place, now.Item2);
        mouse.Value = now;
        if (Raylib.IsMouseButtonPressed(MouseButton.Right)) Pointers.ReportSecondaryPress();
        Pointers.ReportScroll(0, Raylib.GetMouseWheelMoveV());
        foreach (var key in keys)
        {
            bool isDown = Raylib.IsKeyDown((KeyboardKey)key);
            if (isDown != Keys.IsHeld(key)) Keys.Report(key, isDown);
            else if (Raylib.IsKeyPressedRepeat((KeyboardKey)key)) Keys.ReportRepeat(key);
        }
        for (int letter = Raylib.GetCharPressed(); letter > 0; letter = Raylib.GetCharPressed())
            if (letter <= char.MaxValue) Keys.ReportTyped((char)letter);
    }

    /// <summary>
    /// Between the passes of a frame. On a slow machine it first waits for what has been drawn so far; otherwise all waiting
    /// would come at the frame's end, where nothing is heard.
    /// </summary>
    public static unsafe void PollWhileDrawing()
    {
        if (Time.UnscaledDelta > ShortClick) Raylib.MemFree(Rlgl.ReadScreenPixels(1, 1));
        Poll();
    }
}
