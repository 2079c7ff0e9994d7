/*
 * Plays sounds by key: it looks up the config, instantiates a wrapper at a position, starts it and
 * registers it in activeSounds, which OnFrame updates. A key must be in soundConfigs, from
 * authored data or AddSound, before it is played, and CheckActiveSounds makes room first. Two
 * switches, one for music and one for other sounds, combine with isBlocked to decide what is
 * muted, and setting a switch reapplies it to the registered sounds. Requests that take a wrapper
 * go through AsLive, so a null, foreign or destroyed one is ignored.
 */
using Engine;
using Engine.Sound;
using Modules.General;
using Modules.General.Abstraction;
using Modules.General.HelperClasses;
using Modules.General.InitializationQueue;
using Modules.General.ServicesInitialization;
using Modules.Trellis.Ioc;

namespace Modules.Sound;

/// <summary>
/// The sound service. Each play instantiates a wrapper from the template. In the frame after it has finished or was stopped, its finish
/// callback runs and it is destroyed.
/// </summary>
[InitQueueService(21, typeof(ISoundManager))]
public class SoundManager : SingletonBehaviour<SoundManager>, ISoundManager, IInitializableService
{
    /// <summary>Whether an unknown key or a sound without a clip stays silent instead of throwing.</summary>
    [Authored] public bool silenceNoSoundExceptions;
    [Authored] public SerializableDictionary<string, SoundConfig> soundConfigs = [];
    [Authored] public AudioSourceWrapper audioSourceWrapperTemplate = null!;
    [Authored] public int maxSoundsCount = 10;
    /// <summary>
    /// Limits per key, applied in addition to maxSoundsCount. AddSound writes an entry only for a
    /// limiter above zero.
    /// </summary>
    [Authored] public SerializableDictionary<string, int> soundsLimiter = [];

    /// <summary>
    /// Overrides both switches in their getters without changing the stored choices, which count
    /// again as soon as it is cleared.
    /// </summary>
    protected bool isBlocked;

    /// <summary>
    /// Filled by the plays that take a key, after the wrapper has been started. The methods for all
    /// sounds reach just what is registered here.
    /// </summary>
    readonly ActiveSounds activeSounds = new();

    IStatisticsManager? statisticsService;
    bool isSoundEnabled = true;
    bool isMusicEnabled = true;

    public virtual bool IsSoundEnabled
    {
        get => isSoundEnabled && !isBlocked;
        set
        {
            // The field has to be set first, because ApplySwitch reads the result back through the
            // getter. While blocked, setting true stores the choice but the sounds stay muted.
            isSoundEnabled = value;
            ApplySwitch(SoundType.Common);
        }
    }

    public virtual bool IsMusicEnabled
    {
        get => isMusicEnabled && !isBlocked;
        set
        {
            isMusicEnabled = value;
            ApplySwitch(SoundType.Music);
        }
    }

    public virtual bool IsMutedGlobally
    {
        set
        {
            if (value)
            {
                // Mutes the registered sounds directly and leaves both stored switches alone, so
                // that they can be restored below.
                SetMutedAll(true);
                return;
            }
            // Reassigning each switch its own stored value runs ApplySwitch. With sound off and
            // music on, music is heard again and the other sounds stay muted. The fields are read
            // because the properties are false while blocked and would overwrite the player's
            // choice.
            IsSoundEnabled = isSoundEnabled;
            IsMusicEnabled = isMusicEnabled;
        }
    }

    /// <summary>
    /// A service that isn't found leaves the field null, so the next access looks it up again.
    /// </summary>
    protected virtual IStatisticsManager? StatisticsService => statisticsService ??= Services.GetService<IStatisticsManager>();

    public virtual void InitializeService(
        IServiceContainer container, Action? onCompleteCallback, Action<IInitializableService, InitializationStatus>? onErrorCallback)
    {
        ReadSwitches();
        // Completion is reported before the preload starts, so the caller doesn't wait for clips
        // to load.
        onCompleteCallback?.Invoke();
        PreloadSoundConfigs();
    }

    public virtual void AddSound(string key, ISoundConfig? config, bool replaceIfExists = false, int limiter = -1)
    {
        // A null config, or one of another ISoundConfig implementation, is dropped without an
        // error.
        if (config is not SoundConfig soundConfig) return;
        if (replaceIfExists || !ContainsSound(key)) soundConfigs[key] = soundConfig;
        // Applies even if the existing config was kept. Zero or a negative limiter, such as the
        // default -1, leaves an earlier limit in place.
        if (limiter > 0) soundsLimiter[key] = limiter;
    }

    public virtual void AddSound(string key, SoundClip? clip, bool replaceIfExists = false, int limiter = -1) =>
        AddSound(key, new SoundConfig { Name = key, Clip = clip }, replaceIfExists, limiter);

