using Engine;
using Modules.General.Abstraction;
using Modules.General.InitializationQueue;

namespace Modules.General;

/// <summary>
/// The scheduler of delayed and repeating calls. Scheduling and unscheduling take effect at its next frame step. A task runs at most once a
/// frame, so one that fell behind catches up frame by frame.
/// </summary>
[InitQueueService(-250, typeof(IScheduler))]
public sealed class Scheduler : Component, IScheduler
{
    static readonly PerWorld<IScheduler?> instance = new(() => null);

    readonly List<SchedulerTask> schedulers = [];

    // Guards addList: other threads may schedule calls too.
    readonly Lock gate = new();
    readonly List<SchedulerTask> addList = [];
    volatile bool hasRemovals;

    /// <summary>
    /// The registered scheduler. One is created and registered if it is needed before the initialization queue has started it.
    /// </summary>
    public static IScheduler Instance
    {
        get
        {
            if (InstanceIfExist is { } cached) return cached;
            if (Services.GetService<IScheduler>() is { } registered) return instance.Value = registered;
            var holder = new SceneObject(nameof(Scheduler));
            holder.KeepAcrossScenes();
            var created = holder.AddComponent<Scheduler>();
            Services.CreateServiceSingleton<IScheduler, Scheduler>(created);
            return instance.Value = created;
        }
    }

    public static IScheduler? InstanceIfExist => instance.Value.IsNullOrDestroyed() ? null : instance.Value;

    public void ScheduleMethod(object target, Action selector) => ScheduleMethod(target, selector, 0);

    public void ScheduleMethod(object target, Action selector, float pInterval, bool isNeedUnscaledDeltaTime = false)
    {
        bool isScheduled = false;
        ForEach(target, selector, task =>
        {
            isScheduled = true;
            CustomDebug.Log($"Scheduler: update interval for method {selector} from: {task.Interval} to: {pInterval}");
            task.Interval = pInterval;
            task.Elapsed = 0;
        });
        if (!isScheduled) Add(new SchedulerTask(target, selector, pInterval, isNeedUnscaledDeltaTime));
    }

    public SchedulerTask CallMethodWithDelay(object target, Action selector, float delay, bool isNeedUnscaledDeltaTime = false) =>
        Add(new SchedulerTask(target, selector, delay, isNeedUnscaledDeltaTime, autoRemove: true));

    public void UnscheduleAllMethodForTarget(object target) => ForEach(target, null, UnscheduleTask);
    public void UnscheduleMethod(object target, Action selector) => ForEach(target, selector, UnscheduleTask);

    public void UnscheduleTask(SchedulerTask unTask)
    {
        unTask.IsUnscheduled = true;
        hasRemovals = true;
    }

    public void PauseMethod(object target, Action selector) => ForEach(target, selector, static task => task.Paused = true);
    public void UnpauseMethod(object target, Action selector) => ForEach(target, selector, static task => task.Paused = false);
    public void PauseAllMethodForTarget(object target) => ForEach(target, null, static task => task.Paused = true);
    public void UnpauseAllMethodForTarget(object target) => ForEach(target, null, static task => task.Paused = false);

    protected override void OnFrame()
    {
        ApplyPendingChanges();
        float scaled = Time.Delta;
        float unscaled = Time.UnscaledDelta;
        // Callbacks never change this list: they only flag tasks for removal or append to addList.
        foreach (var task in schedulers)
        {
            if (task.Paused || task.Target == null || task.Method == null) continue;
            task.Elapsed += task.IsNeedUnscaledDeltaTime ? unscaled : scaled;
            if (task.Elapsed >= task.Interval) Call(task);
        }
    }

    void ApplyPendingChanges()
    {
        lock (gate)
        {
            if (addList.Count > 0)
            {
                schedulers.AddRange(addList);
                addList.Clear();
            }
        }
        if (!hasRemovals) return;
        hasRemovals = false;
        schedulers.RemoveAll(static task => task.IsUnscheduled);
    }

    void Call(SchedulerTask task)
    {
        task.Elapsed -= task.Interval;
        if (task.AutoRemove) UnscheduleTask(task);
        try
        {
            task.Method();
        }
        catch (Exception error)
        {
            Log.Unhandled(error, this);
        }
    }

    SchedulerTask Add(SchedulerTask task)
    {
        lock (gate) addList.Add(task);
        return task;
    }

    /// <summary>Visits the tasks of a target that haven't been unscheduled; with a selector, only those that call it.</summary>
    void ForEach(object target, Action? selector, Action<SchedulerTask> visit)
    {
        foreach (var task in schedulers) if (Matches(task)) visit(task);
        lock (gate) foreach (var task in addList) if (Matches(task)) visit(task);

        bool Matches(SchedulerTask task) =>
            !task.IsUnscheduled && ReferenceEquals(task.Target, target) && (selector == null || Equals(task.Method, selector));
    }
}
