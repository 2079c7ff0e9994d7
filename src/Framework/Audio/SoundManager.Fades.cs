using Engine;
using Modules.General.Abstraction;

namespace Modules.Sound;

/// <summary>Fades take real time, so they go on while the game stands still. They end with their sound.</summary>
public partial class SoundManager
{
    public virtual void PlaySoundWithFade(
        IAudioSourceWrapper? wrapper, float targetVolume, float duration, Action<IAudioSourceWrapper>? finishPlayCallback = null)
    {
        if (wrapper is not AudioSourceWrapper own || own == null) return;
        Fade(own, 0, targetVolume, duration, () => finishPlayCallback?.Invoke(own));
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

    public virtual void StopSoundWithFade(IAudioSourceWrapper? wrapper, float duration, Action? callbackSoundFinishFadeOut = null)
    {
        if (wrapper is not AudioSourceWrapper own || own == null) return;
        Fade(own, own.Volume, 0, duration, () =>
        {
            soundsToRemove.Add(own);
            callbackSoundFinishFadeOut?.Invoke();
        });
    }

    static void Fade(AudioSourceWrapper wrapper, float from, float to, float duration, Action finished)
    {
        // At once, or the first moment could be heard at full volume.
        wrapper.Volume = from;
        Tween.Value(from, to, duration, volume => wrapper.Volume = volume).WithId(wrapper).Unscaled().OnComplete(finished);
    }
}
