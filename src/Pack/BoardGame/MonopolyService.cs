using Engine;
using Modules.General;
using Modules.General.Abstraction;

namespace Modules.UiKit.FlowKit.Tessel;

public interface IMonopolyAbTestData : IAbTestData
{
    /// <summary>For the host, which hands it on as <see cref="IMonopolySettings.RvButtonCooldownSeconds"/>.</summary>
    int MonopolyRvButtonCooldownSeconds { get; set; }
    int MonopolyEventDurationSeconds { get; set; }
    int MonopolyEventCooldownSeconds { get; set; }
}

/// <summary>The saved clock of the board-game event. The moves and the rolls belong to the host.</summary>
public static class MonopolyService
{
    const string StartTimeKey = "startMonopolyEventTime", MainRewardsReceivedKey = "mainRewardsReceivedKey";

    // Read at each use, so that an early access can't keep values from before the A/B service was ready.
    public static int eventDurationSeconds => Tuning.MonopolyEventDurationSeconds;
    public static int eventCooldownSeconds => Tuning.MonopolyEventCooldownSeconds;

    /// <summary>On the local clock.</summary>
    public static DateTime MonopolyEventStartTime { get => Store.Get<DateTime>(StartTimeKey); set => Store.Set(StartTimeKey, value); }

    /// <summary>Every lap reward of the current event has been taken.</summary>
    public static bool AreAllMainRewardsReceived
    {
        get => Store.Get<bool>(MainRewardsReceivedKey);
        set => Store.Set(MainRewardsReceivedKey, value);
    }

    static IDataStateService Store => DataStateService.Instance;
    static IMonopolyAbTestData Tuning => Services.GetRequiredService<IAbTestService>().GetTestData<IMonopolyAbTestData>();
    static EventClock Clock => new(GetSecondsAfterMonopolyEventStart(), eventDurationSeconds, eventCooldownSeconds);

    /// <summary><see cref="int.MaxValue"/> before the first event.</summary>
    public static int GetSecondsAfterMonopolyEventStart() => EventClock.SecondsSince(MonopolyEventStartTime);

    public static bool IsMonopolyEventInProgress() => Clock.IsInProgress;

    public static bool IsMonopolyEventAvailable() => Clock.IsAvailable(AreAllMainRewardsReceived);

    /// <summary>Starts an event now, whatever the cooldown, unless one is in progress. The host must reset its move counter.</summary>
    public static void TryResetMonopolyEventServiceState()
    {
        if (IsMonopolyEventInProgress()) return;
        MonopolyEventStartTime = Time.Now;
        AreAllMainRewardsReceived = false;
    }
}
