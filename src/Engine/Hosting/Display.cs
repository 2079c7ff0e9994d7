using System.Runtime.InteropServices;

namespace Engine.Hosting;

/// <summary>Asks for a screen before the drawing library does, which would crash without one.</summary>
static unsafe partial class Display
{
    public static bool Exists
    {
        get
        {
            if (!OperatingSystem.IsLinux()) return true;
            try
            {
                nint display = XOpenDisplay(null);
                if (display == 0) return false;
                _ = XCloseDisplay(display);
                return true;
            }
            catch (DllNotFoundException)
            {
                return false;
            }
        }
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(byte* name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);
}
