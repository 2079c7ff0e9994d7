namespace Engine.Rendering;

/// <summary>The emitter shape, which determines the start position and direction of particles.</summary>
public enum EmitterShape
{
    /// <summary>A sphere, emitting outwards from its centre.</summary>
    Sphere,
    /// <summary>A disc, emitting within an angle around +y.</summary>
    Cone,
    /// <summary>A box, emitting along +y.</summary>
    Box,
}

/// <summary>A number of particles emitted at once, at a time in seconds after the start.</summary>
public readonly record struct Burst(float Time, int Count);

/// <summary>
/// A particle system of billboards or meshes, sorted with all other renderables. Methods with a "withChildren" parameter also
/// affect the particle systems of descendants.
/// </summary>
public sealed class Particles : Renderable
{
    const float MaxStep = 1 / 30f;

    readonly ParticleBuffer buffer = new();

    float emitted, clock;                               // the clock starts below 0 where there is a delay

    // ---- emission ----

    /// <summary>The length of one cycle in seconds; bursts repeat with each loop.</summary>
    [Authored] public float Duration { get; set; } = 1;

    [Authored] public bool IsLooping { get; set; }

    /// <summary>Whether a loop starts as if it had already run for one cycle.</summary>
    [Authored] public bool IsPrewarmed { get; set; }

    [Authored] public bool PlaysOnEnable { get; set; } = true;

    [Authored] public float StartDelay { get; set; }

    /// <summary>The emission rate, in particles per second.</summary>
    [Authored] public float Rate { get; set; }

    [Authored] public Burst[] Bursts { get; set; } = [];

    /// <summary>Whether new particles are emitted; live ones are unaffected.</summary>
    [Authored] public bool IsEmitting { get; set; } = true;

    [Authored] public int MaxParticles { get; set; } = 500;

    [Authored] public EmitterShape Shape { get; set; }

    /// <summary>The radius of a sphere or disc (in x), or the size of a box.</summary>
    [Authored] public Vector3 ShapeSize { get; set; }

    /// <summary>The cone's half angle, in degrees.</summary>
    [Authored] public float Angle { get; set; } = 25;

    // ---- particle properties ----

    [Authored] public RandomRange Lifetime { get; set; } = 1;

    [Authored] public RandomRange Speed { get; set; } = 1;

    [Authored] public RandomRange Size { get; set; } = .2f;

    /// <summary>The initial rotation in degrees; Spin is in degrees per second.</summary>
    [Authored] public RandomRange StartRotation { get; set; }

    [Authored] public RandomRange Spin { get; set; }

    [Authored] public Color StartColor { get; set; } = Color.White;

    /// <summary>If not null, each particle gets a random colour between this one and <see cref="StartColor"/>.</summary>
    [Authored] public Color? OtherColor { get; set; }

    [Authored] public Gradient ColorOverLifetime { get; set; } = Gradient.FadeOut;

    /// <summary>The size multiplier over the normalized lifetime; null for a constant size.</summary>
    [Authored] public Curve? SizeOverLifetime { get; set; }

    /// <summary>The acceleration, in units per second squared.</summary>
    [Authored] public Vector3 Gravity { get; set; }

    /// <summary>The fraction of the velocity that is lost per second.</summary>
    [Authored] public float Drag { get; set; }

    /// <summary>The extra length along the direction of travel, per unit of speed.</summary>
    [Authored] public float Stretch { get; set; }

    /// <summary>Whether particles are simulated in local space and move with the object; otherwise in world space.</summary>
    [Authored] public bool IsLocal { get; set; }

    /// <summary>Whether the system runs on unscaled time.</summary>
    [Authored] public bool IsUnscaled { get; set; }

    /// <summary>The billboard texture; null for a soft dot. Ignored if <see cref="Mesh"/> is set.</summary>
    [Authored] public Texture? Texture { get; set; }

    [Authored] public bool IsAdditive { get; set; }

    /// <summary>A mesh to draw instead of billboards, or null. It requires a material.</summary>
    [Authored] public MeshShape? Mesh { get; set; }

    // ---- control ----

