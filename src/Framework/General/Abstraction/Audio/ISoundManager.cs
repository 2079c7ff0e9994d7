using Engine.Sound;

namespace Modules.General.Abstraction;

/// <summary>
/// The sound service, which plays sounds by key. Mute and pause reasons are free strings; a sound leaves either state when none of its
/// reasons is left. A stopped sound is removed in the next frame.
/// </summary>
public interface ISoundManager
{
    /// <summary>The player's switch; it reads false while sound is blocked.</summary>
    bool IsSoundEnabled { get; set; }

    /// <summary>The player's switch; it reads false while sound is blocked.</summary>
    bool IsMusicEnabled { get; set; }

    bool IsMutedGlobally { set; }

    /// <param name="limiter">How many of this sound may play at once; 0 or less leaves the limit as it is.</param>
    void AddSound(string key, ISoundConfig? config, bool replaceIfExists = false, int limiter = -1);

    void AddSound(string key, SoundClip? clip, bool replaceIfExists = false, int limiter = -1);

    bool ContainsSound(string key);

    /// <summary>Creates a sound without playing it. The limits don't count it, and the caller must destroy it.</summary>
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

    /// <summary>Queues a sound for removal; false if it isn't active.</summary>
    bool Stop(IAudioSourceWrapper? wrapper);

    void StopAll();

    void SetMuted(IAudioSourceWrapper? wrapper, bool isMuted, string? reason = null);

    void SetMutedAll(bool isMuted, string? reason = null);

    void ToggleSoundAvailability(bool isEnabled);

    /// <summary>Mutes all sounds, including those that start later, until the block is released.</summary>
    void SetBlocked(bool isBlocked, string? reason);
}
