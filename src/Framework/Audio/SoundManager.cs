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
/// The one sound service. Each play makes a wrapper from the template; when it has ended or was stopped, the next frame
/// calls back and destroys it.
/// </summary>
[InitQueueService(21, typeof(ISoundManager))]
public partial class SoundManager : SingletonBehaviour<SoundManager>, ISoundManager, IInitializableService
{
    /// <summary>An unknown sound, or one without a clip, is simply not heard instead of being an error.</summary>
    [Authored] public bool silenceNoSoundExceptions;
    [Authored] public SerializableDictionary<string, SoundConfig> soundConfigs = [];
    [Authored] public AudioSourceWrapper audioSourceWrapperTemplate = null!;
    [Authored] public int maxSoundsCount = 10;
    [Authored] public SerializableDictionary<string, int> soundsLimiter = [];

    protected bool isBlocked;

    // Newest last, everywhere.
    readonly List<AudioSourceWrapper> activeSounds = [], soundsToRemove = [];
    readonly Dictionary<string, List<AudioSourceWrapper>> activeSoundsByKey = [];

    IStatisticsManager? statisticsService;
    bool isSoundEnabled = true, isMusicEnabled = true;

    public virtual bool IsSoundEnabled
    {
        get => isSoundEnabled && !isBlocked;
        set
        {
            isSoundEnabled = value;
            FollowSwitch(SoundType.Common);
        }
    }

    public virtual bool IsMusicEnabled
    {
        get => isMusicEnabled && !isBlocked;
        set
        {
            isMusicEnabled = value;
            FollowSwitch(SoundType.Music);
        }
    }

    public virtual bool IsMutedGlobally
    {
        set
        {
            if (value)
            {
                SetMutedAll(true);
                return;
            }
            IsSoundEnabled = isSoundEnabled;
            IsMusicEnabled = isMusicEnabled;
        }
    }

    protected virtual IStatisticsManager? StatisticsService => statisticsService ??= Services.GetService<IStatisticsManager>();

    public virtual void InitializeService(
        IServiceContainer container, Action? onCompleteCallback, Action<IInitializableService, InitializationStatus>? onErrorCallback)
    {
        ReadSwitches();
        onCompleteCallback?.Invoke();
        PreloadSoundConfigs();
    }

    public virtual void AddSound(string key, ISoundConfig? config, bool replaceIfExists = false, int limiter = -1)
    {
        if (config is not SoundConfig soundConfig) return;
        if (replaceIfExists || !ContainsSound(key)) soundConfigs[key] = soundConfig;
        if (limiter > 0) soundsLimiter[key] = limiter;
    }

    public virtual void AddSound(string key, SoundClip? clip, bool replaceIfExists = false, int limiter = -1) =>
        AddSound(key, new SoundConfig { Name = key, Clip = clip }, replaceIfExists, limiter);

    public virtual bool ContainsSound(string key) => soundConfigs.ContainsKey(key);

    public virtual IAudioSourceWrapper? InstantiateSound(
        string key, Vector3 position, Action<IAudioSourceWrapper>? finishPlayCallback = null)
    {
        if (!soundConfigs.TryGetValue(key, out var config))
            return silenceNoSoundExceptions ? null : throw new KeyNotFoundException($"Sound with key {key} not found");
        // A clip that is loaded on demand may still be on its way.
        if (config.Clip == null && !config.IsAddressableAsset && !silenceNoSoundExceptions)
            throw new NullReferenceException($"SoundConfig with key {key} has no sound");

        var wrapper = EngineObject.Instantiate(audioSourceWrapperTemplate, position, Quaternion.Identity, Transform);
        _ = wrapper.Initialize(config, finishPlayCallback);
        wrapper.IsMuted = !IsEnabled(wrapper.TypeOfSound);
        return wrapper;
    }

    public virtual IAudioSourceWrapper? Play(string key, Action<IAudioSourceWrapper>? finishPlayCallback = null) =>
        Play(key, Transform.Position, finishPlayCallback);

    public virtual IAudioSourceWrapper? AddSoundAndPlay(
        string key, SoundClip? soundClip, Action<IAudioSourceWrapper>? finishPlayCallback = null)
    {
        if (!ContainsSound(key)) AddSound(key, soundClip);
        return Play(key, finishPlayCallback);
    }

