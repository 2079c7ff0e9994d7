using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Sound;

/// <summary>
/// The audio output device, which pulls from the mixer. Without a device the game runs silently. A thread of its own opens and closes
/// it: while the system's sound server hangs, or once it has died, both can take forever.
/// </summary>
sealed unsafe class AudioDevice : IDisposable
{
    /// <summary>
    /// The volume that makes the library's output equal the mixer's: its pan law lowers a centred stream to 11/16.
    /// </summary>
    const float UnityVolume = 16f / 11;

    /// <summary>The time for the last samples to be heard. When a world ends, its sounds fade out, and would click if they were cut.</summary>
    const int DrainMilliseconds = 80;

    const int CloseMilliseconds = 500;

    static readonly PerWorld<AudioDevice> current = new(() => new AudioDevice());

    static volatile Mixer? mixer;

    readonly ManualResetEventSlim closing = new();

    Thread? thread;
    volatile bool isOpen;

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
        thread = new(Run) { IsBackground = true, Name = "Audio device" };
        thread.Start();
    }

    void Run()
    {
        SilenceAlsaErrors();
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
        {
            Log.Info("There is no sound device; the game goes on in silence.");
            MainThread.Post(static () => Mixer.Current.HasOutput = false);
            return;
        }
        MainThread.Post(SoundContent.PrepareAll);
        var stream = Raylib.LoadAudioStream(Mixer.Rate, 32, 2);
        Raylib.SetAudioStreamVolume(stream, UnityVolume);
        Raylib.SetAudioStreamCallback(stream, &Fetch);
        Raylib.PlayAudioStream(stream);
        isOpen = true;
        closing.Wait();
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    /// <summary>Suppresses the forty lines that Linux's sound library prints when there is no sound card.</summary>
    static void SilenceAlsaErrors()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libasound.so.2", out nint library)) return;
        if (!NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out nint set)) return;
        ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)set)(&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore() { }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fetch(void* buffer, uint frames)
    {
        var stereo = new Span<float>(buffer, (int)frames * 2);
        if (mixer is { } source) source.Read(stereo);
        else stereo.Clear();
    }
}
