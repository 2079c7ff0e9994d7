using Engine;
using Engine.Sound;
using Modules.General.HelperClasses;

/// <summary>One variant of a <see cref="SoundItem"/>: a clip, its chance, and how each play varies it. Times are in seconds.</summary>
[Authored]
public sealed class SoundSubItem
{
    public SoundClip? clip;

    /// <summary>Without a <see cref="clip"/>: an OGG file below "StreamingAssets".</summary>
    public AssetLink? clipref;

    /// <summary>The weight of this variant in random picks.</summary>
    public float Probability = 1;

    public float Volume = 1;

    /// <summary>In semitones.</summary>
    public float PitchShift;

    /// <summary>From -1, left, to 1, right.</summary>
    public float Pan2D;

    public float Delay;

    /// <summary>Semitones up or down, at most.</summary>
    public float RandomPitch;

    /// <summary>Volume up or down, at most.</summary>
    public float RandomVolume;

    /// <summary>Added to the delay, at most.</summary>
    public float RandomDelay;

    public float FadeIn;

    /// <summary>For when the system stops the sound: at an instance limit, an overlap or a change of music.</summary>
    public float FadeOut;

    /// <summary>Stored with the variant; no sound object reads it.</summary>
    public bool RandomStartPosition;

    /// <summary>The file's decoded samples stay in memory only while it plays.</summary>
    public bool AndroidIsStreaming;

    /// <summary>The owner; null until it is initialized.</summary>
    [NonSerialized] public SoundItem? Item;

    /// <summary>The linked file's name, or else the clip's.</summary>
    public string Name => clipref is { Name: not "" } ? clipref.Name : clip?.Name ?? "";

    /// <summary>Follows from <see cref="clip"/> and <see cref="clipref"/>; setting it does nothing.</summary>
    public SoundClipType SubItemType
    {
        get => clip != null ? SoundClipType.Clip
            : clipref is { IsStreamingAsset: true } ? SoundClipType.StreamingClip : SoundClipType.Unknown;
        set { }
    }

    /// <summary>The clip, or else the link's asset. Setting it replaces both.</summary>
    [Newtonsoft.Json.JsonIgnore]
    public EngineObject? Clip
    {
        get => SubItemType == SoundClipType.Clip ? clip : clipref?.GetAsset();
        set
        {
            clip = value as SoundClip;
            clipref = new AssetLink(value);
        }
    }

    /// <summary>The share of this variant and all before it, up to 1.</summary>
    internal float SummedProbability { get; set; } = -1;

    public void Initialize(SoundItem item) => Item = item;

    /// <summary>The pitch factor for one play.</summary>
    public float GetPitch() =>
        SoundUtility.TransformPitch(PitchShift + (RandomPitch == 0 ? 0 : GameRandom.Range(-RandomPitch, RandomPitch)));

    /// <summary>The volume for one play.</summary>
    internal float DrawVolume() => RandomVolume == 0 ? Volume : Math.Clamp(Volume + GameRandom.Range(-RandomVolume, RandomVolume), 0, 1);

    /// <summary>The delay for one play.</summary>
    internal float DrawDelay() => Delay + (RandomDelay > 0 ? GameRandom.Range(0, RandomDelay) : 0);
}
