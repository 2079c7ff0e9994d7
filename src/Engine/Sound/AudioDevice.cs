using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Rendering;
using Raylib_cs;

namespace Engine.Sound;

/// <summary>
/// The audio output device, which pulls from the mixer. Without a device the game runs silently. A thread of its own opens and closes
/// it: while the system's sound server hangs, both take as long.
/// </summary>
sealed unsafe partial class AudioDevice : IDisposable
{
    /// <summary>
    /// The volume that makes the library's output equal the mixer's: its pan law lowers a centred stream to 11/16.
    /// </summary>
    const float UnityVolume = 16f / 11;

    /// <summary>The time for the last samples to be heard. When a world ends, its sounds fade out, and would click if they were cut.</summary>
    const int DrainMilliseconds = 80;

    const int CloseMilliseconds = 500;

    const int CheckMilliseconds = 3000;

    const string ThreadName = "Audio device";

    /// <summary>The time until the next attempt to open a device. It doubles, as on Linux each failed one leaks a file descriptor.</summary>
    const int MinRetryMilliseconds = 1000, MaxRetryMilliseconds = 80_000;

    /// <summary>
    /// The checks in a row without a request for samples after which the device counts as lost. One may also follow a suspended machine.
    /// </summary>
    const int MaxSilentChecks = 2;

    /// <summary>Larger than the system's own 19 ms, which run out while the runtime collects garbage.</summary>
    const string BufferMilliseconds = "60";

    static readonly PerWorld<AudioDevice> current = new(() => new AudioDevice());

    static volatile Mixer? mixer;

    /// <summary>Whether the device has asked for samples lately.</summary>
    static volatile bool isAlive;

    readonly ManualResetEventSlim closing = new();

    Thread? thread;
    volatile bool isOpen;
    bool hasOutput = true;

    AudioDevice() { }

    /// <summary>Starts opening the device. Call it once the window is open.</summary>
    public static void Open() => current.Value.Start();

    public void Dispose()
    {
        if (thread == null) return;
        if (isOpen) Thread.Sleep(DrainMilliseconds);
        mixer = null;
        closing.Set();
        // A thread that hangs ends with the process.
        thread.Join(CloseMilliseconds);
    }

    void Start()
    {
        if (thread != null) return;
        mixer = Mixer.Current;
        mixer.HasOutput = true;
        // On this thread, as others may read the environment while it changes. A value that the player has set stays.
        if (OperatingSystem.IsLinux()) _ = SetEnvironmentVariable("PULSE_LATENCY_MSEC", BufferMilliseconds, overwrite: 0);
        thread = new(Run) { IsBackground = true, Name = ThreadName };
        thread.Start();
    }

    void Run()
    {
        SilenceAlsaErrors();
        int retryMilliseconds = MinRetryMilliseconds;
        do retryMilliseconds = Play() ? MinRetryMilliseconds : Math.Min(retryMilliseconds * 2, MaxRetryMilliseconds);
        while (!closing.Wait(retryMilliseconds));
    }

    /// <summary>Opens the device and plays until it is lost. Returns false if there is none.</summary>
    bool Play()
    {
        var warnings = LibraryLog.Capture(Raylib.InitAudioDevice);
        bool isReady = Raylib.IsAudioDeviceReady();
        SetOutput(isReady, string.Join(' ', warnings));
        if (!isReady) return false;
        PlayUntilLost();
        // First, as closing waits for a sound server that hangs.
        if (!closing.IsSet) SetOutput(false, "The device has stopped.");
        // The library's thread has inherited this one's name. On Linux it waits forever for a sound server that has died.
        using var waker = OperatingSystem.IsLinux() ? new ThreadWaker(ThreadName) : null;
        Raylib.CloseAudioDevice();
        return true;
    }

    void PlayUntilLost()
    {
        var stream = Raylib.LoadAudioStream(Mixer.Rate, 32, 2);
        Raylib.SetAudioStreamVolume(stream, UnityVolume);
        Raylib.SetAudioStreamCallback(stream, &Fetch);
        Raylib.PlayAudioStream(stream);
        isOpen = true;
        int silentChecks = 0;
        while (silentChecks < MaxSilentChecks)
        {
            isAlive = false;
            if (closing.Wait(CheckMilliseconds)) break;
            silentChecks = isAlive ? 0 : silentChecks + 1;
        }
        isOpen = false;
        Raylib.UnloadAudioStream(stream);
    }

    /// <summary>Lets the mixer know, and logs a change.</summary>
    void SetOutput(bool exists, string reason)
    {
        if (exists) MainThread.Post(SoundContent.PrepareAll);
        if (exists == hasOutput) return;
        hasOutput = exists;
        Log.Info(exists ? "A sound device has been found." : $"There is no sound device; the game goes on in silence. {reason}");
        MainThread.Post(() => Mixer.Current.HasOutput = exists);
    }

    /// <summary>Suppresses the forty lines that Linux's sound library prints when there is no sound card.</summary>
    static void SilenceAlsaErrors()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libasound.so.2", out nint library)) return;
        if (!NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out nint set)) return;
        ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)set)(&Ignore);
    }

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetEnvironmentVariable(string name, string value, int overwrite);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore() { }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fetch(void* buffer, uint frames)
    {
        isAlive = true;
        var stereo = new Span<float>(buffer, (int)frames * 2);
        if (mixer is { } source) source.Read(stereo);
        else stereo.Clear();
    }
}
