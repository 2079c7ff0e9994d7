/*
 * Holds the general sound entries and passes playback on to the sound manager of Env. Play returns
 * the wrapper of the started sound, which the caller keeps to pause, resume or stop it later.
 */
using Engine;
using Modules.General.Abstraction;

/// <summary>The sound catalogue's general entries, which map game events to sound keys.</summary>
public class SoundHelperBase : SettingsAsset
{
    /// <summary>
    /// Shared by Pause and Unpause, so that both give the manager the same reason.
    /// </summary>
    const string PauseReason = "gameplay";

    public SoundTrackSingle Confetti = new();
    public SoundTrackSingle ResultScreenOpen = new();
    public SoundTrackBunch ResultBigStars = new();
    public SoundTrackBunch ResultSmallStars = new();
    public SoundTrackSingle PiggyScreenOpen = new();
    public SoundTrackSingle PiggyCoinsAdding = new();
    public SoundTrackSingle CoinsAppearance = new();
    public SoundTrackSingle CoinsCollected = new();
    public SoundTrackSingle DefaultButtonClick = new();
    public SoundTrackSingle Key = new();
    public SoundTrackSingle BuildingPreviewSoundKey = new();
    public SoundTrackSingle BuildingUnlockSoundKey = new();
    public SoundTrackSingle DecorUnlockSoundKey = new();
    public SoundTrackSingle Error = new();

    /// <summary>
    /// Looked up on each call, not cached. While it is null, Play returns null and the other
    /// methods do nothing.
    /// </summary>
    static ISoundManager? Manager => Env.Instance.SoundManager;

    /// <summary>Returns null for a blank name.</summary>
    public IAudioSourceWrapper? Play(string trackName) => string.IsNullOrWhiteSpace(trackName) ? null : Manager?.Play(trackName);

    public IAudioSourceWrapper? Play(string trackName, Vector3 position) =>
        string.IsNullOrWhiteSpace(trackName) ? null : Manager?.Play(trackName, position);

    /// <summary>
    /// Takes null, so the result of Play can be handed on unchecked as far as this method; without
    /// a manager nothing happens.
    /// </summary>
    public void Pause(IAudioSourceWrapper? audioSourceWrapper) => Manager?.Pause(audioSourceWrapper, PauseReason);

    public void Unpause(IAudioSourceWrapper? audioSourceWrapper) => Manager?.Unpause(audioSourceWrapper, PauseReason);

    public void Stop(IAudioSourceWrapper? audioSourceWrapper) => Manager?.Stop(audioSourceWrapper);
}
