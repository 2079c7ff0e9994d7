using Engine.Sound;

namespace Modules.General.Abstraction;

/// <summary>
/// Plays named sounds. Reasons for muting and pausing are free texts: a sound comes out of either state when none of its
/// reasons is left. What is stopped plays on until the next frame.
/// </summary>
public interface ISoundManager
{
    /// <summary>False while everything is blocked, whatever the switch says.</summary>
    bool IsSoundEnabled { get; set; }

    /// <summary>False while everything is blocked, whatever the switch says.</summary>
    bool IsMusicEnabled { get; set; }

    bool IsMutedGlobally { set; }

    /// <param name="limiter">How many of this sound may play at once; 0 or less leaves the limit as it is.</param>
    void AddSound(string key, ISoundConfig? config, bool replaceIfExists = false, int limiter = -1);

    void AddSound(string key, SoundClip? clip, bool replaceIfExists = false, int limiter = -1);

    bool ContainsSound(string key);

    /// <summary>Makes a sound without playing it. Limits don't count it, and its caller has to end it.</summary>
    IAudioSourceWrapper? InstantiateSound(string key, Vector3 position, Action<IAudioSourceWrapper>? finishPlayCallback = null);

    /// <param name="finishPlayCallback">Called when the sound has ended or was stopped.</param>
    IAudioSourceWrapper? Play(string key, Action<IAudioSourceWrapper>? finishPlayCallback = null);

    /// <summary>Registers the clip if the key is new, then plays it.</summary>
    IAudioSourceWrapper? AddSoundAndPlay(string key, SoundClip? soundClip, Action<IAudioSourceWrapper>? finishPlayCallback = null);

    IAudioSourceWrapper? Play(string key, Vector3 position, Action<IAudioSourceWrapper>? finishPlayCallback = null);

    /// <param name="finishPlayCallback">Called when the target volume is reached.</param>
    void PlaySoundWithFade(
        IAudioSourceWrapper? wrapper, float targetVolume, float duration, Action<IAudioSourceWrapper>? finishPlayCallback = null);

    void StopSoundWithFade(IAudioSourceWrapper? wrapper, float duration, Action? callbackSoundFinishFadeOut = null);

    void Play(IAudioSourceWrapper? wrapper);

    void Pause(IAudioSourceWrapper? wrapper, string? reason = null);

    void PauseAll(string? reason = null);

    void Unpause(IAudioSourceWrapper? wrapper, string? reason = null);

    void UnpauseAll(string? reason = null);

    void Mute(IAudioSourceWrapper? wrapper, string? reason = null);

    void MuteAll(string? reason = null);

    void Unmute(IAudioSourceWrapper? wrapper, string? reason = null);

    void UnmuteAll(string? reason = null);

    /// <summary>False if it isn't playing any more.</summary>
    bool Stop(IAudioSourceWrapper? wrapper);

    void StopAll();

    void SetMuted(IAudioSourceWrapper? wrapper, bool isMuted, string? reason = null);

    void SetMutedAll(bool isMuted, string? reason = null);

    void ToggleSoundAvailability(bool isEnabled);

    /// <summary>Silences everything, also what starts later, until it is released again.</summary>
    void SetBlocked(bool isBlocked, string? reason);
}