    public bool IsPlaying { get; private set; }

    public bool IsPaused { get; private set; }

    public int Count => buffer.Count;

    /// <summary>The live particles, which may be modified in place.</summary>
    public Span<Particle> Alive => buffer.Alive;

    public override bool IsOpaque => Mesh != null;

    /// <summary>
    /// Whether it emits or has live particles. If it was told to play while inactive, that counts only for a loop: anything else would
    /// never end.
    /// </summary>
    public bool IsAlive(bool withChildren = true)
    {
        if ((IsActive || IsLooping) && (IsPlaying || buffer.Count > 0)) return true;
        return withChildren && IsAnyAlive(Transform);
    }

    /// <summary>Starts playing, or resumes after a pause.</summary>
    public void Play(bool withChildren = true)
    {
        if (withChildren) ForChildren(static particles => particles.Play(false));
        bool isResuming = IsPaused;
        IsPlaying = true;
        IsPaused = false;
        if (isResuming) return;
        clock = -StartDelay;
        emitted = 0;
        if (IsLooping && IsPrewarmed) Advance(Duration);
    }

    /// <summary>Stops emitting; live particles finish their lives.</summary>
    public void Stop(bool withChildren = true)
    {
        if (withChildren) ForChildren(static particles => particles.Stop(false));
        IsPlaying = false;
        IsPaused = false;
    }

    public void Pause(bool withChildren = true)
    {
        if (withChildren) ForChildren(static particles => particles.Pause(false));
        IsPaused = IsPlaying || buffer.Count > 0;
    }

    /// <summary>Removes all live particles.</summary>
    public void Clear(bool withChildren = true)
    {
        if (withChildren) ForChildren(static particles => particles.Clear(false));
        buffer.Clear();
    }

    /// <summary>Fast-forwards by a time in seconds, optionally from the start, and then pauses.</summary>
    public void Simulate(float seconds, bool withChildren = true, bool restart = true)
    {
        if (withChildren) ForChildren(particles => particles.Simulate(seconds, false, restart));
        if (restart)
        {
            buffer.Clear();
            clock = -StartDelay;
            emitted = 0;
        }
        IsPlaying = true;
        Advance(seconds);
        IsPaused = true;
    }

    /// <summary>Emits particles immediately, even while stopped.</summary>
    public void Emit(int count)
    {
        for (int i = 0; i < count; i++) buffer.Add(this);
    }

    // ---- hooks ----

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        if (PlaysOnEnable) Play(false);
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Stop(false);
        buffer.Clear();
    }

    protected internal override void OnLateFrame()
    {
        if (!IsPaused) Advance(IsUnscaled ? Time.UnscaledDelta : Time.Delta);
    }

    protected internal override void Draw(DrawContext context)
    {
        if (context.Camera.ShowsParticles) buffer.Draw(this, context);
    }

    void Advance(float seconds)
    {
        while (seconds > 0)
        {
            float step = MathF.Min(seconds, MaxStep);
            seconds -= step;
            buffer.Move(this, step);
            if (IsPlaying) Spawn(step);
        }
    }

    void Spawn(float step)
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
        for (; emitted >= 1; emitted--) buffer.Add(this);
        float cycleStart = IsLooping ? MathF.Floor(MathF.Max(before, 0) / Duration) * Duration : 0;
        foreach (var burst in Bursts)
        {
            // If a cycle ends within this step, the next cycle's first burst is emitted too.
            for (float due = cycleStart + burst.Time; due < now; due += Duration)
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
        foreach (var component in at.SceneObject.components)
            if (component is Particles particles && !ReferenceEquals(particles, this)) call(particles);
        for (int i = 0; i < at.Children.Count; i++) ForChildren(at.Children[i], call);
    }

    static bool IsAnyAlive(Transform at)
    {
        if (!at.SceneObject.IsActive) return false;
        foreach (var component in at.SceneObject.components) if (component is Particles particles && particles.IsAlive(false)) return true;
        for (int i = 0; i < at.Children.Count; i++) if (IsAnyAlive(at.Children[i])) return true;
        return false;
    }
}
