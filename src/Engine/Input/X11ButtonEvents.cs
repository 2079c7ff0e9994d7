using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A preview of the window's X11 event queue. The events stay queued for the window library.</summary>
sealed unsafe partial class X11ButtonEvents : ButtonEvents
{
    const int ButtonPress = 4, ButtonRelease = 5;
    const uint LeftButton = 1, RightButton = 3, WheelUp = 4, WheelDown = 5, WheelLeft = 6, WheelRight = 7;

    /// <summary>The size of the XEvent union, in machine words.</summary>
    const int EventWords = 24;

    readonly nint display;

    X11ButtonEvents(nint display) => this.display = display;

    /// <summary>Attaches to the X connection of the current OpenGL context.</summary>
    public static new X11ButtonEvents? TryOpen() => glXGetCurrentDisplay() is not 0 and var display ? new(display) : null;

    public override void Prepare()
    {
        base.Prepare();
        nint* unused = stackalloc nint[EventWords];
        _ = XCheckIfEvent(display, unused, &Record, 0);
    }

    /// <summary>A predicate that matches nothing, so that Xlib shows it every event and removes none.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Record(nint display, XButtonEvent* queued, nint argument)
    {
        if (queued->Type is ButtonPress or ButtonRelease && queued->Button is LeftButton or RightButton)
            Add(new(queued->X, queued->Y), queued->Type == ButtonPress, queued->Button == RightButton);
        if (queued->Type != ButtonPress) return 0;
        switch (queued->Button)
        {
            case WheelUp: AddScroll(Vector2.UnitY); break;
            case WheelDown: AddScroll(-Vector2.UnitY); break;
            case WheelLeft: AddScroll(Vector2.UnitX); break;
            case WheelRight: AddScroll(-Vector2.UnitX); break;
        }
        return 0;
    }

    [LibraryImport("libGL.so.1")]
    private static partial nint glXGetCurrentDisplay();

    [LibraryImport("libX11.so.6")]
    private static partial int XCheckIfEvent(nint display, nint* match,
        delegate* unmanaged[Cdecl]<nint, XButtonEvent*, nint, int> predicate, nint argument);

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
