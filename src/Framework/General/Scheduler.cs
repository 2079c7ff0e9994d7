using Engine;
using Modules.General.Abstraction;
using Modules.General.InitializationQueue;

namespace Modules.General;

/// <summary>
/// Runs delayed and repeating calls. What is scheduled counts from its next step on; so does what is unscheduled. Each
/// call runs once a frame at most, and one that fell behind catches up frame by frame.
/// </summary>
[InitQueueService(-250, typeof(IScheduler))]
public sealed class Scheduler : Component, IScheduler
{
    static readonly PerWorld<IScheduler?> instance = new(() => null);

    readonly List<SchedulerTask> schedulers = [];

    // Other threads may add calls, too.
    readonly Lock gate = new();
    readonly List<SchedulerTask> addList = [];
    volatile bool someLeave;

    /// <summary>The one scheduler. Whoever asks before the queue has started it gets it all the same.</summary>
    public static IScheduler Instance
    {
        get
        {
            if (InstanceIfExist is { } known) return known;
            if (Services.GetService<IScheduler>() is { } registered) return instance.Value = registered;
            var holder = new SceneObject(nameof(Scheduler));
            holder.KeepAcrossScenes();
            var made = holder.AddComponent<Scheduler>();
            Services.CreateServiceSingleton<IScheduler, Scheduler>(made);
            return instance.Value = made;
        }
    }

    public static IScheduler? InstanceIfExist => instance.Value.IsNullOrDestroyed() ? null : instance.Value;

    public void ScheduleMethod(object target, Action selector) => ScheduleMethod(target, selector, 0);

    public void ScheduleMethod(object target, Action selector, float pInterval, bool isNeedUnscaledDeltaTime = false)
    {
        bool isKnown = false;
        ForEach(target, selector, task =>
        {
            isKnown = true;
            CustomDebug.Log($"Scheduler: update interval for method {selector} from: {task.Interval} to: {pInterval}");
            task.Interval = pInterval;
            task.Elapsed = 0;
        });
        if (!isKnown) Add(new SchedulerTask(target, selector, pInterval, isNeedUnscaledDeltaTime));
    }

    public SchedulerTask CallMethodWithDelay(object target, Action selector, float delay, bool isNeedUnscaledDeltaTime = false) =>
        Add(new SchedulerTask(target, selector, delay, isNeedUnscaledDeltaTime, autoRemove: true));

    public void UnscheduleAllMethodForTarget(object target) => ForEach(target, null, UnscheduleTask);
    public void UnscheduleMethod(object target, Action selector) => ForEach(target, selector, UnscheduleTask);

    public void UnscheduleTask(SchedulerTask unTask)
    {
        unTask.IsLeaving = true;
        someLeave = true;
    }

    public void PauseMethod(object target, Action selector) => ForEach(target, selector, static task => task.Paused = true);
    public void UnpauseMethod(object target, Action selector) => ForEach(target, selector, static task => task.Paused = false);
    public void PauseAllMethodForTarget(object target) => ForEach(target, null, static task => task.Paused = true);
    public void UnpauseAllMethodForTarget(object target) => ForEach(target, null, static task => task.Paused = false);

    protected override void OnFrame()
    {
        Update();
        float scaled = Time.Delta;
        float unscaled = Time.UnscaledDelta;
        // Callbacks never change this list; they only mark, or add to the other one.
        foreach (var task in schedulers)
        {
            if (task.Paused) continue;
            task.Elapsed += task.IsNeedUnscaledDeltaTime ? unscaled : scaled;
            if (task.Elapsed >= task.Interval) Call(task);
        }
    }

    void Update()
    {
        lock (gate)
        {
            if (addList.Count > 0)
            {
                schedulers.AddRange(addList);
                addList.Clear();
            }
        }
        if (!someLeave) return;
        someLeave = false;
        schedulers.RemoveAll(static task => task.IsLeaving);
    }

    void Call(SchedulerTask task)
    {
        if (task.Target == null || task.Method == null) return;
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

    /// <summary>Visits the calls of a target that are not on their way out.</summary>
    void ForEach(object target, Action? selector, Action<SchedulerTask> visit)
    {
        foreach (var task in schedulers) if (Fits(task)) visit(task);
        lock (gate) foreach (var task in addList) if (Fits(task)) visit(task);

        bool Fits(SchedulerTask task) =>
            !task.IsLeaving && ReferenceEquals(task.Target, target) && (selector == null || Equals(task.Method, selector));
    }
}
