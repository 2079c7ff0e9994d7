using System.Runtime.InteropServices;
using Engine.Interface;

namespace Engine.Hosting;

/// <summary>What Windows says of the desktop around a window.</summary>
static partial class WindowsDesktop
{
    const uint NearestMonitor = 2;

    /// <summary>The work area of a window's monitor, without the window's title bar and borders; null if Windows doesn't say.</summary>
    public static Rect? RoomFor(nint window)
    {
        var monitor = new MonitorInfo { Size = Marshal.SizeOf<MonitorInfo>() };
        if (GetMonitorInfoW(MonitorFromWindow(window, NearestMonitor), ref monitor) == 0 || GetWindowRect(window, out var outer) == 0
            || GetClientRect(window, out var content) == 0) return null;
        var corner = default(Point);
        _ = ClientToScreen(window, ref corner);
        var work = monitor.WorkArea;
        return new Rect(work.Left, work.Top, work.Right - work.Left, work.Bottom - work.Top).Cut(
            corner.X - outer.Left, corner.Y - outer.Top, outer.Right - corner.X - content.Right, outer.Bottom - corner.Y - content.Bottom);
    }

    [LibraryImport("user32.dll")]
    private static partial nint MonitorFromWindow(nint window, uint fallback);

    [LibraryImport("user32.dll")]
    private static partial int GetMonitorInfoW(nint monitor, ref MonitorInfo info);

    [LibraryImport("user32.dll")]
    private static partial int GetWindowRect(nint window, out Sides sides);

    [LibraryImport("user32.dll")]
    private static partial int GetClientRect(nint window, out Sides sides);

    [LibraryImport("user32.dll")]
    private static partial int ClientToScreen(nint window, ref Point point);

    struct Point
    {
        public int X, Y;
    }

    struct Sides
    {
        public int Left, Top, Right, Bottom;
    }

    struct MonitorInfo
    {
        public int Size;
        public Sides Monitor, WorkArea;
        public uint Flags;
    }
}
