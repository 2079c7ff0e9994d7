namespace Modules.General.Abstraction;

/// <summary>Delayed and repeating calls on the main thread. Each belongs to a target, by which it can be found again.</summary>
public interface IScheduler
{
    /// <summary>
    /// Schedules a repeating call, with the interval in seconds. If it is scheduled already, it restarts with the new interval.
    /// </summary>
    void ScheduleMethod(object target, Action selector, float pInterval, bool isNeedUnscaledDeltaTime = false);

    /// <summary>Schedules a call in every frame.</summary>
    void ScheduleMethod(object target, Action selector);

    /// <summary>Schedules a single call, with the delay in seconds; 0 means the scheduler's next step. Thread-safe.</summary>
    SchedulerTask CallMethodWithDelay(object target, Action selector, float delay, bool isNeedUnscaledDeltaTime = false);

    void UnscheduleAllMethodForTarget(object target);
    void UnscheduleMethod(object target, Action selector);
    void UnscheduleTask(SchedulerTask unTask);

    void PauseMethod(object target, Action selector);
    void UnpauseMethod(object target, Action selector);
    void PauseAllMethodForTarget(object target);
    void UnpauseAllMethodForTarget(object target);
}
