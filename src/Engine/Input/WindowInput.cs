using Engine.Hosting;
using Engine.Rendering;
using Raylib_cs;

namespace Engine;

/// <summary>
/// The reader of the window's mouse and keyboard. The host calls <see cref="Poll"/> once a frame; what happened in between reaches
/// the game in order.
/// </summary>
sealed class WindowInput
{
    /// <summary>The duration of a short click in seconds; a longer frame could miss one entirely.</summary>
    const float ShortClick = .04f;

    static readonly Key[] keys = Enum.GetValues<Key>();
    static readonly PerWorld<(Vector2 Position, bool IsDown)> lastMouse = new(static () => default);

    /// <summary>Null where only the buttons' state can be read.</summary>
    readonly ButtonEvents? buttonEvents = ButtonEvents.TryOpen();

    Vector2 mouse;                          // pixels from the window's upper left corner

    /// <summary>The window's size at the last poll.</summary>
    public WindowSize WindowSize { get; private set; }

    /// <summary>The user has asked to close the window. Latched, because the window library forgets it at its next poll.</summary>
    public bool IsCloseRequested { get; private set; }

    public void Poll()
    {
        buttonEvents?.Prepare();
        Raylib.PollInputEvents();
        IsCloseRequested |= Raylib.WindowShouldClose();
        WindowSize = new(new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()), new(Raylib.GetRenderWidth(), Raylib.GetRenderHeight()));
        foreach (var button in ButtonEvents.Found) Report(button);
        if (!WindowSize.IsEmpty) mouse = WindowSize.ToPixels(Raylib.GetMousePosition());
        ReportMouse(mouse, Raylib.IsMouseButtonDown(MouseButton.Left));
        if (Raylib.IsMouseButtonPressed(MouseButton.Right)) Pointers.ReportSecondaryPress();
        Pointers.ReportScroll(0, ButtonEvents.Scrolled ?? Raylib.GetMouseWheelMoveV());
        PollKeys();
    }

    /// <summary>
    /// The fallback without button events: polls between render passes, so that fewer clicks fall between two polls. On a slow
    /// machine it first waits for the GPU; otherwise all waiting would happen at the end of the frame.
    /// </summary>
    public unsafe void PollWhileDrawing()
    {
        if (buttonEvents != null) return;
        if (Time.UnscaledDelta > ShortClick) Raylib.MemFree(Rlgl.ReadScreenPixels(1, 1));
        Poll();
    }

    void Report(ButtonEvent button)
    {
        if (WindowSize.IsEmpty) return;
        if (!button.IsSecondary) ReportMouse(WindowSize.ToPixels(button.Position), button.IsDown);
        else if (button.IsDown) Pointers.ReportSecondaryPress();
    }

    /// <summary>Reports the mouse at a position in pixels from the window's upper left corner.</summary>
    static void ReportMouse(Vector2 pixel, bool isDown)
    {
        var position = new Vector2(pixel.X, Screen.WindowHeight - pixel.Y) - Screen.Margin;
        // A resting mouse reports nothing, so that a scripted player can use pointer 0.
        if ((position, isDown) != lastMouse.Value) Pointers.Report(0, position, isDown);
        lastMouse.Value = (position, isDown);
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
