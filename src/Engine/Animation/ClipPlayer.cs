namespace Engine.Animation;

/// <summary>Plays clips into one pose: cross-fades in which both movements go on, and events.</summary>
public sealed class ClipPlayer
{
    readonly List<Voice> voices = [];
    readonly Stack<Voice> spare = new();

    public Pose Pose { get; } = new();

    /// <summary>Each event as its moment passes; only of the newest clip.</summary>
    public event Action<ClipEvent>? EventFired;

    public Clip? Current => voices.Count > 0 ? voices[^1].Clip : null;

    /// <summary>Seconds since the current clip began, in its own tempo.</summary>
    public float Time => voices.Count > 0 ? voices[^1].Time : 0;

    /// <summary>A clip that does not loop has shown its last key.</summary>
    public bool IsFinished => voices.Count == 0 || !voices[^1].Clip.Loops && voices[^1].Time >= voices[^1].Clip.Length;

    /// <summary>Nothing will change any more until another clip is played.</summary>
    public bool IsAtRest => voices.Count == 0 || voices.Count == 1 && IsFinished && voices[0].WasShownAtEnd;

    /// <summary>Starts a clip; rate changes its tempo, from says where in it to begin.</summary>
    public void Play(Clip clip, float fade = .14f, float rate = 1, float from = 0)
    {
        var next = spare.TryPop(out var old) ? old : new Voice();
        // From walk to run the feet keep their step.
        if (Current is { Speed: > 0 } last && clip.Speed > 0) from = Time / last.Length % 1 * clip.Length;
        next.Start(clip, voices.Count == 0 ? 0 : fade, rate, from);
        voices.Add(next);
    }

    public void Stop()
    {
        for (int i = voices.Count - 1; i >= 0; i--) Release(i);
        Pose.Clear();
    }

    /// <summary>Tempo of the current clip.</summary>
    public float Rate
    {
        set
        {
            if (voices.Count > 0) voices[^1].Rate = value;
        }
    }

    /// <summary>While walking: fits the steps to the real speed and to the size the actor is drawn in, so that no foot slides.</summary>
    public void Travel(float speed, float scale = 1)
    {
        if (Current is { Speed: > 0 } clip) voices[^1].Rate = speed / (clip.Speed * scale);
    }

    /// <summary>Moves on and mixes the pose. Events come with <see cref="Report"/>, when the pose has been used.</summary>
    public void Update(float seconds)
    {
        if (voices.Count == 0) return;
        foreach (var voice in voices) voice.Advance(seconds);
        int settled = voices.Count - 1;
        while (settled > 0 && voices[settled].Weight < 1) settled--;
        for (int i = settled - 1; i >= 0; i--) Release(i);

        foreach (var voice in voices) voice.Clip.Sample(voice.Time, voice.Pose);
        Pose.CopyFrom(voices[0].Pose);
        for (int i = 1; i < voices.Count; i++)
            Pose.Blend(voices[i].Pose, voices[i].Weight, voices[i].Ways, voices[i].Clip.Speed != voices[i - 1].Clip.Speed);
    }

    /// <summary>Tells what has happened since the last time. A listener may start the next clip, which ends the telling.</summary>
    public void Report()
    {
        if (voices.Count == 0) return;
        var voice = voices[^1];
        var clip = voice.Clip;
        float from = voice.Reported;
        float to = voice.Time;
        voice.Reported = to;
        if (to <= from) return;
        for (int i = 0; i < clip.Events.Count; i++)
        {
            var e = clip.Events[i];
            bool isNow = clip.Loops
                ? MathF.Floor((to - e.Time) / clip.Length) > MathF.Floor((from - e.Time) / clip.Length) && to >= e.Time
                : e.Time > from && e.Time <= to;
            if (!isNow) continue;
            EventFired?.Invoke(e);
            if (voices.Count == 0 || voices[^1] != voice || voice.Clip != clip) return;
        }
    }

    void Release(int i)
    {
        spare.Push(voices[i]);
        voices.RemoveAt(i);
    }

    sealed class Voice
    {
        const float BeforeStart = 1e-4f;

        float fade, age;

        public Clip Clip { get; private set; } = null!;

        public Pose Pose { get; } = new();

        /// <summary>How each part turns towards this clip.</summary>
        public Pose Ways { get; } = new();

        public float Time { get; private set; }

        public float Rate { get; set; }

        /// <summary>Time up to which events were told.</summary>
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
            Ways.Zero();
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
