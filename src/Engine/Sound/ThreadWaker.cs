using System.Globalization;
using System.Runtime.InteropServices;
using System.Runtime.Versioning;

namespace Engine.Sound;

/// <summary>
/// Until it is disposed, interrupts the system calls in which this process's threads of one name wait. For a library that offers no
/// other way to end such a wait.
/// </summary>
[SupportedOSPlatform("linux")]
sealed partial class ThreadWaker : IDisposable
{
    const int IntervalMilliseconds = 100;

    /// <summary>SIGWINCH, "the terminal's size has changed", which changes nothing here.</summary>
    const int HarmlessSignal = 28;

    readonly string name;
    readonly PosixSignalRegistration handler;
    readonly Timer timer;

    public ThreadWaker(string name)
    {
        this.name = name;
        // A signal without a handler interrupts nothing.
        handler = PosixSignalRegistration.Create(PosixSignal.SIGWINCH, static _ => { });
        timer = new(_ => Interrupt(), null, IntervalMilliseconds, IntervalMilliseconds);
    }

    public void Dispose()
    {
        timer.Dispose();
        handler.Dispose();
    }

    void Interrupt()
    {
        try
        {
            foreach (string thread in Directory.GetDirectories("/proc/self/task"))
                if (File.ReadAllText($"{thread}/comm").TrimEnd() == name) Send(Path.GetFileName(thread));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // One of the threads has just ended, and the others' turn comes again; or a sandbox hides them.
        }
    }

    static void Send(string thread) => _ = SendSignal(Environment.ProcessId, int.Parse(thread, CultureInfo.InvariantCulture), HarmlessSignal);

    [LibraryImport("libc", EntryPoint = "tgkill")]
    private static partial int SendSignal(int process, int thread, int signal);
}