    public virtual bool ContainsSound(string key) => soundConfigs.ContainsKey(key);

    /// <summary>
    /// Creates the wrapper but neither starts nor registers it. The result is null for an unknown
    /// key if silenceNoSoundExceptions is set, so callers have to expect null.
    /// </summary>
    public virtual IAudioSourceWrapper? InstantiateSound(
        string key, Vector3 position, Action<IAudioSourceWrapper>? finishPlayCallback = null)
    {
        if (!soundConfigs.TryGetValue(key, out var config))
        {
            string problem = $"Sound with key {key} not found";
            if (!silenceNoSoundExceptions) throw new KeyNotFoundException(problem);
            CustomDebug.LogWarning(problem);
            return null;
        }
        // A clip that is loaded on demand may still be on its way.
        if (config.Clip == null && !config.IsAddressableAsset && !silenceNoSoundExceptions)
            throw new NullReferenceException($"SoundConfig with key {key} has no sound");

        var wrapper = EngineObject.Instantiate(audioSourceWrapperTemplate, position, Quaternion.Identity, Transform);
        _ = wrapper.Initialize(config, finishPlayCallback);
        // Set before anything is played, so a sound created while its switch is off or the manager
        // is blocked is silent from the start.
        wrapper.IsMuted = !IsEnabled(wrapper.TypeOfSound);
        return wrapper;
    }

    public virtual IAudioSourceWrapper? Play(string key, Action<IAudioSourceWrapper>? finishPlayCallback = null) =>
        Play(key, Transform.Position, finishPlayCallback);

    public virtual IAudioSourceWrapper? AddSoundAndPlay(
        string key, SoundClip? soundClip, Action<IAudioSourceWrapper>? finishPlayCallback = null)
    {
        // A key that is already known keeps its config, and the clip passed here is then ignored.
        if (!ContainsSound(key)) AddSound(key, soundClip);
        return Play(key, finishPlayCallback);
    }

    public virtual IAudioSourceWrapper? Play(string key, Vector3 position, Action<IAudioSourceWrapper>? finishPlayCallback = null)
    {
        // Comes before the new sound is registered, so what is stopped to make room is an earlier
        // sound and not this one.
        CheckActiveSounds(key);
        var sound = InstantiateSound(key, position, finishPlayCallback);
        // Passes on the null of a silenced unknown key; nothing is started or registered then.
        if (sound is not AudioSourceWrapper wrapper) return sound;
        wrapper.Play();
        activeSounds.Add(key, wrapper);
        return wrapper;
    }

    public virtual void Play(IAudioSourceWrapper? wrapper)
    {
        if (AsLive(wrapper) is not { } own) return;
        // No key is known here, so just the global limit is applied.
        activeSounds.EnforceLimit(maxSoundsCount);
        own.Play();
    }

    public virtual bool Stop(IAudioSourceWrapper? wrapper) => activeSounds.Stop(AsLive(wrapper));

    public virtual void StopAll()
    {
        foreach (var wrapper in activeSounds) Stop(wrapper);
    }

    public virtual void PlaySoundWithFade(
        IAudioSourceWrapper? wrapper, float targetVolume, float duration, Action<IAudioSourceWrapper>? finishPlayCallback = null)
    {
        if (AsLive(wrapper) is not { } own) return;
        // Fade sets the volume to 0 before Play is called, so the sound starts silent. The
        // callback belongs to the fade and receives the wrapper.
        Fade(own, 0, targetVolume, duration, () => finishPlayCallback?.Invoke(own)).WithId(own);
        own.Play();
    }

    /// <param name="finishPlayCallback">Called when the target volume is reached, not at the end of the sound.</param>
    public IAudioSourceWrapper? PlaySoundWithFade(
        string key, float targetVolume, float duration, Action<IAudioSourceWrapper>? finishPlayCallback = null)
    {
        CheckActiveSounds(key);
        // No finish callback is handed to the wrapper, since this one is meant for the end of the
        // fade.
        var sound = InstantiateSound(key, Transform.Position);
        // For a null sound this returns at once and the callback is not called.
        PlaySoundWithFade(sound, targetVolume, duration, finishPlayCallback);
        if (sound is AudioSourceWrapper wrapper) activeSounds.Add(key, wrapper);
        return sound;
    }

    /// <param name="callbackSoundFinishFadeOut">Called after the duration, also if the sound has ended by itself meanwhile.</param>
    public virtual void StopSoundWithFade(IAudioSourceWrapper? wrapper, float duration, Action? callbackSoundFinishFadeOut = null)
    {
        // For a wrapper that is null or already destroyed, the callback is not called either.
        if (AsLive(wrapper) is not { } own) return;
        // Starts from the current volume, so a sound that is still fading in doesn't jump to
        // another level first.
        Fade(own, own.Volume, 0, duration, () =>
        {
            activeSounds.Stop(own);
            callbackSoundFinishFadeOut?.Invoke();
        });
    }

