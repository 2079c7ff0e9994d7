namespace Engine.Animation;

/// <summary>
/// The clip mixer: samples clips into one pose, with cross-fades during which both clips advance, and raises their events.
/// </summary>
public sealed class ClipPlayer
{
    readonly List<Playback> playbacks = [];
    readonly Stack<Playback> pool = new();

    public Pose Pose { get; } = new();

    /// <summary>Raised for each event of the newest clip as its time passes.</summary>
    public event Action<ClipEvent>? EventFired;

    public Clip? Current => playbacks.Count > 0 ? playbacks[^1].Clip : null;

    /// <summary>The playback time of the current clip, in seconds of clip time.</summary>
    public float Time => playbacks.Count > 0 ? playbacks[^1].Time : 0;

    /// <summary>Whether a non-looping clip has reached its end, or nothing is playing.</summary>
    public bool IsFinished => playbacks.Count == 0 || !playbacks[^1].Clip.Loops && playbacks[^1].Time >= playbacks[^1].Clip.Length;

    /// <summary>Whether the pose stays constant until another clip is played.</summary>
    public bool IsAtRest => playbacks.Count == 0 || playbacks.Count == 1 && IsFinished && playbacks[0].WasShownAtEnd;

    /// <summary>Starts a clip with a cross-fade in seconds, at a speed factor, from a time in seconds.</summary>
    public void Play(Clip clip, float fade = .14f, float rate = 1, float from = 0)
    {
        var next = pool.TryPop(out var old) ? old : new Playback();
        // Locomotion clips keep their phase, so that the feet stay in step from walk to run.
        if (Current is { Speed: > 0 } last && clip.Speed > 0) from = Time / last.Length % 1 * clip.Length;
        next.Start(clip, playbacks.Count == 0 ? 0 : fade, rate, from);
        playbacks.Add(next);
    }

    public void Stop()
    {
        for (int i = playbacks.Count - 1; i >= 0; i--) Release(i);
        Pose.Clear();
    }

    /// <summary>The speed factor of the current clip.</summary>
    public float Rate
    {
        set
        {
            if (playbacks.Count > 0) playbacks[^1].Rate = value;
        }
    }

    /// <summary>Matches a locomotion clip's rate to the actor's real speed and scale, so that the feet don't slide.</summary>
    public void MatchGroundSpeed(float speed, float scale = 1)
    {
        if (Current is { Speed: > 0 } clip) playbacks[^1].Rate = speed / (clip.Speed * scale);
    }

    /// <summary>
    /// Advances the clips and blends the pose. Call <see cref="RaiseEvents"/> for the events after the pose has been applied.
    /// </summary>
    public void Update(float seconds)
    {
        if (playbacks.Count == 0) return;
        foreach (var playback in playbacks) playback.Advance(seconds);
        int settled = playbacks.Count - 1;
        while (settled > 0 && playbacks[settled].Weight < 1) settled--;
        for (int i = settled - 1; i >= 0; i--) Release(i);

        foreach (var playback in playbacks) playback.Clip.Sample(playback.Time, playback.Pose);
        Pose.CopyFrom(playbacks[0].Pose);
        for (int i = 1; i < playbacks.Count; i++)
            Pose.Blend(playbacks[i].Pose, playbacks[i].Weight, playbacks[i].RotationDeltas,
                playbacks[i].Clip.Speed != playbacks[i - 1].Clip.Speed);
    }

    /// <summary>Raises the events since the last call. It stops early if a listener starts another clip.</summary>
    public void RaiseEvents()
    {
        if (playbacks.Count == 0) return;
        var playback = playbacks[^1];
        var clip = playback.Clip;
        float from = playback.Reported;
        float to = playback.Time;
        playback.Reported = to;
        if (to <= from) return;
        for (int i = 0; i < clip.Events.Count; i++)
        {
            var e = clip.Events[i];
            bool isNow = clip.Loops
                ? MathF.Floor((to - e.Time) / clip.Length) > MathF.Floor((from - e.Time) / clip.Length) && to >= e.Time
                : e.Time > from && e.Time <= to;
            if (!isNow) continue;
            EventFired?.Invoke(e);
            if (playbacks.Count == 0 || playbacks[^1] != playback || playback.Clip != clip) return;
        }
    }

    void Release(int i)
    {
        pool.Push(playbacks[i]);
        playbacks.RemoveAt(i);
    }

    sealed class Playback
    {
        const float BeforeStart = 1e-4f;

        float fade, age;

        public Clip Clip { get; private set; } = null!;

        public Pose Pose { get; } = new();

        /// <summary>The previous rotation deltas of the blend towards this clip, which keep its direction stable.</summary>
        public Pose RotationDeltas { get; } = new();

        public float Time { get; private set; }

        public float Rate { get; set; }

        /// <summary>The time up to which events have been raised.</summary>
        public float Reported { get; set; }

        public bool WasShownAtEnd { get; private set; }

        public float Weight => fade <= 0 ? 1 : Smooth(Math.Clamp(age / fade, 0, 1));

        public void Start(Clip clip, float fade, float rate, float from)
        {
            Clip = clip;
            this.fade = fade;
            Rate = rate;
            Time = from;
            age = 0;
            WasShownAtEnd = false;
            Reported = from - BeforeStart;
            Pose.Clear();
            RotationDeltas.Zero();
        }

        public void Advance(float seconds)
        {
            WasShownAtEnd = Time >= Clip.Length;
            Time += seconds * Rate;
            age += seconds;
        }

        static float Smooth(float t) => t * t * (3 - 2 * t);
    }
}
