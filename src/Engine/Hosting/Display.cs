using System.Runtime.InteropServices;
using Engine.Rendering;

namespace Engine.Hosting;

/// <summary>Checks of what the graphics library needs to open a window, as it would crash without a display.</summary>
static unsafe partial class Display
{
    // Kept open: some virtual X servers reset when their last client disconnects, just as our window wants to open.
    static nint connection;

    /// <summary>Loads the graphics library and checks that a display is available.</summary>
    /// <exception cref="DisplayException">The library doesn't run on this system, or there is no display.</exception>
    public static void Require()
    {
        try
        {
            LibraryLog.Listen();
        }
        catch (DllNotFoundException error) when (UnmetRequirement(error) is { } requirement)
        {
            throw new DisplayException(requirement);
        }
        if (!OperatingSystem.IsLinux() || connection != 0) return;
        try
        {
            connection = XOpenDisplay(null);
        }
        catch (DllNotFoundException)
        {
            throw new DisplayException("The game needs the library libX11. Please install it.");
        }
        if (connection != 0) return;
        throw new DisplayException(string.IsNullOrEmpty(Environment.GetEnvironmentVariable("WAYLAND_DISPLAY"))
            ? "There is no display to open a window on. \"./play\" brings a virtual one."
            : "The game needs X or XWayland; Wayland alone won't do. Please start XWayland and set DISPLAY.");
    }

    /// <summary>
    /// The library goes on without a window and crashes, and no exception can pass through it, so the process ends from
    /// within its log callback.
    /// </summary>
    public static void ExitWithoutWindow(bool hasMonitor)
    {
        const int cannotRun = 2;
        string text = hasMonitor ? "The game needs graphics with OpenGL 3.3 or newer. Please install or update the graphics driver."
            : "The game needs a monitor that is switched on. Please switch one on, and start the game again.";
        Log.Error(text);
        bool isUnattended = LaunchOptions.Current.IsUnattended;
        // Releases the save folder: the message may stay open unseen, while the player starts the game again.
        World.Current.Dispose();
        if (!isUnattended) NativeMessage.TryShow(text);
        Environment.Exit(cannotRun);
    }

    /// <summary>Why this system can't load the graphics library; null if only the library's file is missing.</summary>
    static string? UnmetRequirement(DllNotFoundException error)
    {
        // The system's loader says "version `GLIBC_2.35' not found".
        if (error.Message.Contains("GLIBC_")) return "The game needs a newer Linux, such as Ubuntu 22.04 or Debian 12.";
        // The library is built for these, and on macOS for every processor.
        bool isBuilt = OperatingSystem.IsMacOS() || RuntimeInformation.ProcessArchitecture is Architecture.X64 or Architecture.X86;
        return isBuilt ? null : "The game needs an x64 processor, such as those of Intel and AMD.";
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(byte* name);
}
