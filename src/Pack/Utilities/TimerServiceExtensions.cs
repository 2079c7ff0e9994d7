namespace Modules.UiKit.FlowKit.Tessel;

public static class TimerServiceExtensions
{
    const int TickSeconds = 1;

    /// <summary>The live or saved timer of that name, or else a new one of <paramref name="waitTime"/> seconds.</summary>
    public static TimerService.Timer GetOrCreateTimer(this ITimerService timers, string name, long waitTime) =>
        timers.GetTimer(name) ?? timers.CreateTimer(name, waitTime, TickSeconds);

    /// <summary>Drops the timer of that name without notifications, also one that an earlier session has saved.</summary>
    public static void ForgetTimer(this ITimerService timers, string name) => timers.DeleteTimer(timers.GetOrCreateTimer(name, 0));
}
