using System.Runtime.InteropServices;

namespace Engine.Hosting;

/// <summary>A check for a display before the graphics library opens a window, as it would crash without one.</summary>
static unsafe partial class Display
{
    // Kept open: some virtual X servers reset when their last client disconnects, just as our window wants to open.
    static nint connection;

    static bool Exists
    {
        get
        {
            if (!OperatingSystem.IsLinux() || connection != 0) return true;
            try
            {
                return (connection = XOpenDisplay(null)) != 0;
            }
            catch (DllNotFoundException)
            {
                return false;
            }
        }
    }

    /// <summary>Checks that a display is available.</summary>
    /// <exception cref="DisplayException">There is no display.</exception>
    public static void Require()
    {
        if (Exists) return;
        throw new DisplayException(string.IsNullOrEmpty(Environment.GetEnvironmentVariable("WAYLAND_DISPLAY"))
            ? "There is no display to open a window on. \"./play\" brings a virtual one."
            : "The game needs X or XWayland; Wayland alone won't do. Please start XWayland and set DISPLAY.");
    }

    /// <summary>
    /// The library goes on without a context and crashes, and no exception can pass through it, so the process ends from
    /// within its log callback.
    /// </summary>
    public static void ExitForLackOfGraphics()
    {
        const int cannotRun = 2;
        const string text = "The game needs graphics with OpenGL 3.3 or newer. Please install or update the graphics driver.";
        Log.Error(text);
        if (!LaunchOptions.Current.IsUnattended) NativeMessage.TryShow(text);
        Environment.Exit(cannotRun);
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(byte* name);
}