    public virtual void Pause(IAudioSourceWrapper? wrapper, string? reason = null) => AsLive(wrapper)?.Pause(reason);

    public virtual void PauseAll(string? reason = null)
    {
        foreach (var wrapper in activeSounds) Pause(wrapper, reason);
    }

    public virtual void Unpause(IAudioSourceWrapper? wrapper, string? reason = null) => AsLive(wrapper)?.Unpause(reason);

    public virtual void UnpauseAll(string? reason = null)
    {
        foreach (var wrapper in activeSounds) Unpause(wrapper, reason);
    }

    public virtual void Mute(IAudioSourceWrapper? wrapper, string? reason = null) => AsLive(wrapper)?.Mute(reason);

    public virtual void MuteAll(string? reason = null)
    {
        foreach (var wrapper in activeSounds) Mute(wrapper, reason);
    }

    public virtual void Unmute(IAudioSourceWrapper? wrapper, string? reason = null) => AsLive(wrapper)?.Unmute(reason);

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

    public virtual void ToggleSoundAvailability(bool isEnabled) => IsSoundEnabled = isEnabled;

    public virtual void SetBlocked(bool isBlocked, string? reason)
    {
        // The switch fields are left alone. Registered sounds are muted or unmuted under the given
        // reason, while later ones take their state from the getters.
        this.isBlocked = isBlocked;
        if (isBlocked) MuteAll(reason);
        else UnmuteAll(reason);
    }

    /// <summary>Applies the global limit and the key's before a play. At a limit the newest sound is stopped.</summary>
    public void CheckActiveSounds(string key)
    {
        activeSounds.EnforceLimit(maxSoundsCount);
        // TryGetValue leaves limit at 0 for a key without an entry. Passing null instead keeps "no
        // limit set" apart from a limit of 0.
        activeSounds.EnforceLimit(key, soundsLimiter.TryGetValue(key, out int limit) ? limit : null);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // The switches are read here and again in InitializeService, so a statistics service that
        // is missing now can still be picked up then.
        ReadSwitches();
    }

    protected override void OnFrame() => activeSounds.Update(Time.Delta);

    protected virtual void PreloadSoundConfigs()
    {
        foreach (var config in soundConfigs.Values) if (config is { ShouldUsePreload: true, addressableClip: not null }) Preload(config);
    }

    /// <summary>
    /// Nothing awaits this method, so an exception that left it could not be caught by the caller.
    /// It is logged here, and one failed clip doesn't keep the others from loading.
    /// </summary>
    static async void Preload(SoundConfig config)
    {
        try
        {
            await config.LoadAddressableAsync();
        }
        catch (Exception error)
        {
            Log.Error($"The sound \"{config.Name}\" can't be loaded ahead: {error.Message}", config);
        }
    }

    void ReadSwitches()
    {
        // Without a statistics service both switches count as on. Assigning the properties also
        // applies the values to registered sounds.
        IsSoundEnabled = StatisticsService?.IsSoundEnabled ?? true;
        IsMusicEnabled = StatisticsService?.IsMusicEnabled ?? true;
    }

    /// <summary>
    /// Goes through the getters, so isBlocked is taken into account. Any type other than Music
    /// follows the sound switch.
    /// </summary>
    bool IsEnabled(SoundType type) => type == SoundType.Music ? IsMusicEnabled : IsSoundEnabled;

    void ApplySwitch(SoundType type)
    {
        // The null check comes first because a registered wrapper may already be destroyed, and
        // its type must not be read then.
        foreach (var wrapper in activeSounds)
            if (wrapper != null && wrapper.TypeOfSound == type) SetMuted(wrapper, !IsEnabled(type));
    }

    /// <summary>Fades in unscaled time, so it goes on while the game is paused.</summary>
    static Tween Fade(AudioSourceWrapper wrapper, float from, float to, float duration, Action onComplete)
    {
        // Set at once, or the first frame could be heard at full volume.
        wrapper.Volume = from;
        return Tween.Value(from, to, duration, SetVolume).Unscaled().OnComplete(onComplete);

        void SetVolume(float volume)
        {
            // The tween can outlast its wrapper, for example if the sound ends during the fade, so
            // each step checks that it still exists.
            if (wrapper != null) wrapper.Volume = volume;
        }
    }

    /// <summary>The wrapper, if it is of this module and hasn't been destroyed; else null.</summary>
    static AudioSourceWrapper? AsLive(IAudioSourceWrapper? wrapper) => wrapper is AudioSourceWrapper own && own != null ? own : null;
}
