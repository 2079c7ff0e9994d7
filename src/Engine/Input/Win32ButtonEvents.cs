using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>A window procedure in front of the window library's own, which still gets every message.</summary>
sealed unsafe partial class Win32ButtonEvents : ButtonEvents
{
    const int WindowProcedure = -4;         // GWLP_WNDPROC
    const uint LeftDown = 0x201, LeftUp = 0x202, RightDown = 0x204, RightUp = 0x205, Wheel = 0x20A, SidewaysWheel = 0x20E;

    static nint next;

    public Win32ButtonEvents() =>
        next = SetWindowLongPtrW((nint)Raylib.GetWindowHandle(), WindowProcedure, (nint)(delegate* unmanaged<nint, uint, nint, nint, nint>)&Receive);

    [UnmanagedCallersOnly]
    static nint Receive(nint window, uint message, nint wordParameter, nint longParameter)
    {
        if (message is LeftDown or LeftUp or RightDown or RightUp)
        {
            // Signed, because a drag can leave the window.
            var position = new Vector2((short)longParameter, (short)(longParameter >> 16));
            Add(position, message is LeftDown or RightDown, message is RightDown or RightUp);
        }
        nint result = CallWindowProcW(next, window, message, wordParameter, longParameter);
        if (message is Wheel or SidewaysWheel) AddScroll(Raylib.GetMouseWheelMoveV());
        return result;
    }

    [LibraryImport("user32.dll")]
    private static partial nint SetWindowLongPtrW(nint window, int index, nint value);

    [LibraryImport("user32.dll")]
    private static partial nint CallWindowProcW(nint procedure, nint window, uint message, nint wordParameter, nint longParameter);
}
