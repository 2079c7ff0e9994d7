using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Sound;

/// <summary>
/// The audio output device. The host opens it; it then pulls from the mixer on its own thread. Without a device the game runs
/// silently.
/// </summary>
sealed unsafe class AudioDevice : IDisposable
{
    static readonly PerWorld<AudioDevice> current = new(() => new AudioDevice());

    static volatile Mixer? mixer;

    AudioStream stream;
    bool isOpen;

    AudioDevice() { }

    /// <summary>Opens the device. Call it once the window is open.</summary>
    public static void Open() => current.Value.Connect();

    public void Dispose()
    {
        if (!isOpen) return;
        isOpen = false;
        mixer = null;
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    void Connect()
    {
        if (isOpen) return;
        SilenceAlsaErrors();
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
        {
            Log.Info("There is no sound device; the game goes on in silence.");
            return;
        }
        isOpen = true;
        SoundContent.PrepareAll();
        mixer = Mixer.Current;
        mixer.HasOutput = true;
        stream = Raylib.LoadAudioStream(Mixer.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Fetch);
        Raylib.PlayAudioStream(stream);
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
