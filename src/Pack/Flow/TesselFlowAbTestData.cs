/*
 * Holds default tuning values for the pack's flow in one object, which can be handed out under any
 * interface that ITesselAbTestData joins. Durations and switches are settable, so a host can
 * overwrite them after construction. Placement settings come from the statically imported preset
 * and are reached only through GetRewardsSettings.
 */
using Modules.General.Abstraction;
using static Modules.UiKit.FlowKit.Tessel.TesselFlowAbTestPlacementsPreset;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The switches of a host's rating popups.</summary>
public interface IRateUsRewardedAbTestData : IAbTestData
{
    bool IsRewardAvailable { get; set; }
    bool IsCustomRateUsAvailable { get; set; }
    bool IsIosNativeRateUsAvailable { get; set; }
}

/// <summary>Tunable values of the pack's flow and its screens.</summary>
public interface ITesselAbTestData
    : IAbTestRewardSettingsData, IAbTestData, IRouletteAbTestData, IMonopolyAbTestData, ISeasonEventAbTestData, IRateUsRewardedAbTestData;

/// <summary>Register it after a game's own data objects: the A/B service hands out the first one that fits an interface.</summary>
public sealed class TesselFlowAbTestData : ITesselAbTestData
{
    /// <summary>
    /// A placement missing from this list is not reported by GetRewardsSettings.
    /// </summary>
    readonly List<RvPlacementAbTestData> rewardSettings =
    [
        BuilderDecorAbTestData, SingleChestAbTestData, ResultStarsAbTestData, ResultCoinsAbTestData, PowerMeterAbTestData,
        ThreeItemShopAbTestData, VipShopAbTestData, LotteryAbTestData, RouletteAbTestData, LoseAbTestData, MonopolyAbTestData,
        SeasonEventAbTestData,
    ];

    /// <summary>In seconds.</summary>
    public int RouletteRefreshInterval { get; set; } = 43200;
    public List<int> RouletteCurrencyRewards { get; set; } = [50, 70, 90, 110];
    public int MonopolyRvButtonCooldownSeconds { get; set; } = 120;
    /// <summary>
    /// 259200 / 86400 = 3 days, against a cooldown of 1 hour.
    /// </summary>
    public int MonopolyEventDurationSeconds { get; set; } = 259200;
    public int MonopolyEventCooldownSeconds { get; set; } = 3600;
    public int SeasonEventDurationSeconds { get; set; } = 7200;
    public int SeasonEventCooldownSeconds { get; set; } = 7200;
    /// <summary>
    /// 40 minutes on and 40 off: one round takes 80 of the season event's default 120 minutes.
    /// </summary>
    public int SeasonEventHappyHoursDurationSeconds { get; set; } = 2400;
    public int SeasonEventHappyHoursCooldownSeconds { get; set; } = 2400;
    public bool IsRewardAvailable { get; set; } = true;
    public bool IsCustomRateUsAvailable { get; set; } = true;
    public bool IsIosNativeRateUsAvailable { get; set; } = true;

    /// <summary>
    /// Returns the same list on each call, not a copy, so a caller's edits reach later callers.
    /// </summary>
    public List<RvPlacementAbTestData> GetRewardsSettings() => rewardSettings;
}