    public virtual IAudioSourceWrapper? Play(string key, Vector3 position, Action<IAudioSourceWrapper>? finishPlayCallback = null)
    {
        CheckActiveSounds(key);
        var made = InstantiateSound(key, position, finishPlayCallback);
        if (made is not AudioSourceWrapper wrapper) return made;
        wrapper.Play();
        AddToActiveSounds(key, wrapper);
        return wrapper;
    }

    public virtual void Play(IAudioSourceWrapper? wrapper)
    {
        if (wrapper is not AudioSourceWrapper own) return;
        CheckActiveSound();
        own.Play();
    }

    public virtual bool Stop(IAudioSourceWrapper? wrapper) => StopSound(wrapper as AudioSourceWrapper);

    public virtual void StopAll()
    {
        foreach (var wrapper in activeSounds) Stop(wrapper);
    }

    /// <summary>Makes room for one more sound: the newest ones go first.</summary>
    public void CheckActiveSounds(string key)
    {
        CheckActiveSound();
        if (!activeSoundsByKey.TryGetValue(key, out var sounds)) return;
        sounds.RemoveAll(wrapper => wrapper == null || !wrapper.IsValid || soundsToRemove.Contains(wrapper));
        if (!soundsLimiter.TryGetValue(key, out int limit) || sounds.Count + 1 <= limit) return;
        var last = sounds[^1];
        sounds.RemoveAt(sounds.Count - 1);
        StopSound(last);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        ReadSwitches();
    }

    protected override void OnFrame()
    {
        bool someAreGone = false;
        for (int i = 0; i < activeSounds.Count; i++)
        {
            var wrapper = activeSounds[i];
            if (wrapper == null)
            {
                someAreGone = true;
                continue;
            }
            wrapper.CustomUpdate(Time.Delta);
            if (wrapper.IsDone) soundsToRemove.Add(wrapper);
        }
        // Callbacks may stop and start sounds, so both lists can grow meanwhile.
        for (int i = 0; i < soundsToRemove.Count; i++) Remove(soundsToRemove[i]);
        if (someAreGone) activeSounds.RemoveAll(static wrapper => wrapper == null);
        soundsToRemove.Clear();
    }

    protected virtual void PreloadSoundConfigs()
    {
        foreach (var config in soundConfigs.Values) if (config is { ShouldUsePreload: true, addressableClip: not null }) Preload(config);
    }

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
        IsSoundEnabled = StatisticsService?.IsSoundEnabled ?? true;
        IsMusicEnabled = StatisticsService?.IsMusicEnabled ?? true;
    }

    bool IsEnabled(SoundType type) => type == SoundType.Music ? IsMusicEnabled : IsSoundEnabled;

    void FollowSwitch(SoundType type)
    {
        foreach (var wrapper in activeSounds)
            if (wrapper != null && wrapper.TypeOfSound == type) SetMuted(wrapper, !IsEnabled(type));
    }

    void AddToActiveSounds(string key, AudioSourceWrapper wrapper)
    {
        activeSounds.Add(wrapper);
        if (!activeSoundsByKey.TryGetValue(key, out var sounds)) activeSoundsByKey[key] = sounds = [];
        sounds.Add(wrapper);
    }

    /// <summary>What is about to go doesn't count, or it would cost a new sound its place.</summary>
    void CheckActiveSound()
    {
        AudioSourceWrapper? last = null;
        int count = 0;
        foreach (var wrapper in activeSounds)
        {
            if (wrapper == null || soundsToRemove.Contains(wrapper)) continue;
            last = wrapper;
            count++;
        }
        if (count + 1 > maxSoundsCount) StopSound(last);
    }

    bool StopSound(AudioSourceWrapper? wrapper)
    {
        if (wrapper is null || !activeSounds.Contains(wrapper)) return false;
        soundsToRemove.Add(wrapper);
        return true;
    }

    void Remove(AudioSourceWrapper wrapper)
    {
        if (wrapper == null || !activeSounds.Remove(wrapper)) return;
        try
        {
            wrapper.FinishPlayCallback?.Invoke(wrapper);
        }
        catch (Exception error)
        {
            Log.Exception(error, this);
        }
        Destroy(wrapper.SceneObject);
    }
}
