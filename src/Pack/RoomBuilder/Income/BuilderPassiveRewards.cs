namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>The income of completed rooms. It grows over one period; an idle timer means that all of it can be collected.</summary>
public interface IBuilderPassiveRewards
{
    /// <summary>Makes the claim widget refresh at once. The default implementation never raises it by itself.</summary>
    event Action? OnIncomeReady;

    void Initialize(ITimeValidator timeValidator, IBuilderRoomSettings roomSettings);

    /// <summary>Null for an index without a room.</summary>
    RealtimeTimer? GetRefreshTimer(int roomIndex);

    /// <summary>Restarts the room's period. It credits nothing.</summary>
    void ClaimRewardForRoom(int roomIndex);

    /// <summary>The income of one full period.</summary>
    Reward GetRoomPassiveCurrencyReward(int roomIndex);
}

public class BuilderPassiveRewards : IBuilderPassiveRewards
{
    /// <summary>Four hours, in seconds.</summary>
    public const float DefaultIncomeCooldown = 14400;

    static readonly CurrencyData defaultIncome = new() { amount = 12, currencyKey = CurrencyKeys.Hard };

    readonly List<RealtimeTimer> roomTimers = [];
    IBuilderRoomSettings settings = null!;

    public event Action? OnIncomeReady;

    public void Initialize(ITimeValidator timeValidator, IBuilderRoomSettings roomSettings)
    {
        settings = roomSettings;
        foreach (var timer in roomTimers) timer.Deinitialize();
        roomTimers.Clear();
        for (int i = 0; i < roomSettings.RoomsCount; i++)
            roomTimers.Add(new RealtimeTimer($"{BuilderPrefsKeys.PassiveRewardTimerKey}{i}", timeValidator, isUtcOffset: true));
    }

    public RealtimeTimer? GetRefreshTimer(int roomIndex)
    {
        // Checked at each use, because the server may correct the clock at any time.
        var timer = FindTimer(roomIndex);
        timer?.RestartIfUnreachable(GetRoomPassiveRewardCooldown(roomIndex));
        return timer;
    }

    public void ClaimRewardForRoom(int roomIndex)
    {
        if (FindTimer(roomIndex) is not { } timer) return;
        timer.Stop();
        timer.Deinitialize();
        timer.Start(GetRoomPassiveRewardCooldown(roomIndex));
    }

    public Reward GetRoomPassiveCurrencyReward(int roomIndex) =>
        (settings.GetData(roomIndex)?.passiveCurrencyData ?? defaultIncome).ToReward();

    /// <summary>The room's period, in seconds.</summary>
    public virtual float GetRoomPassiveRewardCooldown(int roomIndex) => DefaultIncomeCooldown;

    protected virtual RealtimeTimer? FindTimer(int roomIndex) => roomTimers.ElementAtOrDefault(roomIndex);

    protected void RaiseIncomeReady() => OnIncomeReady?.Invoke();
}
