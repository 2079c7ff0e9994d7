/*
 * Sums scaled frame time in Update, which is scheduled by Start and unscheduled by Stop, and calls
 * back once the sum exceeds the rate.
 */
using Engine;
using Modules.General;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>Calls back every <paramref name="updateRate"/> seconds of scaled time.</summary>
public class LoopedInvokeTimer(Action onLoopUpdated, float updateRate)
{
    float currentTime;

    public bool IsTimerActive { get; private set; }

    public void Start()
    {
        if (IsTimerActive) CustomDebug.Log("Timer already started.");
        else Scheduler.Instance.ScheduleMethod(this, Update);
        IsTimerActive = true;
    }

    public void Stop()
    {
        if (IsTimerActive) Scheduler.InstanceIfExist?.UnscheduleAllMethodForTarget(this);
        else CustomDebug.Log("Timer wasn't started yet.");
        IsTimerActive = false;
    }

    void Update()
    {
        currentTime += Time.Delta;
        if (!IsTimerActive || currentTime <= updateRate) return;
        // The surplus is dropped, not carried over: at a rate of 1 with frames of 0.4, the
        // callback comes at 1.2 and counting begins again from 0.
        currentTime = 0;
        onLoopUpdated();
    }
}
