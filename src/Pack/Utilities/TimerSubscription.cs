using Modules.General;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>A view's callbacks on a timer of the timer service. The timer outlives the view, so they must be removed again.</summary>
sealed class TimerSubscription
{
    readonly Action onTicked, onFinished, onClosed;

    /// <summary>Takes the timer of that name, or creates it with <paramref name="waitTime"/> seconds. The caller starts it.</summary>
    public TimerSubscription(string name, long waitTime, Action onTicked, Action onFinished, Action onClosed)
    {
        this.onTicked = onTicked;
        this.onFinished = onFinished;
        this.onClosed = onClosed;
        Timer = Services.GetRequiredService<ITimerService>().GetOrCreateTimer(name, waitTime);
        Timer.onTimerTicked += onTicked;
        Timer.onTimerFinished += onFinished;
        Timer.onTimerClosed += onClosed;
    }

    public TimerService.Timer Timer { get; }

    public void Cancel()
    {
        Timer.onTimerTicked -= onTicked;
        Timer.onTimerFinished -= onFinished;
        Timer.onTimerClosed -= onClosed;
    }
}
