namespace Modules.General;

/// <summary>One delayed or repeating call.</summary>
public sealed class SchedulerTask(object target, Action name, float interval, bool isNeedUseUnscaledDeltaTime, bool autoRemove = false)
{
    public object Target = target;
    public Action Method = name;

    /// <summary>Seconds between calls, or the delay of a single call.</summary>
    public float Interval = interval;

    /// <summary>Seconds since the last call.</summary>
    public float Elapsed;

    /// <summary>Whether the task unschedules itself after its first call.</summary>
    public bool AutoRemove = autoRemove;

    public bool Paused;

    /// <summary>Whether the task counts unscaled time.</summary>
    public bool IsNeedUnscaledDeltaTime = isNeedUseUnscaledDeltaTime;

    /// <summary>Whether the scheduler removes the task at its next step.</summary>
    internal volatile bool IsUnscheduled;

    public float GetRemainingTime() => Math.Clamp(Interval - Elapsed, 0, Math.Max(Interval, 0));
}
