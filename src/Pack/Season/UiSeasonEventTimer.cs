using Engine;
using Engine.Interface;
using Modules.General;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The time that the season has left. It has another background during happy hours.</summary>
public sealed class UiSeasonEventTimer : Component
{
    const string TimerName = "season_event_timer";

    [Authored] public Label eventTimeLeftText = null!;
    [Authored] public SceneObject timerAnimationCommon = null!, timerAnimationHappyHours = null!;

    TimerSubscription? timer;
    Action? OnTimerFinish;
    bool isHappyHoursMode;

    /// <summary>Raised with the new mode when happy hours begin or end while the timer shows.</summary>
    public event Action<bool>? OnHappyHoursChanged;

    /// <param name="OnTimerFinish">Called once when the time is up, inside this call if it is up already.</param>
    public void InitializeTimer(Action? OnTimerFinish)
    {
        Deinitialize();
        ShowMode(SeasonEventService.IsHappyHours);
        this.OnTimerFinish = OnTimerFinish;

        long seconds = SeasonEventService.EventDurationSeconds;
        if (SeasonEventService.IsSeasonEventInProgress())
        {
            // The season's own clock decides: a saved timer may be that of the season before.
            seconds -= SeasonEventService.GetSecondsAfterSeasonEventStart();
            Services.GetRequiredService<ITimerService>().ForgetTimer(TimerName);
        }
        timer = new(TimerName, seconds, Timer_OnTick, Timer_OnFinish, Timer_OnFinish);
        RefreshTimerText();
        timer.Timer.Start();
    }

    public void Deinitialize()
    {
        timer?.Cancel();
        timer = null;
    }

    public void RefreshTimerText() => eventTimeLeftText.Text = (timer?.Timer.RemainingTime ?? 0).ToTimeString();

    public void Timer_OnFinish()
    {
        Deinitialize();
        OnTimerFinish?.Invoke();
    }

    void Timer_OnTick()
    {
        RefreshTimerText();
        if (SeasonEventService.IsHappyHours == isHappyHoursMode) return;
        ShowMode(!isHappyHoursMode);
        OnHappyHoursChanged?.Invoke(isHappyHoursMode);
    }

    void ShowMode(bool isHappyHours)
    {
        isHappyHoursMode = isHappyHours;
        timerAnimationCommon.SetActive(!isHappyHours);
        timerAnimationHappyHours.SetActive(isHappyHours);
    }
}
