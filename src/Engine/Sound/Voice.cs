namespace Engine.Sound;

/// <summary>
/// One sound being played, or ready to be. Its clock runs with the frames, whether or not there is a device, a free
/// track or anybody to hear it; pausing the game's time does not hold it.
/// </summary>
[Authored]
public sealed class Voice
{
    SoundClip? playing;
    Task<Samples>? samples;
    float position;

    public SoundClip? Clip { get; set; }

    public float Volume { get; set; } = 1;

    /// <summary>Speed and pitch as one: 2 is an octave higher and half as long.</summary>
    public float Pitch { get; set; } = 1;

    /// <summary>From -1, left, to 1, right.</summary>
    public float Pan { get; set; }

    public bool Loop { get; set; }

    /// <summary>Silent, but it goes on.</summary>
    public bool Muted { get; set; }

    /// <summary>When there are too many sounds, larger numbers fall silent first.</summary>
    public int Priority { get; set; } = 128;

    public MixerGroup? Group { get; set; }

    /// <summary>Started, and neither paused nor over.</summary>
    public bool IsPlaying { get; private set; }

    public bool IsPaused => playing != null && !IsPlaying;

    /// <summary>Seconds into the sound: kept while paused, 0 again after the end or a stop.</summary>
    public float Position => position;

    internal bool IsListed { get; set; }

    /// <summary>Who plays it, until the voice is over or the track is taken away for a more important one.</summary>
    internal Track? Track { get; set; }

    /// <summary>What the place in the world does to the sound.</summary>
    internal Spatializer Hearing { get; set; } = Spatializer.Plain;

    float Speed => Math.Clamp(Pitch * Hearing.Pitch, .01f, 8);

    /// <summary>Starts from the beginning. Without a clip nothing happens.</summary>
    public void Play()
    {
        Stop();
        if (Clip == null) return;
        var playback = Playback.Current;
        playing = Clip.Pick(playback.Chance);
        IsPlaying = true;
        playback.Add(this);
    }

    public void Pause() => IsPlaying = false;

    /// <summary>Goes on after a pause.</summary>
    public void Resume()
    {
        if (playing == null) return;
        IsPlaying = true;
        Playback.Current.Add(this);
    }

    public void Stop()
    {
        if (playing == null) return;
        if (Track?.Owner == this) Track.End();
        Forget();
    }

    /// <summary>After it was copied from another one, which may be playing.</summary>
    internal void BeginAnew()
    {
        Forget();
        IsListed = false;
    }

    void Forget()
    {
        playing = null;
        samples = null;
        Track = null;
        position = 0;
        IsPlaying = false;
    }

    /// <summary>Moves the clock on. False when the sound is over.</summary>
    internal bool Advance(float seconds)
    {
        if (playing == null) return false;
        if (!IsPlaying || samples is { IsCompleted: false }) return true;
        position += seconds * Speed;
        if (position < playing.Seconds) return true;
        if (Loop && playing.Seconds > 0)
        {
            position %= playing.Seconds;
            return true;
        }
        if (Track?.Owner == this) Track.RunOut();
        Forget();
        return false;
    }

    /// <summary>Tells the mixer how this voice sounds now.</summary>
    internal void Send(Mixer mixer)
    {
        if (playing == null || !mixer.IsHeard) return;
        samples ??= playing.Load();
        if (!samples.IsCompleted) return;
        var (left, right) = Levels();
        if (Track == null)
        {
            if (!IsPlaying) return;
            Track = mixer.Take(this);
            Track?.Start(samples.Result, position, left, right, Speed, Loop);
        }
        else if (Track.Owner == this) Track.Set(left, right, Speed, Loop, !IsPlaying);
    }

    (float Left, float Right) Levels()
    {
        if (Muted) return (0, 0);
        float level = Math.Max(Volume, 0) * Hearing.Level * (Group?.Volume ?? 1);
        float pan = Math.Clamp(Pan + Hearing.Pan, -1, 1);
        // The louder side stays as it is, so that a sound in the middle plays as it was made.
        return (level * MathF.Min(1, 1 - pan), level * MathF.Min(1, 1 + pan));
    }
}
