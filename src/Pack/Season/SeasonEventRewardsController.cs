using Modules.General;
using static Modules.UiKit.FlowKit.Tessel.SeasonEventRewardCategory;
using static Modules.UiKit.FlowKit.Tessel.SeasonEventRewardState;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The player's saved progress in the season: points, level and claims, and from them the state of every reward.</summary>
public sealed class SeasonEventRewardsController
{
    /// <summary>The path of the unspent points in the data-state store. The host adds to them.</summary>
    public const string PointsKey = "season_event_points";

    const string LevelKey = "season_event_level", PointsAtLastOpeningKey = "season_event_points_last_time_open_screen";
    const int MainRewardPoints = 20, BonusRewardPoints = 16;

    readonly SeasonEventSettings settings;

    /// <summary>Clears level and claims if a new season has started since the last one was made.</summary>
    public SeasonEventRewardsController(SeasonEventSettings settings)
    {
        this.settings = settings;
        if (!SeasonEventService.ShouldResetData()) return;
        ResetProgress();
        SeasonEventService.ClearDataResetDirtyFlag();
    }

    /// <summary>Whether a visit would yield something: a level-up, a reward to claim, or a spin or strike that was not played.</summary>
    public bool IsAnythingWaiting
    {
        get
        {
            int level = GetLevelReachIndex();
            int price = level > settings.MaxLevel + 1 ? settings.PointsPerBonus : settings.PointsPerLevel;
            return GetSeasonEventPointsAmount() >= price
                || GetLastClaimedRewardIndex(Simple) < Math.Min(level, settings.FreeReawards.Count)
                || GetLastClaimedRewardIndex(Pass) < Math.Min(level, settings.PassReawards.Count)
                || GetRewardState(Main, 0) == ReadyToClaim
                || SeasonPrizeTickets.HasLeftOver;
        }
    }

    static IDataStateService Store => DataStateService.Instance;

    /// <summary>Unspent points are kept.</summary>
    public void ResetProgress()
    {
        string[] keys = [PointsAtLastOpeningKey, LevelKey, nameof(Bonus), nameof(Main), nameof(Simple), nameof(Pass)];
        foreach (string key in keys) Store.Set(key, 0);
    }

    public SeasonEventRewardState GetRewardState(SeasonEventRewardCategory category, int index) => category switch
    {
        Simple or Pass when index >= GetLevelReachIndex() => NotReached,
        Simple or Pass when index > GetLastClaimedRewardIndex(category) => ReachedCanNotClaim,
        Simple or Pass => index == GetLastClaimedRewardIndex(category) ? ReadyToClaim : Claimed,
        Main when GetLastClaimedRewardIndex(Main) > 0 => Claimed,
        Main when GetLevelReachIndex() <= settings.MaxLevel + 1 => NotReached,
        Main => GetLastClaimedRewardIndex(Pass) > settings.MaxLevel ? ReadyToClaim : ReachedCanNotClaim,
        Bonus => GetSeasonEventPointsAmount() < settings.PointsPerBonus ? NotReached : ReadyToClaim,
        _ => SeasonEventRewardState.None,
    };

    /// <summary>The index of the first level that is not reached; at least 1. Above MaxLevel + 1 it means the bonus stage.</summary>
    public int GetLevelReachIndex()
    {
        if (Store.Get<int>(LevelKey) < 1) Store.Set(LevelKey, 1);
        return Store.Get<int>(LevelKey);
    }

    /// <summary>The last claimed index plus 1. Claims go in order, so this is also their number.</summary>
    public int GetLastClaimedRewardIndex(SeasonEventRewardCategory category) => Math.Max(Store.Get<int>(category.ToString()), 0);

    public int GetSeasonEventPointsAmount() => Store.Get<int>(PointsKey);

    public int GetSeasonEventPointsAmountOnLastTimeOpenScreen() => Store.Get<int>(PointsAtLastOpeningKey);

    /// <summary>Compares the unspent points with the index itself, not with a price. <see cref="GetRewardState"/> goes by levels.</summary>
    public bool IsRewardReached(int rewardIndex, SeasonEventRewardCategory category) => GetSeasonEventPointsAmount() >= rewardIndex
        + category switch { Main => MainRewardPoints, Bonus => BonusRewardPoints, _ => 0 };

    /// <param name="category">Of the claimed reward.</param>
    /// <param name="index">Its index plus 1.</param>
    public void OnClaimedReaward(SeasonEventRewardCategory category, int index) => Store.Set(category.ToString(), index);

    public void OnUseSeasonEventPoints(int usedPoints) => Store.Set(PointsKey, GetSeasonEventPointsAmount() - usedPoints);

    public void OnFinishSpendingSeasonEventPoints() => Store.Set(PointsAtLastOpeningKey, GetSeasonEventPointsAmount());

    /// <summary>Buys levels with points.</summary>
    public void OnUpLevelReachIndex(int deltaLevels)
    {
        Store.Set(LevelKey, GetLevelReachIndex() + deltaLevels);
        OnUseSeasonEventPoints(deltaLevels * settings.PointsPerLevel);
    }
}
