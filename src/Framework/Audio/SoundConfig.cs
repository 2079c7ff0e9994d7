/*
 * Holds the playback settings of one sound and resolves its clip from two places: one assigned
 * directly, and one loaded through an addressable reference and then kept. Reading the clip never
 * starts a load, so for an addressable sound one of the two load methods must finish first. Both
 * fill the same field, so whichever completes first serves later calls of either.
 */
using Engine;
using Engine.Sound;
using Modules.General.Abstraction;

namespace Modules.Sound;

/// <summary>One sound: its clip, or where to load it from, and how it is played.</summary>
public class SoundConfig : SettingsAsset, ISoundConfig
{
    public AssetReference<SoundClip>? addressableClip;
    public SoundClip? clip;

    /// <summary>
    /// These settings are stored and returned unchanged, with no range check: a volume set to 3
    /// reads back as 3.
    /// </summary>
    [Authored] SoundType soundType;
    [Authored] MixerGroup? outputGroup;
    [Authored] bool loop;
    [Authored] int priority = 128;
    [Authored] float volume = 1;
    [Authored] float pitch = 1;
    [Authored] float stereoPan;
    [Authored] float spatialBlend;
    [Authored] float dopplerLevel = 1;
    [Authored] int spread;
    [Authored] RolloffMode rolloffMode;
    [Authored] float minDistance = 1;
    [Authored] float maxDistance = 500;
    [Authored] bool isAddressableAsset;

    /// <summary>
    /// Neither load method consults this flag; the caller picks the blocking or the awaited one.
    /// </summary>
    public bool isAsyncVersion = true;
    public bool shouldUsePreload;

    /// <summary>
    /// Filled by both load methods and not cleared here, so replacing the reference after a load
    /// has no effect on later loads.
    /// </summary>
    SoundClip? audioClip;

    /// <summary>The clip set directly, or else the one that was loaded.</summary>
    public SoundClip? Clip { get => clip ?? audioClip; set => clip = value; }
    public MixerGroup? OutputGroup { get => outputGroup; set => outputGroup = value; }
    public bool Loop { get => loop; set => loop = value; }
    public int Priority { get => priority; set => priority = value; }
    public float Volume { get => volume; set => volume = value; }
    public float Pitch { get => pitch; set => pitch = value; }
    public float StereoPan { get => stereoPan; set => stereoPan = value; }
    public float SpatialBlend { get => spatialBlend; set => spatialBlend = value; }
    public float DopplerLevel { get => dopplerLevel; set => dopplerLevel = value; }
    public int Spread { get => spread; set => spread = value; }
    public RolloffMode RolloffMode { get => rolloffMode; set => rolloffMode = value; }
    public float MinDistance { get => minDistance; set => minDistance = value; }
    public float MaxDistance { get => maxDistance; set => maxDistance = value; }

    public SoundType TypeOfSound { get => soundType; set => soundType = value; }

    /// <summary>Whether the clip is loaded on demand from <see cref="addressableClip"/>.</summary>
    public bool IsAddressableAsset => isAddressableAsset;
    public bool IsAsyncVersion => isAsyncVersion;
    public bool ShouldUsePreload => shouldUsePreload;

    /// <summary>
    /// Passing null uncovers the loaded clip again, if there is one.
    /// </summary>
    public void Initialize(SoundClip? currentClip) => clip = currentClip;

    /// <summary>
    /// A missing reference surfaces through the returned task, and only while no loaded clip is
    /// kept.
    /// </summary>
    public async Task<SoundClip> LoadAddressableAsync() =>
        audioClip ??= await (addressableClip ?? throw MissingReference()).LoadAsync();

    /// <summary>
    /// Blocks until the clip is there, and throws directly if the reference is missing.
    /// </summary>
    public SoundClip LoadAddressable() => audioClip ??= (addressableClip ?? throw MissingReference()).Load();

    /// <summary>
    /// Returns the exception instead of throwing it, so that both callers can throw it inside their
    /// null check.
    /// </summary>
    InvalidOperationException MissingReference() => new($"The sound \"{Name}\" has no addressable clip.");
}
