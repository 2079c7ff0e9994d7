using Engine;
using Modules.General.Abstraction;

namespace Modules.Sound;

/// <summary>Fades take real time, so they go on while the game stands still.</summary>
public partial class SoundManager
{
    public virtual void PlaySoundWithFade(
        IAudioSourceWrapper? wrapper, float targetVolume, float duration, Action<IAudioSourceWrapper>? finishPlayCallback = null)
    {
        if (wrapper is not AudioSourceWrapper own || own == null) return;
        Fade(own, 0, targetVolume, duration, () => finishPlayCallback?.Invoke(own)).WithId(own);
        own.Play();
    }

    /// <param name="finishPlayCallback">Called when the target volume is reached, not at the end of the sound.</param>
    public IAudioSourceWrapper? PlaySoundWithFade(
        string key, float targetVolume, float duration, Action<IAudioSourceWrapper>? finishPlayCallback = null)
    {
        CheckActiveSounds(key);
        var made = InstantiateSound(key, Transform.Position);
        PlaySoundWithFade(made, targetVolume, duration, finishPlayCallback);
        if (made is AudioSourceWrapper wrapper) AddToActiveSounds(key, wrapper);
        return made;
    }

    /// <param name="callbackSoundFinishFadeOut">Called after the duration, also if the sound has ended by itself meanwhile.</param>
    public virtual void StopSoundWithFade(IAudioSourceWrapper? wrapper, float duration, Action? callbackSoundFinishFadeOut = null)
    {
        if (wrapper is not AudioSourceWrapper own || own == null) return;
        Fade(own, own.Volume, 0, duration, () =>
        {
            if (own != null) soundsToRemove.Add(own);
            callbackSoundFinishFadeOut?.Invoke();
        });
    }

    static Tween Fade(AudioSourceWrapper wrapper, float from, float to, float duration, Action finished)
    {
        // At once, or the first moment could be heard at full volume.
        wrapper.Volume = from;
        return Tween.Value(from, to, duration, SetVolume).Unscaled().OnComplete(finished);

        void SetVolume(float volume)
        {
            if (wrapper != null) wrapper.Volume = volume;
        }
    }
}
