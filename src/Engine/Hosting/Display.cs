using System.Runtime.InteropServices;

namespace Engine.Hosting;

/// <summary>Asks for a screen before the drawing library does, which would crash without one.</summary>
static unsafe partial class Display
{
    // Stays open: some virtual screens start anew when the last program leaves them, just as our window wants to open.
    static nint connection;

    public static bool Exists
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

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(byte* name);
}
