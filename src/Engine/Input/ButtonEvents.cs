using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The mouse button events of a poll, in order, and its wheel steps. The window library keeps only a button's latest state and the
/// latest step, so it loses a press and release between two polls, such as a touchpad tap, and most of a fast scroll. Its callbacks
/// can't be chained, as it doesn't export GLFW, so each system has its own way to them.
/// </summary>
abstract class ButtonEvents
{
    /// <summary>Static, because native callbacks fill it.</summary>
    static readonly List<ButtonEvent> found = [];

    /// <summary>What the last poll found, oldest first.</summary>
    public static ReadOnlySpan<ButtonEvent> Found => CollectionsMarshal.AsSpan(found);

    /// <summary>The sum of the last poll's wheel steps; null if none was seen, as always on macOS.</summary>
    public static Vector2? Scrolled { get; private set; }

    /// <summary>Attaches to the open window; null if that can't be done.</summary>
    public static ButtonEvents? TryOpen()
    {
        try
        {
            return OperatingSystem.IsWindows() ? new Win32ButtonEvents()
                : OperatingSystem.IsMacOS() ? CocoaButtonEvents.TryOpen()
                : X11ButtonEvents.TryOpen();
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException)
        {
            return null;
        }
    }

    /// <summary>Begins anew. Call it right before the window library polls.</summary>
    public virtual void Prepare()
    {
        found.Clear();
        Scrolled = null;
    }

    protected static void Add(Vector2 position, bool isDown, bool isSecondary) => found.Add(new(position, isDown, isSecondary));

    /// <param name="steps">With the window library's signs: up and to the left are positive.</param>
    protected static void AddScroll(Vector2 steps) => Scrolled = (Scrolled ?? default) + steps;
}

/// <summary>A press or release, at a position in the units of the mouse from the window's upper left corner.</summary>
readonly record struct ButtonEvent(Vector2 Position, bool IsDown, bool IsSecondary);
