using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine.Hosting;

/// <summary>A message in a window of the system's own, for when the game can't open one.</summary>
public static partial class NativeMessage
{
    const string Title = "Gapwright";
    const uint WarningIcon = 0x30;          // MB_ICONWARNING

    /// <summary>
    /// Shows a message until the player closes it. False if there is no such window; a terminal that the game was started from has
    /// the message already, as it is logged.
    /// </summary>
    public static bool TryShow(string text)
    {
        if (OperatingSystem.IsWindows()) return MessageBoxW(0, text, Title, WarningIcon) != 0;
        if (!Console.IsErrorRedirected) return false;
        // What the desktops on Linux bring along.
        return TryRun("zenity", "--warning", "--no-markup", "--title", Title, "--text", text)
            || TryRun("kdialog", "--title", Title, "--sorry", text)
            || TryRun("xmessage", "-center", text);
    }

    static bool TryRun(string program, params string[] arguments)
    {
        try
        {
            using var dialog = Process.Start(program, arguments);
            dialog.WaitForExit();
            return true;
        }
        catch (Win32Exception)
        {
            return false;
        }
    }

    [LibraryImport("user32.dll", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBoxW(nint owner, string text, string title, uint type);
}
