namespace Modules.General.Abstraction;

/// <summary>Delayed and repeating calls on the main thread. Each belongs to a target, by which it can be found again.</summary>
public interface IScheduler
{
    /// <summary>Calls every so many seconds; a pair that is scheduled already gets the new interval and starts over.</summary>
    void ScheduleMethod(object target, Action selector, float pInterval, bool isNeedUnscaledDeltaTime = false);

    /// <summary>Calls every frame.</summary>
    void ScheduleMethod(object target, Action selector);

    /// <summary>Calls once. May be used from any thread; a delay of 0 means the next step of the scheduler.</summary>
    SchedulerTask CallMethodWithDelay(object target, Action selector, float delay, bool isNeedUnscaledDeltaTime = false);

    void UnscheduleAllMethodForTarget(object target);
    void UnscheduleMethod(object target, Action selector);
    void UnscheduleTask(SchedulerTask unTask);

    void PauseMethod(object target, Action selector);
    void UnpauseMethod(object target, Action selector);
    void PauseAllMethodForTarget(object target);
    void UnpauseAllMethodForTarget(object target);
}
