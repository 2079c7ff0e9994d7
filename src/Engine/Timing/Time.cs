namespace Engine;

/// <summary>
/// The clocks. All but the wall clock advance by the time step that the host passes each frame, so a test can simulate a minute
/// in a moment. Use <see cref="Real"/> or game time for durations, and the wall clock only for dates.
/// </summary>
public static class Time
{
    /// <summary>The fixed time step, in seconds of game time. The time scale changes the number of steps, never their length.</summary>
    public const float PhysicsStep = 1f / StepsPerSecond;

    const int StepsPerSecond = 60;
    const float MaxDelta = .1f;

    static long steps;
    static bool isStepping;
    static TimeSpan? wallClockOverride;

    /// <summary>The duration of this frame in seconds of scaled game time.</summary>
    public static float Delta { get; private set; }

    /// <summary>The duration of this frame in seconds, ignoring the time scale; at most 0.1.</summary>
    public static float UnscaledDelta { get; private set; }

    /// <summary>Seconds of scaled game time since the start.</summary>
    public static double Game { get; private set; }

    /// <summary>Unscaled seconds since the start. Monotonic: changing the system clock doesn't affect it.</summary>
    public static double Real { get; private set; }

    /// <summary><see cref="Real"/> in the previous frame. The input that this frame delivers has come since then.</summary>
    internal static double PreviousReal { get; private set; }

    /// <summary>Frames since the start.</summary>
    public static int Frame { get; private set; }

    /// <summary>The time scale: 1 is normal speed, 0 pauses game time.</summary>
    public static float Scale { get; set; } = 1;

    /// <summary>Pauses game time without changing <see cref="Scale"/>, while an overlay such as an ad covers the game.</summary>
    public static bool IsSuspended { get; set; }

    /// <summary>Physics steps since the start.</summary>
    public static long Steps => steps;

    /// <summary>The number of the physics step that runs now, or 0 between steps.</summary>
    internal static long CurrentStep => isStepping ? steps : 0;

    /// <summary>The interpolation factor between the last two physics steps, from 0 to 1.</summary>
    public static float StepFraction => (float)Math.Clamp(Game * StepsPerSecond - steps, 0, 1);

    /// <summary>Local date and time. Tests may set it.</summary>
    public static DateTime Now
    {
        get => UtcNow.ToLocalTime();
        set => UtcNow = value.ToUniversalTime();
    }

    public static DateTime UtcNow
    {
        get => wallClockOverride is { } start ? new DateTime(start.Ticks, DateTimeKind.Utc).AddSeconds(Real) : DateTime.UtcNow;
        set => wallClockOverride = TimeSpan.FromTicks(value.Ticks) - TimeSpan.FromSeconds(Real);
    }

    /// <summary>
    /// Converts a per-frame lerp factor (at 60 frames a second) to the factor for a frame of any duration. Pass
    /// <see cref="Delta"/> or <see cref="UnscaledDelta"/>.
    /// </summary>
    public static float LerpFactor(float perFrame, float delta) => 1 - MathF.Pow(1 - perFrame, delta * 60);

    internal static void Restart()
    {
        Delta = 0;
        UnscaledDelta = 0;
        Game = 0;
        Real = 0;
        PreviousReal = 0;
        Frame = 0;
        Scale = 1;
        IsSuspended = false;
        steps = 0;
        isStepping = false;
        wallClockOverride = null;
    }

    internal static void BeginFrame(float seconds)
    {
        Frame++;
        PreviousReal = Real;
        Real += seconds;
        UnscaledDelta = MathF.Min(seconds, MaxDelta);
        Delta = IsSuspended ? 0 : UnscaledDelta * Scale;
        Game += Delta;
    }

    internal static bool TakePhysicsStep()
    {
        // A small epsilon, so that 60 frames a second get exactly one step each.
        isStepping = steps + 1 <= Game * StepsPerSecond + .001;
        if (isStepping) steps++;
        return isStepping;
    }
}
