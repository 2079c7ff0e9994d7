using Engine;
using Engine.Sound;
using Modules.General;
using Modules.General.Abstraction;

namespace Modules.Sound;

/// <summary>One playing sound: a source, and the reasons why it is muted or paused.</summary>
public sealed class AudioSourceWrapper : Component, IAudioSourceWrapper
{
    [Authored] public SoundSource source = null!;

    readonly List<string> mutedReasons = [];
    readonly List<string> pausedReasons = [];

    Action<IAudioSourceWrapper>? finishPlayCallback;
    ISoundManager? soundManager;
    bool didStart;
    bool isPlaying;
    bool awaitsClip;
    bool hasFailed;

    public bool IsValid => source != null;

    /// <summary>
    /// Whether the playback position was seen above 0 and is back at 0. A clip shorter than a frame can start and end unseen, so a source
    /// that has stopped by itself counts too, as does a failed load.
    /// </summary>
    public bool IsDone => hasFailed
        || !source.Loop && (didStart && Time <= 0 || isPlaying && source is { Clip: not null, IsPlaying: false, IsPaused: false });

    public Action<IAudioSourceWrapper>? FinishPlayCallback => finishPlayCallback;

    public SoundSource Source => source;

    public float Time => source.Position;

    public bool IsMuted { get => source.Muted; set => source.Muted = value; }

    public float Volume { get => source.Volume; set => source.Volume = value; }

    public bool Loop { get => source.Loop; set => source.Loop = value; }

    public SoundType TypeOfSound { get; set; }

    ISoundManager Manager
    {
        get
        {
            if (soundManager.IsNullOrDestroyed()) soundManager = Services.SoundManager ?? SoundManager.Instance;
            return soundManager;
        }
    }

    /// <summary>Applies the settings at once. If the clip must be loaded first, a requested play starts when it arrives.</summary>
    public async Task Initialize(SoundConfig config, Action<IAudioSourceWrapper>? finishCallback = null)
    {
        Apply(config);
        finishPlayCallback = finishCallback;
        try
        {
            if (!config.IsAddressableAsset) source.Clip = config.Clip;
            else if (!config.IsAsyncVersion) source.Clip = config.LoadAddressable();
            else
            {
                var clip = await config.LoadAddressableAsync();
                if (source == null) return;
                source.Clip = clip;
                if (!awaitsClip) return;
                source.Play();
                if (!isPlaying) source.Pause();
            }
        }
        catch (Exception error)
        {
            // It counts as done, or it would occupy a slot of the manager forever.
            Log.Error($"The clip of the sound \"{config.Name}\" can't be loaded: {error.Message}", this);
            hasFailed = true;
        }
    }

    public void Play()
    {
        awaitsClip = source.Clip == null;
        source.Play();
        isPlaying = true;
    }

    public void Pause(string? reason = null)
    {
        if (!string.IsNullOrEmpty(reason)) pausedReasons.Add(reason);
        source.Pause();
        isPlaying = false;
    }

    public void Unpause(string? reason = null)
    {
        if (!string.IsNullOrEmpty(reason)) pausedReasons.RemoveAll(other => other == reason);
        if (pausedReasons.Count > 0) return;
        source.Resume();
        isPlaying = true;
    }

    public void Mute(string? reason = null)
    {
        if (!string.IsNullOrEmpty(reason)) mutedReasons.Add(reason);
        source.Muted = true;
    }

    /// <summary>Removes a mute reason. When none is left, the player's switch decides whether the sound is heard.</summary>
    public void Unmute(string? reason = null)
    {
        if (!string.IsNullOrEmpty(reason)) mutedReasons.RemoveAll(other => other == reason);
        if (mutedReasons.Count > 0) return;
        source.Muted = !(TypeOfSound == SoundType.Common ? Manager.IsSoundEnabled : Manager.IsMusicEnabled);
    }

    public override string ToString() =>
        $"[AudioSourceWrapper] clip = {source.Clip?.Name ?? "null"}; isPlaying = {source.IsPlaying}; loop = {source.Loop}";

    internal void CustomUpdate(float deltaTime) => didStart |= Time > 0;

    void Apply(SoundConfig config)
    {
        TypeOfSound = config.TypeOfSound;
        source.Group = config.OutputGroup;
        source.Loop = config.Loop;
        source.Priority = config.Priority;
        source.Volume = config.Volume;
        source.Pitch = config.Pitch;
        source.Pan = config.StereoPan;
        source.SpatialBlend = config.SpatialBlend;
        source.DopplerLevel = config.DopplerLevel;
        source.Spread = config.Spread;
        source.Rolloff = config.RolloffMode;
        source.MinDistance = config.MinDistance;
        source.MaxDistance = config.MaxDistance;
    }
}
