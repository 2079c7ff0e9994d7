using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A preview of the mouse button events in the window's X11 event queue. The window library keeps only a button's latest state,
/// so it loses a press and release between two polls, such as a touchpad tap. Its callbacks can't be chained, as it doesn't export
/// GLFW. The events stay queued for the library.
/// </summary>
sealed unsafe partial class X11ButtonEvents
{
    const int ButtonPress = 4, ButtonRelease = 5;
    const uint LeftButton = 1, RightButton = 3;

    /// <summary>The size of the XEvent union, in machine words.</summary>
    const int EventWords = 24;

    /// <summary>Static, because a native callback fills it.</summary>
    static readonly List<ButtonEvent> found = [];

    readonly nint display;

    X11ButtonEvents(nint display) => this.display = display;

    /// <summary>Attaches to the X connection of the current OpenGL context; null on other systems.</summary>
    public static X11ButtonEvents? TryOpen()
    {
        if (!OperatingSystem.IsLinux()) return null;
        try
        {
            return glXGetCurrentDisplay() is not 0 and var display ? new(display) : null;
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException)
        {
            return null;
        }
    }

    /// <summary>The queued events, oldest first; valid until the next call. Let the library poll before calling this again.</summary>
    public ReadOnlySpan<ButtonEvent> Peek()
    {
        found.Clear();
        nint* unused = stackalloc nint[EventWords];
        _ = XCheckIfEvent(display, unused, &Record, 0);
        return CollectionsMarshal.AsSpan(found);
    }

    /// <summary>A predicate that matches nothing, so that Xlib shows it every event and removes none.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Record(nint display, XButtonEvent* queued, nint argument)
    {
        if (queued->Type is ButtonPress or ButtonRelease && queued->Button is LeftButton or RightButton)
            found.Add(new(new(queued->X, queued->Y), queued->Type == ButtonPress, queued->Button == RightButton));
        return 0;
    }

    [LibraryImport("libGL.so.1")]
    private static partial nint glXGetCurrentDisplay();

    [LibraryImport("libX11.so.6")]
    private static partial int XCheckIfEvent(nint display, nint* match,
        delegate* unmanaged[Cdecl]<nint, XButtonEvent*, nint, int> predicate, nint argument);

    /// <summary>A press or release, at a position in pixels from the window's upper left corner.</summary>
    public readonly record struct ButtonEvent(Vector2 Position, bool IsDown, bool IsSecondary);

    [StructLayout(LayoutKind.Sequential)]
    struct XButtonEvent
    {
        public int Type;
        public nuint Serial;
        public int IsSynthetic;
        public nint Display;
        public nuint Window, Root, Subwindow, Time;
        public int X, Y, RootX, RootY;
        public uint Modifiers, Button;
    }
}
