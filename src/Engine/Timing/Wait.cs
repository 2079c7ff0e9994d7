namespace Engine;

/// <summary>A yield instruction that suspends a <see cref="Routine"/>.</summary>
public sealed class Wait
{
    /// <summary>Waits until the end of this frame, before rendering.</summary>
    public static readonly Wait FrameEnd = new(float.PositiveInfinity, false);

    readonly bool real;
    readonly double due;

    Wait(float seconds, bool real)
    {
        this.real = real;
        due = (real ? Time.Real : Time.Game) + seconds;
    }

    internal bool IsOver => (real ? Time.Real : Time.Game) >= due;

    /// <summary>Waits for seconds of scaled game time.</summary>
    public static Wait Seconds(float seconds) => new(seconds, false);

    public static Wait RealSeconds(float seconds) => new(seconds, true);
}
