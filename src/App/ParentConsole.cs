using System.Runtime.InteropServices;

namespace App;

/// <summary>
/// Windows gives a program with a window of its own no console. One that was started from a console still writes there.
/// </summary>
static partial class ParentConsole
{
    const int ParentProcess = -1;           // ATTACH_PARENT_PROCESS

    /// <summary>Call it before anything is written. Output that goes to a pipe or file stays there.</summary>
    public static void Attach()
    {
        if (OperatingSystem.IsWindows()) _ = AttachConsole(ParentProcess);
    }

    [LibraryImport("kernel32.dll")]
    private static partial int AttachConsole(int process);
}
