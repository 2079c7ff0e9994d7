using Engine.Rendering;
using Raylib_cs;

namespace Engine;

/// <summary>
/// Reads mouse, touches and keys from the window. The host calls <see cref="Poll"/> once a frame and between the passes of
/// a slow one; what happened in between reaches the game in order.
/// </summary>
public static class WindowInput
{
    static readonly Key[] keys = Enum.GetValues<Key>();

    /// <param name="fetch">Fetch new events from the system first; at the start of a frame the window has done it already.</param>
    public static void Poll(bool fetch = true)
    {
        if (fetch) Raylib.PollInputEvents();
        var mouse = Raylib.GetMousePosition() * new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight())
            / new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        var place = new Vector2(mouse.X, Screen.WindowHeight - mouse.Y) - Screen.Margin;
        Pointers.Report(0, place, Raylib.IsMouseButtonDown(MouseButton.Left));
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
}
