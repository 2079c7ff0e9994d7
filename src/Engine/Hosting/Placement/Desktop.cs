using Engine.Interface;
using Raylib_cs;

namespace Engine.Hosting;

/// <summary>The desktop around the game's window.</summary>
static unsafe class Desktop
{
    /// <summary>The height of a title bar where the system doesn't say, and on macOS those of the menu bar and the Dock.</summary>
    const float TitleBar = 40, MenuBar = 30, Dock = 80;

    /// <summary>
    /// Where the content of the new, still hidden window may be: on one monitor, beside panels, with its title bar and borders around it.
    /// </summary>
    public static Rect FindRoom()
    {
        if (OperatingSystem.IsWindows() && WindowsDesktop.RoomFor((nint)Raylib.GetWindowHandle()) is { } room) return room;
        using var desktop = OperatingSystem.IsLinux() ? X11Desktop.TryOpen() : null;
        if (desktop == null) return MonitorArea(Raylib.GetCurrentMonitor()).Cut(top: TitleBar + MenuBar, bottom: Dock);
        // Window managers open new windows where the mouse is.
        var mouse = desktop.Mouse;
        var monitor = Enumerable.Range(0, Raylib.GetMonitorCount()).Select(MonitorArea).Where(area => area.Contains(mouse))
            .FirstOrDefault(MonitorArea(Raylib.GetCurrentMonitor()));
        var borders = desktop.RequestBorders() ?? new(0, 0, TitleBar, 0);
        return desktop.WorkAreaOf(monitor).Cut(left: borders.X, right: borders.Y, top: borders.Z, bottom: borders.W);
    }

    static Rect MonitorArea(int monitor) =>
        new(Raylib.GetMonitorPosition(monitor), new(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor)));
}
