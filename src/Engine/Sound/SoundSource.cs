namespace Engine.Sound;

public enum RolloffMode { Logarithmic, Linear, Custom }

/// <summary>Plays a clip at its object's place in the world, or, with no spatial blend, simply in both ears.</summary>
public sealed class SoundSource : Component
{
    const float SpeedOfSound = 343;

    [Authored] Voice voice = new();

    float lastDistance = -1;

    public SoundClip? Clip { get => voice.Clip; set => voice.Clip = value; }

    public float Volume { get => voice.Volume; set => voice.Volume = value; }

    /// <summary>Speed and pitch as one: 2 is an octave higher and half as long.</summary>
    public float Pitch { get => voice.Pitch; set => voice.Pitch = value; }

    /// <summary>From -1, left, to 1, right.</summary>
    public float Pan { get => voice.Pan; set => voice.Pan = value; }

    public bool Loop { get => voice.Loop; set => voice.Loop = value; }

    /// <summary>Silent, but it goes on.</summary>
    public bool Muted { get => voice.Muted; set => voice.Muted = value; }

    /// <summary>When there are too many sounds, larger numbers fall silent first.</summary>
    public int Priority { get => voice.Priority; set => voice.Priority = value; }

    public MixerGroup? Group { get => voice.Group; set => voice.Group = value; }

    /// <summary>0 is heard the same everywhere, 1 only from its place.</summary>
    [Authored] public float SpatialBlend { get; set; }

    /// <summary>How much movement changes the pitch.</summary>
    [Authored] public float DopplerLevel { get; set; } = 1;

    /// <summary>Degrees over which the sound spreads: 0 is a point, 360 comes from everywhere.</summary>
    [Authored] public float Spread { get; set; }

    [Authored] public RolloffMode Rolloff { get; set; }

    /// <summary>Loudness from the minimum distance (0) to the maximum (1), for the custom mode.</summary>
    [Authored] public Curve? CustomRolloff { get; set; }

    /// <summary>Up to here it is heard at full volume.</summary>
    [Authored] public float MinDistance { get; set; } = 1;

    /// <summary>From here on it gets no softer.</summary>
    [Authored] public float MaxDistance { get; set; } = 500;

    public bool IsPlaying => voice.IsPlaying;

    public bool IsPaused => voice.IsPaused;

    /// <summary>Seconds into the sound: kept while paused, 0 again after the end or a stop.</summary>
    public float Position => voice.Position;

    public void Play()
    {
        if (!IsActive) return;
        Place();
        voice.Play();
    }

    public void Pause() => voice.Pause();

    public void Resume() => voice.Resume();

    public void Stop() => voice.Stop();

    protected internal override void OnCreated() => voice.BeginAnew();

    protected internal override void OnLateFrame()
    {
        if (voice.IsPlaying) Place();
    }

    protected internal override void OnDisabled() => voice.Stop();

    void Place()
    {
        if (SpatialBlend <= 0 || SoundListener.Current is not { } listener)
        {
            voice.Hearing = Spatializer.Plain;
            return;
        }
        var way = Transform.Position - listener.Transform.Position;
        float distance = way.Length();
        float side = distance > 0 ? Vector3.Dot(way, listener.Transform.Right) / distance : 0;
        float point = Math.Clamp(1 - Spread / 180, -1, 1);
        voice.Hearing = new Spatializer(float.Lerp(1, LevelAt(distance), SpatialBlend), side * point * SpatialBlend, PitchAt(distance));
        lastDistance = distance;
    }

    float LevelAt(float distance)
    {
        float near = MathF.Max(MinDistance, .001f), far = MathF.Max(MaxDistance, near);
        distance = Math.Clamp(distance, near, far);
        if (Rolloff == RolloffMode.Logarithmic) return near / distance;
        float share = far > near ? (distance - near) / (far - near) : 0;
        return Rolloff == RolloffMode.Custom && CustomRolloff != null ? CustomRolloff.Evaluate(share) : 1 - share;
    }

    float PitchAt(float distance)
    {
        if (!voice.IsPlaying || lastDistance < 0 || Time.UnscaledDelta <= 0) return 1;
        float leaving = (distance - lastDistance) / Time.UnscaledDelta * DopplerLevel * SpatialBlend;
        return SpeedOfSound / (SpeedOfSound + Math.Clamp(leaving, -SpeedOfSound / 2, SpeedOfSound));
    }
}
