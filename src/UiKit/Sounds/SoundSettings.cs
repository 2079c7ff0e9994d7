using Engine;
using Engine.Sound;
using Modules.General.Abstraction;

namespace Modules.UiKit;

/// <summary>A clip and the name under which it is registered when it is first played.</summary>
[Authored]
public sealed class SoundSettings
{
    public string soundKey = "";
    public SoundClip? soundClip;

    /// <summary>The playing sound; null without a key or a sound manager.</summary>
    public IAudioSourceWrapper? PlayBy(ISoundManager? sounds, Action<IAudioSourceWrapper>? onFinished = null) =>
        soundKey != "" ? sounds?.AddSoundAndPlay(soundKey, soundClip, onFinished) : null;
}
