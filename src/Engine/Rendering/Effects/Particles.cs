namespace Engine.Rendering;

/// <summary>Where new particles appear, and which way they go.</summary>
public enum ParticleSource
{
    /// <summary>From a ball, away from its middle.</summary>
    Ball,
    /// <summary>From a disc that looks up, within an angle around up.</summary>
    Cone,
    /// <summary>From a box, straight up.</summary>
    Box,
}

/// <summary>So many particles at once, at a time after the start.</summary>
public readonly record struct Burst(float Time, int Count);

/// <summary>
/// Many small pictures or meshes that are born, fly and fade: bursts, loops, dust. They share one drawing order with
/// everything else. Calls that take "withChildren" reach all particles below this object as well.
/// </summary>
public sealed class Particles : Renderable
{
    const float LongestStep = 1 / 30f;

    readonly ParticleCloud cloud = new();

    float emitted, clock;                               // the clock starts below 0 where there is a delay

    // ---- what comes out ----

    /// <summary>Seconds of a round; in a loop the bursts repeat with it.</summary>
    [Authored] public float Duration { get; set; } = 1;

    [Authored] public bool IsLooping { get; set; }

    /// <summary>A loop begins as if it had run for a round already.</summary>
    [Authored] public bool IsPrewarmed { get; set; }

    [Authored] public bool PlaysAtOnce { get; set; } = true;

    [Authored] public float StartDelay { get; set; }

    /// <summary>Particles a second.</summary>
    [Authored] public float Rate { get; set; }

    [Authored] public Burst[] Bursts { get; set; } = [];

    /// <summary>Off lets those that live go on.</summary>
    [Authored] public bool IsEmitting { get; set; } = true;

    [Authored] public int MaxParticles { get; set; } = 500;

    [Authored] public ParticleSource Source { get; set; }

    /// <summary>Radius of a ball or disc in x; size of a box.</summary>
    [Authored] public Vector3 SourceSize { get; set; }

    /// <summary>How far a cone opens, in degrees.</summary>
    [Authored] public float Angle { get; set; } = 25;

    // ---- how each one is ----

    [Authored] public RandomRange Lifetime { get; set; } = 1;

    [Authored] public RandomRange Speed { get; set; } = 1;

    [Authored] public RandomRange Size { get; set; } = .2f;

    /// <summary>In degrees, and then how much it turns a second.</summary>
    [Authored] public RandomRange StartRotation { get; set; }

    [Authored] public RandomRange Spin { get; set; }

    [Authored] public Color StartColor { get; set; } = Color.White;

    /// <summary>Each particle has a colour between this one and <see cref="StartColor"/>.</summary>
    [Authored] public Color? OtherColor { get; set; }

    [Authored] public Gradient Fade { get; set; } = Gradient.FadeOut;

    /// <summary>Size over its life, from 0 to 1.</summary>
    [Authored] public Curve? Growth { get; set; }

    /// <summary>Added to the speed each second.</summary>
    [Authored] public Vector3 Gravity { get; set; }

    /// <summary>Share of the speed that is lost in a second.</summary>
    [Authored] public float Drag { get; set; }

    /// <summary>Length along the way it flies, for each unit of speed.</summary>
    [Authored] public float Stretch { get; set; }

    /// <summary>Moves along with the object; else what has left it stays behind.</summary>
    [Authored] public bool IsLocal { get; set; }

    /// <summary>Goes on while game time stands still.</summary>
    [Authored] public bool IsUnscaled { get; set; }

    /// <summary>The picture of each; a soft dot without one. A <see cref="Mesh"/> goes before it.</summary>
    [Authored] public Texture? Texture { get; set; }

    [Authored] public bool IsAdditive { get; set; }

    /// <summary>Small solid things in place of pictures; they need a material.</summary>
    [Authored] public MeshShape? Mesh { get; set; }

    // ---- control ----

    public bool IsPlaying { get; private set; }

    public bool IsPaused { get; private set; }

    /// <summary>Seconds of play since the start, delay included.</summary>
    public float Elapsed => clock + StartDelay;

    public int Count => cloud.Count;

