/*
 * Passes pause and mute requests on to the sound wrappers, one by one or for everything in
 * activeSounds. The loops go through the single-sound methods, so an override of Pause or Mute
 * takes effect there too. The optional reason travels unchanged down to the wrapper.
 */
using Modules.General.Abstraction;

namespace Modules.Sound;

/// <summary>Muting and pausing, one sound or all of them.</summary>
public partial class SoundManager
{
    /// <summary>
    /// The cast makes a null wrapper, or one of another implementation, a no-op instead of an
    /// error.
    /// </summary>
    public virtual void Pause(IAudioSourceWrapper? wrapper, string? reason = null) => (wrapper as AudioSourceWrapper)?.Pause(reason);

    public virtual void PauseAll(string? reason = null)
    {
        foreach (var wrapper in activeSounds) Pause(wrapper, reason);
    }

    public virtual void Unpause(IAudioSourceWrapper? wrapper, string? reason = null) => (wrapper as AudioSourceWrapper)?.Unpause(reason);

    public virtual void UnpauseAll(string? reason = null)
    {
        foreach (var wrapper in activeSounds) Unpause(wrapper, reason);
    }

    public virtual void Mute(IAudioSourceWrapper? wrapper, string? reason = null) => (wrapper as AudioSourceWrapper)?.Mute(reason);

    public virtual void MuteAll(string? reason = null)
    {
        foreach (var wrapper in activeSounds) Mute(wrapper, reason);
    }

    public virtual void Unmute(IAudioSourceWrapper? wrapper, string? reason = null) => (wrapper as AudioSourceWrapper)?.Unmute(reason);

    public virtual void UnmuteAll(string? reason = null)
    {
        foreach (var wrapper in activeSounds) Unmute(wrapper, reason);
    }

    public virtual void SetMuted(IAudioSourceWrapper? wrapper, bool isMuted, string? reason = null)
    {
        if (isMuted) Mute(wrapper, reason);
        else Unmute(wrapper, reason);
    }

    public virtual void SetMutedAll(bool isMuted, string? reason = null)
    {
        foreach (var wrapper in activeSounds) SetMuted(wrapper, isMuted, reason);
    }

    /// <summary>
    /// Assigning the property rather than its field also mutes or unmutes the sounds already in
    /// activeSounds.
    /// </summary>
    public virtual void ToggleSoundAvailability(bool isEnabled) => IsSoundEnabled = isEnabled;

    public virtual void SetBlocked(bool isBlocked, string? reason)
    {
        // The flag outlasts the loop below: while it is set, IsSoundEnabled and IsMusicEnabled
        // read false, so a sound created later starts muted.
        this.isBlocked = isBlocked;
        if (isBlocked) MuteAll(reason);
        else UnmuteAll(reason);
    }
}
