namespace Modules.UiKit;

/// <summary>Countdowns that go on while the program is closed.</summary>
public interface ITimerService
{
    /// <summary>A paused timer. If one of that name was left running in an earlier session, it keeps its end and its period.</summary>
    /// <param name="timerName">No other live timer has it.</param>
    /// <param name="waitTime">Seconds from now to its end.</param>
    /// <param name="checkPeriod">Seconds between its ticks.</param>
    TimerService.Timer CreateTimer(string timerName, long waitTime, int checkPeriod);

    void DeleteTimer(TimerService.Timer? timer);

    TimerService.Timer? GetTimer(string name);
}
