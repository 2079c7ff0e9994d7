using Engine;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The schedule of a timed event: it runs for its duration, and may start again once a cooldown has passed.</summary>
/// <param name="SecondsAfterStart">Negative when the clock was set back.</param>
/// <param name="Duration">In seconds.</param>
/// <param name="Cooldown">In seconds.</param>
readonly record struct EventClock(int SecondsAfterStart, int Duration, int Cooldown)
{
    public bool IsInProgress => SecondsAfterStart >= 0 && SecondsAfterStart < Duration;

    /// <summary>Whole seconds on the local clock. The cast saturates, so an event that never started lies far in the past.</summary>
    public static int SecondsSince(DateTime start) => (int)(Time.Now - start).TotalSeconds;

    public bool IsAvailable(bool isCompleted) => IsInProgress && !isCompleted || SecondsAfterStart > (long)Duration + Cooldown;
}
