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

    /// <summary>Called once only.</summary>
    public bool AutoRemove = autoRemove;

    public bool Paused;

    /// <summary>Goes on while game time stands still.</summary>
    public bool IsNeedUnscaledDeltaTime = isNeedUseUnscaledDeltaTime;

    /// <summary>Unscheduled, and gone from the next step on.</summary>
    internal volatile bool IsLeaving;

    public float GetRemainingTime() => Math.Clamp(Interval - Elapsed, 0, Math.Max(Interval, 0));
}
