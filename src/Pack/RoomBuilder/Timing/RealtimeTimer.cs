using Engine;
using Modules.General.HelperClasses;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>A countdown in trusted time. Its start and finish are saved, so it runs on while the game is closed.</summary>
/// <param name="timerKey">The prefix of its two preference keys.</param>
/// <param name="timeValidator">Its clock.</param>
/// <param name="isUtcOffset">Whether it counts in UTC or in local time.</param>
public class RealtimeTimer(string timerKey, ITimeValidator timeValidator, bool isUtcOffset) : IInitializable, IDeinitializable
{
    const float TickSeconds = 1;

    /// <summary>How far a clock may have been ahead before <see cref="RestartIfUnreachable"/> steps in.</summary>
    static readonly TimeSpan clockTolerance = TimeSpan.FromDays(1);

    readonly string key = timerKey;
    Action? onTimeOverCallback;
    bool shouldCheckForStop;

    public string StartTimeKey { get; } = timerKey + BuilderPrefsKeys.RealtimeTimerStartPostfix;

    public string FinishTimeKey { get; } = timerKey + BuilderPrefsKeys.RealtimeTimerFinishPostfix;

    /// <summary>The current time.</summary>
    public DateTime DateTimeOffset => isUtcOffset ? timeValidator.ValidUtcNow : timeValidator.ValidNow;

    /// <summary>Started and not yet stopped. Only the tick stops it, so this holds for a period that ended while nobody ticked.</summary>
    public bool IsTimerActive => CustomPlayerPrefs.HasKey(StartTimeKey) && CustomPlayerPrefs.HasKey(FinishTimeKey);

    /// <summary>Active, with time left.</summary>
    public bool IsRunning => !IsTimeOver;

    /// <summary>The current time if none is saved.</summary>
    public DateTime StartTime => CustomPlayerPrefs.GetDateTime(StartTimeKey, DateTimeOffset);

    /// <summary>The smallest date if none is saved.</summary>
    public DateTime FinishTime => CustomPlayerPrefs.GetDateTime(FinishTimeKey);

    /// <summary>Zero unless it is active; negative once the finish has passed.</summary>
    public TimeSpan TimeLeft => IsTimerActive ? FinishTime - DateTimeOffset : TimeSpan.Zero;

    public bool IsTimeOver => TimeLeft <= TimeSpan.Zero;

    /// <summary>Starts the tick, which checks once a second of scaled time whether the time is over.</summary>
    public void Initialize()
    {
        Tweens.Kill(this);
        new Sequence().Wait(TickSeconds).Looped().OnLoop(Tick).WithId(this);
        shouldCheckForStop = true;
    }

    /// <summary>Stops the tick and forgets the callback. The saved countdown goes on.</summary>
    public void Deinitialize()
    {
        Tweens.Kill(this);
        onTimeOverCallback = null;
    }

    /// <param name="duration">In seconds from now, also if the timer was active.</param>
    public void Start(float duration)
    {
        if (IsTimerActive) CustomDebug.Log($"Trying to Start already active timer with key {key}");
        var now = DateTimeOffset;
        CustomPlayerPrefs.SetDateTime(StartTimeKey, now);
        CustomPlayerPrefs.SetDateTime(FinishTimeKey, now.AddSeconds(duration));
        Initialize();
    }

    /// <summary>Stops the tick and deletes the saved countdown.</summary>
    public void Stop()
    {
        Tweens.Kill(this);
        shouldCheckForStop = false;
        CustomPlayerPrefs.DeleteKey(StartTimeKey);
        CustomPlayerPrefs.DeleteKey(FinishTimeKey);
    }

    /// <summary>Starts anew if the finish lies far beyond a whole period: it is damaged, or was saved under a clock far ahead.</summary>
    /// <param name="duration">The period, in seconds.</param>
    public void RestartIfUnreachable(float duration)
    {
        if (TimeLeft > TimeSpan.FromSeconds(duration) + clockTolerance) Start(duration);
    }

    public void SetTimeOverCallback(Action? callback) => onTimeOverCallback = callback;

    public T ConvertTime<T>(ITimeConverter<T> converter) => converter.Convert(this);

    void Tick()
    {
        if (!shouldCheckForStop || !IsTimeOver) return;
        Stop();
        onTimeOverCallback?.Invoke();
    }
}
