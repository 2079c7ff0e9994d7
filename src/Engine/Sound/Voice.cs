namespace Engine.Sound;

/// <summary>
/// A playing or playable instance of a clip. Its clock advances in real time with the frames, even without a device or a free
/// track, and regardless of the time scale.
/// </summary>
[Authored]
public sealed class Voice
{
    SoundClip? playing;
    Task<Samples>? samples;
    float position;

    /// <summary>The clock starts with the sound. Time that passed before would cut off its beginning.</summary>
    bool hasStarted;

    public SoundClip? Clip { get; set; }

    public float Volume { get; set; } = 1;

    /// <summary>The playback rate: 2 is an octave higher and half as long.</summary>
    public float Pitch { get; set; } = 1;

    /// <summary>The stereo pan, from -1 (left) to 1 (right).</summary>
    public float Pan { get; set; }

    public bool Loop { get; set; }

    /// <summary>Whether the voice is silenced; playback continues.</summary>
    public bool Muted { get; set; }

    /// <summary>The priority for voice stealing: higher numbers are dropped first.</summary>
    public int Priority { get; set; } = 128;

    public MixerGroup? Group { get; set; }

    /// <summary>Whether the voice has been started and is neither paused nor finished.</summary>
    public bool IsPlaying { get; private set; }

    public bool IsPaused => playing != null && !IsPlaying;

    /// <summary>The playback position in seconds: kept while paused, 0 after the end or a stop.</summary>
    public float Position => position;

    internal bool IsListed { get; set; }

    /// <summary>The mixer track that plays it; null when the voice has finished or its track was stolen.</summary>
    internal Track? Track { get; set; }

    /// <summary>The spatialization of the sound.</summary>
    internal Spatializer Spatialization { get; set; } = Spatializer.Plain;

    float Speed => Math.Clamp(Pitch * Spatialization.Pitch, .01f, 8);

    /// <summary>Starts from the beginning. Nothing happens without a clip, or too soon after the clip's last start anywhere.</summary>
    public void Play()
    {
        if (Clip is { } next && !next.TryStart()) return;
        Stop();
        if (Clip == null) return;
        var playback = Playback.Current;
        playing = Clip.Pick(playback.Random);
        IsPlaying = true;
        playback.Add(this);
    }

    public void Pause() => IsPlaying = false;

    /// <summary>Resumes after a pause.</summary>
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
        Reset();
    }

    /// <summary>Resets the playback state after cloning, as the original may be playing.</summary>
    internal void ResetAfterCopy()
    {
        Reset();
        IsListed = false;
    }

    void Reset()
    {
        playing = null;
        samples = null;
        Track = null;
        position = 0;
        hasStarted = false;
        IsPlaying = false;
    }

    /// <summary>Advances the clock; false when the sound has finished.</summary>
    internal bool Advance(float seconds)
    {
        if (playing == null) return false;
        if (!IsPlaying || !hasStarted) return true;
        position += seconds * Speed;
        if (position < playing.Seconds) return true;
        if (Loop && playing.Seconds > 0)
        {
            position %= playing.Seconds;
            return true;
        }
        if (Track?.Owner == this) Track.RunOut();
        Reset();
        return false;
    }

    /// <summary>Sends this voice's current parameters to the mixer.</summary>
    internal void Send(Mixer mixer)
    {
        if (playing == null) return;
        if (mixer.HasOutput && playing.OpenStream == null) samples ??= playing.Load();
        if (samples is { IsCompleted: false }) return;
        hasStarted = true;
        if (!mixer.HasOutput) return;
        var (left, right) = Levels();
        if (Track == null)
        {
            if (!IsPlaying) return;
            Track = mixer.AcquireTrack(this);
            if (Track == null) return;
            var stream = playing.OpenStream?.Invoke(mixer);
            Track.Start(stream?.Ring ?? samples!.Result, stream, position, left, right, Speed, Loop);
        }
        else if (Track.Owner == this) Track.Set(left, right, Speed, Loop, !IsPlaying);
    }

    (float Left, float Right) Levels()
    {
        if (Muted) return (0, 0);
        float level = Math.Max(Volume, 0) * Spatialization.Level * (Group?.Volume ?? 1);
        float pan = Math.Clamp(Pan + Spatialization.Pan, -1, 1);
        // Balance panning: the louder side keeps its gain, so that a centred sound is unchanged.
        return (level * MathF.Min(1, 1 - pan), level * MathF.Min(1, 1 + pan));
    }
}
