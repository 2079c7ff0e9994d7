using Engine;

// The playback parameters. Each setter calls its hook, where a subclass hands the new value to whatever plays the sound.
public partial class SoundObject
{
    [Authored] bool mute;
    [Authored] bool loop;
    [Authored] float volume = 1;
    [Authored] float masterVolume = 1;
    [Authored] float pitch = 1;
    [Authored] float pan;
    [Authored] float spread;
    [Authored] float spatialBlend;
    [Authored] float minDistance = 1;
    [Authored] float maxDistance = 500;
    [Authored] bool overrideZAxis;
    [Authored] float zAxisPosition;
    [Authored] int priority = 128;

    public bool Mute
    {
        get => mute;
        set { if (Change(ref mute, value)) ApplyMuteChange(); }
    }

    public bool Loop
    {
        get => loop;
        set { if (Change(ref loop, value)) ApplyLoopChange(); }
    }

    /// <summary>The variant's own volume; see <see cref="TotalVolume"/>.</summary>
    public float Volume
    {
        get => volume;
        set { if (Change(ref volume, value)) ApplyVolumeChange(); }
    }

    /// <summary>The product of the manager's, the category's and the item's volumes.</summary>
    public float MasterVolume
    {
        get => masterVolume;
        set { if (Change(ref masterVolume, value)) ApplyVolumeChange(); }
    }

    /// <summary>A factor: 2 is an octave higher.</summary>
    public float Pitch
    {
        get => pitch;
        set { if (Change(ref pitch, value)) ApplyPitchChange(); }
    }

    /// <summary>From -1, left, to 1, right.</summary>
    public float Pan
    {
        get => pan;
        set { if (Change(ref pan, value)) ApplyPanChange(); }
    }

    /// <summary>In degrees.</summary>
    public float Spread
    {
        get => spread;
        set { if (Change(ref spread, value)) ApplySpreadChange(); }
    }

    /// <summary>0 is heard the same everywhere, 1 only from its place.</summary>
    public float SpatialBlend
    {
        get => spatialBlend;
        set { if (Change(ref spatialBlend, value)) ApplySpatialBlendChange(); }
    }

    public float MinDistance
    {
        get => minDistance;
        set { if (Change(ref minDistance, value)) ApplyMinDistanceChange(); }
    }

    public float MaxDistance
    {
        get => maxDistance;
        set { if (Change(ref maxDistance, value)) ApplyMaxDistanceChange(); }
    }

    /// <summary>Native playback takes <see cref="ZAxisPosition"/> in place of the object's own z.</summary>
    public bool OverrideZAxis
    {
        get => overrideZAxis;
        set { if (Change(ref overrideZAxis, value)) ApplyOverrideZAxisChange(); }
    }

    public float ZAxisPosition
    {
        get => zAxisPosition;
        set { if (Change(ref zAxisPosition, value)) ApplyZAxisPositionChange(); }
    }

    /// <summary>When there are too many sounds, larger numbers fall silent first. It takes effect at the next start.</summary>
    public int Priority { get => priority; set => priority = value; }

    /// <summary>What is heard: both volumes and the fade.</summary>
    public float TotalVolume => volume * masterVolume * fader.Fade;

    /// <summary>A parameter has changed in this frame.</summary>
    protected bool IsDirty { get; set; }

    /// <summary>Copies another object's parameters, all but <see cref="Loop"/>.</summary>
    public virtual void ApplySettings(SoundObject source)
    {
        Mute = source.Mute;
        priority = source.priority;
        Volume = source.Volume;
        masterVolume = source.masterVolume;
        Pitch = source.Pitch;
        Pan = source.Pan;
        SpatialBlend = source.SpatialBlend;
        Spread = source.Spread;
        MinDistance = source.MinDistance;
        MaxDistance = source.MaxDistance;
        OverrideZAxis = source.OverrideZAxis;
        ZAxisPosition = source.ZAxisPosition;
    }

    protected virtual void ApplyMuteChange() { }
    protected virtual void ApplyLoopChange() { }
    protected virtual void ApplyPriorityChange() { }
    protected virtual void ApplyVolumeChange() { }
    protected virtual void ApplyPitchChange() { }
    protected virtual void ApplyPanChange() { }
    protected virtual void ApplySpatialBlendChange() { }
    protected virtual void ApplySpreadChange() { }
    protected virtual void ApplyMinDistanceChange() { }
    protected virtual void ApplyMaxDistanceChange() { }
    protected virtual void ApplyOverrideZAxisChange() { }
    protected virtual void ApplyZAxisPositionChange() { }

    /// <returns>False if the parameter had that value already.</returns>
    bool Change<T>(ref T parameter, T value) where T : IEquatable<T>
    {
        if (parameter.Equals(value)) return false;
        parameter = value;
        IsDirty = true;
        return true;
    }
}
