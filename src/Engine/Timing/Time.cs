namespace Engine;

/// <summary>
/// The clocks. All but the wall clock are driven by the time step that the host gives each frame, so a test can play a
/// minute in a moment. Durations use <see cref="Real"/> or game time; the wall clock serves dates only.
/// </summary>
public static class Time
{
    /// <summary>Length of a physics step in game time. The time scale changes how many there are, never their length.</summary>
    public const float PhysicsStep = 1f / StepsPerSecond;

    const int StepsPerSecond = 60;
    const float LongestFrame = .1f;

    static long steps;
    static bool isStepping;
    static TimeSpan? setWallClock;

    /// <summary>Scaled game time of this frame, in seconds.</summary>
    public static float Delta { get; private set; }

    /// <summary>Time of this frame, whatever the time scale.</summary>
    public static float UnscaledDelta { get; private set; }

    /// <summary>Scaled game time since the start.</summary>
    public static double Game { get; private set; }

    /// <summary>Seconds since the start. It runs evenly, also when the device's clock is set.</summary>
    public static double Real { get; private set; }

    /// <summary>Frames since the start.</summary>
    public static int Frame { get; private set; }

    /// <summary>How fast game time passes: 1 normally, 0 stands still.</summary>
    public static float Scale { get; set; } = 1;

    /// <summary>Stops game time without touching <see cref="Scale"/>, while something that isn't the game covers the screen.</summary>
    public static bool IsSuspended { get; set; }

    /// <summary>Physics steps since the start.</summary>
    public static long Steps => steps;

    /// <summary>The number of the physics step that runs now, or 0 between steps.</summary>
    internal static long CurrentStep => isStepping ? steps : 0;

    /// <summary>How far the moment to draw lies between the last two physics steps, from 0 to 1.</summary>
    public static float StepFraction => (float)Math.Clamp(Game * StepsPerSecond - steps, 0, 1);

    /// <summary>Local date and time. Tests may set it.</summary>
    public static DateTime Now
    {
        get => UtcNow.ToLocalTime();
        set => UtcNow = value.ToUniversalTime();
    }

    public static DateTime UtcNow
    {
        get => setWallClock is { } start ? new DateTime(start.Ticks, DateTimeKind.Utc).AddSeconds(Real) : DateTime.UtcNow;
        set => setWallClock = TimeSpan.FromTicks(value.Ticks) - TimeSpan.FromSeconds(Real);
    }

    /// <summary>
    /// What is told as a share per frame (at 60 frames a second), for a frame of any length: the part of the way to go
    /// now. Give <see cref="Delta"/> or <see cref="UnscaledDelta"/>.
    /// </summary>
    public static float ShareOf(float perFrame, float delta) => 1 - MathF.Pow(1 - perFrame, delta * 60);

    internal static void Restart()
    {
        Delta = 0;
        UnscaledDelta = 0;
        Game = 0;
        Real = 0;
        Frame = 0;
        Scale = 1;
        IsSuspended = false;
        steps = 0;
        isStepping = false;
        setWallClock = null;
    }

    internal static void BeginFrame(float seconds)
    {
        Frame++;
        Real += seconds;
        UnscaledDelta = MathF.Min(seconds, LongestFrame);
        Delta = IsSuspended ? 0 : UnscaledDelta * Scale;
        Game += Delta;
    }

    internal static bool TakePhysicsStep()
    {
        // A hair early rather than late, so that 60 frames a second mean one step in each.
        isStepping = steps + 1 <= Game * StepsPerSecond + .001;
        if (isStepping) steps++;
        return isStepping;
    }
}