    /// <summary>The living ones; changes count.</summary>
    public Span<Particle> Living => cloud.Living;

    public override bool IsOpaque => Mesh != null;

    public bool IsAlive(bool withChildren = true)
    {
        if (IsPlaying || cloud.Count > 0) return true;
        return withChildren && IsAnyAlive(Transform);
    }

    /// <summary>Starts, or goes on after a pause.</summary>
    public void Play(bool withChildren = true)
    {
        if (withChildren) ForChildren(static one => one.Play(false));
        bool goesOn = IsPaused;
        IsPlaying = true;
        IsPaused = false;
        if (goesOn) return;
        clock = -StartDelay;
        emitted = 0;
        if (IsLooping && IsPrewarmed) Advance(Duration);
    }

    /// <summary>Nothing new comes; what lives fades as it would.</summary>
    public void Stop(bool withChildren = true)
    {
        if (withChildren) ForChildren(static one => one.Stop(false));
        IsPlaying = false;
        IsPaused = false;
    }

    public void Pause(bool withChildren = true)
    {
        if (withChildren) ForChildren(static one => one.Pause(false));
        IsPaused = IsPlaying || cloud.Count > 0;
    }

    /// <summary>Takes away all that live.</summary>
    public void Clear(bool withChildren = true)
    {
        if (withChildren) ForChildren(static one => one.Clear(false));
        cloud.Clear();
    }

    /// <summary>Runs ahead by a time, from the start if asked, and pauses there.</summary>
    public void Simulate(float seconds, bool withChildren = true, bool restart = true)
    {
        if (withChildren) ForChildren(one => one.Simulate(seconds, false, restart));
        if (restart)
        {
            cloud.Clear();
            clock = -StartDelay;
            emitted = 0;
        }
        IsPlaying = true;
        Advance(seconds);
        IsPaused = true;
    }

    /// <summary>So many at once, whether it plays or not.</summary>
    public void Emit(int count)
    {
        for (int i = 0; i < count; i++) cloud.Add(this);
    }

    // ---- hooks ----

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        if (PlaysAtOnce) Play(false);
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Stop(false);
        cloud.Clear();
    }

    protected internal override void OnLateFrame()
    {
        if (!IsPaused) Advance(IsUnscaled ? Time.UnscaledDelta : Time.Delta);
    }

    protected internal override void Draw(DrawContext context) => cloud.Draw(this, context);

    void Advance(float seconds)
    {
        while (seconds > 0)
        {
            float step = MathF.Min(seconds, LongestStep);
            seconds -= step;
            cloud.Move(this, step);
            if (IsPlaying) Birth(step);
        }
    }

    void Birth(float step)
    {
        float before = clock, now = clock += step;
        if (now <= 0) return;
        if (!IsLooping && before >= Duration)
        {
            IsPlaying = false;
            return;
        }
        if (!IsEmitting) return;
        emitted += Rate * (now - MathF.Max(before, 0));
        for (; emitted >= 1; emitted--) cloud.Add(this);
        float round = IsLooping ? MathF.Floor(MathF.Max(before, 0) / Duration) * Duration : 0;
        foreach (var burst in Bursts)
        {
            // A round that ends within this step lets the next one's first burst in as well.
            for (float due = round + burst.Time; due < now; due += Duration)
            {
                if (due >= before || before < 0 && due == 0) Emit(burst.Count);
                if (!IsLooping) break;
            }
        }
    }

    void ForChildren(Action<Particles> call) => ForChildren(Transform, call);

    // Walks by index, so that pooled effects play without allocating.
    void ForChildren(Transform at, Action<Particles> call)
    {
        foreach (var part in at.SceneObject.components) if (part is Particles one && !ReferenceEquals(one, this)) call(one);
        for (int i = 0; i < at.Children.Count; i++) ForChildren(at.Children[i], call);
    }

    static bool IsAnyAlive(Transform at)
    {
        if (!at.SceneObject.IsActive) return false;
        foreach (var part in at.SceneObject.components) if (part is Particles one && one.IsAlive(false)) return true;
        for (int i = 0; i < at.Children.Count; i++) if (IsAnyAlive(at.Children[i])) return true;
        return false;
    }
}
