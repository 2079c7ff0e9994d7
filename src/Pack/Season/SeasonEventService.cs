using Engine;
using Modules.General;
using Modules.General.Abstraction;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The season's clock, its main reward and its happy hours. All of it is saved; the host decides when each begins.</summary>
public static class SeasonEventService
{
    const string StartTimeKey = "start_season_event_time", MainRewardReceivedKey = "main_reward_season_event_received";
    const string MainRewardsAmountKey = "season_event_main_rewards_amount", MainRewardIndexKey = "season_event_current_main_reward_index";
    const string LaunchIndexKey = "season_event_launch_index", DataResetKey = "season_event_need_data_reset_dirty_flag";
    const string HappyHoursKey = "season_event_happy_hours", HappyHoursTimerName = "season_event_happy_hours_timer";

    static readonly PerWorld<TimerService.Timer?> happyHoursTimer = new(static () => null);

    /// <summary>Set by the host, to take a season off its menu early.</summary>
    public static bool WasMainRewardReceived
    {
        get => Store.Get<bool>(MainRewardReceivedKey);
        set => Store.Set(MainRewardReceivedKey, value);
    }

    public static int CurrentMainRewardIndex { get => Store.Get<int>(MainRewardIndexKey); set => Store.Set(MainRewardIndexKey, value); }

    /// <summary>On the local clock.</summary>
    public static DateTime StartTime { get => Store.Get<DateTime>(StartTimeKey); set => Store.Set(StartTimeKey, value); }

    /// <summary>The number of seasons started.</summary>
    public static int LaunchIndex { get => Store.Get<int>(LaunchIndexKey); set => Store.Set(LaunchIndexKey, value); }

    public static int MainRewardsAmount { get => Store.Get<int>(MainRewardsAmountKey); set => Store.Set(MainRewardsAmountKey, value); }

    public static int EventDurationSeconds => Tuning.SeasonEventDurationSeconds;
    public static int EventCooldownSeconds => Tuning.SeasonEventCooldownSeconds;
    public static int HappyHoursDurationSeconds => Tuning.SeasonEventHappyHoursDurationSeconds;
    public static int HappyHoursCooldownSeconds => Tuning.SeasonEventHappyHoursCooldownSeconds;

    public static bool IsHappyHours
    {
        get
        {
            // Happy hours of an earlier session go on with their saved timer, which may close at once.
            if (Store.Get<bool>(HappyHoursKey) && happyHoursTimer.Value == null) RunHappyHoursTimer();
            return Store.Get<bool>(HappyHoursKey);
        }
    }

    static IDataStateService Store => DataStateService.Instance;
    static ITimerService Timers => Services.GetRequiredService<ITimerService>();
    static ISeasonEventAbTestData Tuning => Services.GetRequiredService<IAbTestService>().GetTestData<ISeasonEventAbTestData>();
    static EventClock Clock => new(GetSecondsAfterSeasonEventStart(), EventDurationSeconds, EventCooldownSeconds);

    public static void SetMainRewardsAmount(int mainRewardsAmount) => MainRewardsAmount = mainRewardsAmount;

    /// <summary>Starts a season if none is in progress.</summary>
    public static int GetCurrentMainRewardIndex()
    {
        TryStartSeasonEvent();
        return CurrentMainRewardIndex;
    }

    /// <summary>Starts a season now, whatever the cooldown, unless one is in progress.</summary>
    public static void TryStartSeasonEvent()
    {
        if (IsSeasonEventInProgress()) return;
        StartTime = Time.Now;
        WasMainRewardReceived = false;
        CurrentMainRewardIndex = -1;
        RiseLaunchNumber();
        SetDataResetDirtyFlag();
        CurrentMainRewardIndex = ChooseMainReward();
    }

    public static bool IsSeasonEventAvailable() => Clock.IsAvailable(WasMainRewardReceived);

    public static bool IsSeasonEventInProgress() => Clock.IsInProgress;

    /// <summary><see cref="int.MaxValue"/> before the first season.</summary>
    public static int GetSecondsAfterSeasonEventStart() => EventClock.SecondsSince(StartTime);

    /// <summary>Begins happy hours of the full duration, also if some are running.</summary>
    public static void TurnOnHappyHours()
    {
        Timers.ForgetTimer(HappyHoursTimerName);
        Store.Set(HappyHoursKey, true);
        RunHappyHoursTimer();
    }

    public static void TurnOffHappyHours() => Store.Set(HappyHoursKey, false);

    /// <summary>Notes this season's main reward for the choice of later ones.</summary>
    public static void MarkMainRewardAsReceived() => Store.Set(MainRewardReceivedKey + CurrentMainRewardIndex, true);

    public static bool IsMainRewardWasReceived(int index) => Store.Get<bool>(MainRewardReceivedKey + index);

    public static void RiseLaunchNumber() => LaunchIndex++;

    public static void SetDataResetDirtyFlag() => Store.Set(DataResetKey, true);

    /// <summary>Whether level and claims are still those of the season before.</summary>
    public static bool ShouldResetData() => Store.Get<bool>(DataResetKey);

    public static void ClearDataResetDirtyFlag() => Store.Set(DataResetKey, false);

    /// <summary>First each in turn, then any that was missed. The last one can be won again and again.</summary>
    static int ChooseMainReward()
    {
        if (MainRewardsAmount >= LaunchIndex) return LaunchIndex - 1;
        int last = MainRewardsAmount - 1;
        int[] candidates = [.. Enumerable.Range(0, Math.Max(last, 0)).Where(static index => !IsMainRewardWasReceived(index)), last];
        return candidates[GameRandom.Range(0, candidates.Length)];
    }

    static void RunHappyHoursTimer()
    {
        var timer = Timers.GetOrCreateTimer(HappyHoursTimerName, HappyHoursDurationSeconds);
        happyHoursTimer.Value = timer;
        timer.onTimerClosed += TurnOffHappyHours;
        timer.Start();
    }
}
