using Engine;
using Modules.General.HelperClasses;

/// <summary>The memory budget of <see cref="StreamingAudioBuffer"/>.</summary>
public sealed class QvSoundsSettings : ScriptableSingleton<QvSoundsSettings>
{
    [Authored] float maxBufferSize = 10;
    [Authored] float clipsSizeToUnload = 5;
    [Authored] float delayToUnloadClip = .5f;

    /// <summary>Megabytes of files above which clips are unloaded.</summary>
    public float MaxBufferSize => maxBufferSize;

    /// <summary>Megabytes that one unloading pass frees, if so many are unused.</summary>
    public float ClipsSizeToUnload => clipsSizeToUnload;

    /// <summary>Seconds between the destruction of one unloaded clip and the next.</summary>
    public float DelayToUnloadClip => delayToUnloadClip;
}
