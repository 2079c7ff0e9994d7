/*
 * Supplies the flow's starting values from memory: the properties begin with the defaults below,
 * such as 43200 seconds, or 12 hours, and the reward list gathers the shared presets.
 */
using Modules.General.Abstraction;
using static Modules.UiKit.FlowKit.QuarrowFlowAbTestPlacementsPreset;

namespace Modules.UiKit.FlowKit;

public sealed class QuarrowAbTestData : IQuarrowAbTestData
{
    /// <summary>
    /// GetRewardsSettings returns this same list on every call, so a caller that adds or removes
    /// entries changes it for later callers.
    /// </summary>
    readonly List<RvPlacementAbTestData> quarrowFlowRewardSettings =
    [
        BuilderDecorAbTestData, SingleChestAbTestData, ResultStarsAbTestData, ResultCoinsAbTestData,
        PowerMeterAbTestData, ThreeItemShopAbTestData, RouletteAbTestData,
    ];

    public bool IsDecorPreviewAvailable { get; set; } = true;

    /// <summary>In seconds.</summary>
    public int RouletteRefreshInterval { get; set; } = 43200;

    public List<int> RouletteCurrencyRewards { get; set; } = [50, 70, 90, 110];

    /// <summary>For a game that has no plans of its own for these placements.</summary>
    public List<RvPlacementAbTestData> GetRewardsSettings() => quarrowFlowRewardSettings;
}
