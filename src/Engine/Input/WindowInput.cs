using Engine.Rendering;
using Raylib_cs;

namespace Engine;

/// <summary>
/// Reads mouse, touches and keys from the window. The host calls <see cref="Poll"/> once a frame and between the passes of
/// a slow one; what happened in between reaches the game in order.
/// </summary>
static class WindowInput
{
    /// <summary>The duration of a short click in seconds; a longer frame could miss one entirely.</summary>
    const float ShortClick = .04f;

    static readonly Key[] keys = Enum.GetValues<Key>();
    static readonly PerWorld<(Vector2 Position, bool IsDown)> mouse = new(static () => default);

    /// <summary>The user has asked to close the window. Latched, because the window library forgets it at its next poll.</summary>
    public static bool IsCloseRequested { get; private set; }

    /// <param name="fetch">Whether to poll the system for events first; at the start of a frame the window has already done so.</param>
    public static void Poll(bool fetch = true)
    {
        if (fetch) Raylib.PollInputEvents();
        IsCloseRequested |= Raylib.WindowShouldClose();
        var at = Raylib.GetMousePosition() * new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight())
            / new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        var position = new Vector2(at.X, Screen.WindowHeight - at.Y) - Screen.Margin;
        // A resting mouse reports nothing, so that a scripted player can use pointer 0.
        var now = (position, Raylib.IsMouseButtonDown(MouseButton.Left));
        if (now != mouse.Value) Pointers.Report(0, position, now.Item2);
        mouse.Value = now;
        if (Raylib.IsMouseButtonPressed(MouseButton.Right)) Pointers.ReportSecondaryPress();
        Pointers.ReportScroll(0, Raylib.GetMouseWheelMoveV());
        PollKeys();
    }

    /// <summary>
    /// Polls between render passes. On a slow machine it first waits for the GPU; otherwise all waiting would happen at the end
    /// of the frame, where no input is polled.
    /// </summary>
    public static unsafe void PollWhileDrawing()
    {
        if (Time.UnscaledDelta > ShortClick) Raylib.MemFree(Rlgl.ReadScreenPixels(1, 1));
        Poll();
    }

    static void PollKeys()
    {
        // A tap between two polls shows only in the library's queue of presses. The next loop then reports its release.
        for (int code = Raylib.GetKeyPressed(); code > 0; code = Raylib.GetKeyPressed())
            if (Enum.IsDefined((Key)code)) Keys.Report((Key)code, isDown: true);
        foreach (var key in keys)
        {
            bool isDown = Raylib.IsKeyDown((KeyboardKey)key);
            if (isDown != Keys.IsHeld(key)) Keys.Report(key, isDown);
            else if (Raylib.IsKeyPressedRepeat((KeyboardKey)key)) Keys.ReportRepeat(key);
        }
        for (int character = Raylib.GetCharPressed(); character > 0; character = Raylib.GetCharPressed())
            if (character <= char.MaxValue) Keys.ReportTyped((char)character);
    }
}
