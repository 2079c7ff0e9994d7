namespace Engine.Sound;

public enum RolloffMode { Logarithmic, Linear, Custom }

/// <summary>An audio source: plays a clip at its object's position or, with a spatial blend of 0, as plain stereo.</summary>
public sealed class SoundSource : Component
{
    const float SpeedOfSound = 343;

    [Authored] Voice voice = new();

    float lastDistance = -1;

    public SoundClip? Clip { get => voice.Clip; set => voice.Clip = value; }

    public float Volume { get => voice.Volume; set => voice.Volume = value; }

    /// <summary>The playback rate: 2 is an octave higher and half as long.</summary>
    public float Pitch { get => voice.Pitch; set => voice.Pitch = value; }

    /// <summary>The stereo pan, from -1 (left) to 1 (right).</summary>
    public float Pan { get => voice.Pan; set => voice.Pan = value; }

    public bool Loop { get => voice.Loop; set => voice.Loop = value; }

    /// <summary>Whether the source is silenced; playback continues.</summary>
    public bool Muted { get => voice.Muted; set => voice.Muted = value; }

    /// <summary>The priority for voice stealing: higher numbers are dropped first.</summary>
    public int Priority { get => voice.Priority; set => voice.Priority = value; }

    public MixerGroup? Group { get => voice.Group; set => voice.Group = value; }

    /// <summary>The blend between 2D (0) and fully positional (1) sound.</summary>
    [Authored] public float SpatialBlend { get; set; }

    /// <summary>The strength of the Doppler effect.</summary>
    [Authored] public float DopplerLevel { get; set; } = 1;

    /// <summary>The angle in degrees that the sound spreads over: 0 is a point, 360 comes from everywhere.</summary>
    [Authored] public float Spread { get; set; }

    [Authored] public RolloffMode Rolloff { get; set; }

    /// <summary>The volume over distance, from the minimum (0) to the maximum (1), for the custom rolloff mode.</summary>
    [Authored] public Curve? CustomRolloff { get; set; }

    /// <summary>The distance up to which the sound has full volume.</summary>
    [Authored] public float MinDistance { get; set; } = 1;

    /// <summary>The distance beyond which attenuation stops.</summary>
    [Authored] public float MaxDistance { get; set; } = 500;

    public bool IsPlaying => voice.IsPlaying;

    public bool IsPaused => voice.IsPaused;

    /// <summary>The playback position in seconds: kept while paused, 0 after the end or a stop.</summary>
    public float Position => voice.Position;

    public void Play()
    {
        if (!IsActive) return;
        Spatialize();
        voice.Play();
    }

    public void Pause() => voice.Pause();

    public void Resume() => voice.Resume();

    public void Stop() => voice.Stop();

    protected internal override void OnCreated() => voice.ResetAfterCopy();

    protected internal override void OnLateFrame()
    {
        if (voice.IsPlaying) Spatialize();
    }

    protected internal override void OnDisabled() => voice.Stop();

    void Spatialize()
    {
        if (SpatialBlend <= 0 || SoundListener.Current is not { } listener)
        {
            voice.Spatialization = Spatializer.Plain;
            return;
        }
        var delta = Transform.Position - listener.Transform.Position;
        float distance = delta.Length();
        float side = distance > 0 ? Vector3.Dot(delta, listener.Transform.Right) / distance : 0;
        float point = Math.Clamp(1 - Spread / 180, -1, 1);
        voice.Spatialization =
            new Spatializer(float.Lerp(1, LevelAt(distance), SpatialBlend), side * point * SpatialBlend, PitchAt(distance));
        lastDistance = distance;
    }

    float LevelAt(float distance)
    {
        float near = MathF.Max(MinDistance, .001f), far = MathF.Max(MaxDistance, near);
        distance = Math.Clamp(distance, near, far);
        if (Rolloff == RolloffMode.Logarithmic) return near / distance;
        float fraction = far > near ? (distance - near) / (far - near) : 0;
        return Rolloff == RolloffMode.Custom && CustomRolloff != null ? CustomRolloff.Evaluate(fraction) : 1 - fraction;
    }

    float PitchAt(float distance)
    {
        if (!voice.IsPlaying || lastDistance < 0 || Time.UnscaledDelta <= 0) return 1;
        float leaving = (distance - lastDistance) / Time.UnscaledDelta * DopplerLevel * SpatialBlend;
        return SpeedOfSound / (SpeedOfSound + Math.Clamp(leaving, -SpeedOfSound / 2, SpeedOfSound));
    }
}
