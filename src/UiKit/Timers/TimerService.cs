using Engine;
using Modules.General;
using Modules.General.InitializationQueue;

namespace Modules.UiKit;

/// <summary>
/// Ticks the persistent timers. A host lists it in the initialization queue, or registers it as <see cref="ITimerService"/> itself.
/// </summary>
[InitQueueService(1, typeof(ITimerService))]
public sealed partial class TimerService : Component, ITimerService
{
    readonly List<Timer> timers = [];

    static long Now => new DateTimeOffset(Time.UtcNow).ToUnixTimeSeconds();

    public Timer CreateTimer(string timerName, long waitTime, int checkPeriod)
    {
        if (GetTimer(timerName) != null) throw new ArgumentException($"Timer with name '{timerName}' already exists.");
        var timer = new Timer(timerName, waitTime, checkPeriod);
        var store = DataStateService.Instance;
        if (store.Get<Timer.TimerDataState>(timer.NameWithPredicate) is { } saved) timer.LoadData(saved);
        else store.Set(timer.NameWithPredicate, timer.GetTimerData());
        timers.Add(timer);
        timer.onTimerClosed += () => DeleteTimer(timer);
        return timer;
    }

    public void DeleteTimer(Timer? timer)
    {
        if (timer == null) return;
        timers.Remove(timer);
        DataStateService.Instance.Remove(timer.NameWithPredicate);
    }

    public Timer? GetTimer(string name)
    {
        foreach (var timer in timers) if (timer.name == name) return timer;
        return null;
    }

    protected override void OnFrame()
    {
        for (int i = 0; i < timers.Count; i++) timers[i].CustomUpdate();
    }
}
