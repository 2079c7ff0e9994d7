/*
 * Decides whether the player is due for a forced entry into the builder, and whether an alert may
 * be shown for it. The answers are worked out on each call from the saved statistics, the currency
 * balance and the income timers, so Initialize must have supplied these services first. CanEnter
 * scans the rooms for an object, and CanBuild, UnlockObject and UnlockRoomIndex each return one
 * part of its result. Once MarkForceShow has set the saved flag, CanEnter and CanForcePropose
 * refuse.
 */
using Modules.General.HelperClasses;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <inheritdoc cref="IBuilderProposal"/>
public class BuilderProposal : IBuilderProposal
{
    /// <summary>
    /// Room 0 here is also the index of a real room, so the index and the key mean something only
    /// when the flag is true.
    /// </summary>
    static readonly (bool, string, int) noEntry = (false, "", 0);

    IBuilderStatistics statistics = null!;
    IBuilderPassiveRewards passiveRewards = null!;
    IBuilderCurrency builderCurrency = null!;
    IBuilderUpgrades builderUpgrades = null!;
    IBuilderRoomSettings roomSettings = null!;
    IBuilderObjectSettings objectSettings = null!;

    public ICurrencyButtonProposal CurrencyButtonProposal { get; set; } = null!;

    public IRewardedVideoProposal RewardedVideoProposal { get; set; } = null!;

    /// <summary>The statistics know no level count, so the level condition holds unless a subclass supplies one.</summary>
    public virtual int FinishedLevelsCount => statistics.MinLevelForBuilder;

    public virtual bool IsBuilderAvailable => statistics.IsBuilderAvailable;

    public virtual bool IsEnoughLevelsFinished => FinishedLevelsCount >= statistics.MinLevelForBuilder;

    public virtual bool WasForceShow
    {
        get => CustomPlayerPrefs.GetBool(BuilderPrefsKeys.WasBuilderForceShow);
        set => CustomPlayerPrefs.SetBool(BuilderPrefsKeys.WasBuilderForceShow, value);
    }

    public virtual bool CanForcePropose => IsBuilderAvailable && !WasForceShow && IsEnoughLevelsFinished;

    /// <summary>
    /// A room counts in either of two ways: it is being built and there is some currency to spend,
    /// or its income is full. The second needs no hammers.
    /// </summary>
    public virtual bool CanShowAlert =>
        IsBuilderAvailable && IsEnoughLevelsFinished && Rooms.Any(room => Hammers > 0 && IsBeingBuilt(room) || HasFullIncome(room));

    IEnumerable<int> Rooms => Enumerable.Range(0, roomSettings.RoomsCount);

    float Hammers => builderCurrency.GetCurrency(builderUpgrades.UpgradesCurrencyType);

    public virtual void Initialize(IBuilderStatistics statistics, IBuilderPassiveRewards passiveRewards, IBuilderCurrency builderCurrency,
        IBuilderUpgrades builderUpgrades, IBuilderRoomSettings roomSettings, IBuilderObjectSettings objectSettings,
        ICurrencyButtonProposal? currencyButtonProposal, IRewardedVideoProposal? rewardedVideoProposal)
    {
        this.statistics = statistics;
        this.passiveRewards = passiveRewards;
        this.builderCurrency = builderCurrency;
        this.builderUpgrades = builderUpgrades;
        this.roomSettings = roomSettings;
        this.objectSettings = objectSettings;
        // The two proposals may be null, and then get default instances, so their properties are
        // set once this has run.
        CurrencyButtonProposal = currencyButtonProposal ?? new CurrencyButtonProposal();
        RewardedVideoProposal = rewardedVideoProposal ?? new RewardedVideoProposal();
    }

    public virtual void MarkForceShow() => WasForceShow = true;

    /// <summary>
    /// This and the next two methods repeat the whole scan. A caller that needs matching answers
    /// should call CanEnter once and use its parts.
    /// </summary>
    public virtual bool CanBuild() => CanEnter().CanEnter;

    public virtual string UnlockObject() => CanEnter().ObjectKey;

    public virtual int UnlockRoomIndex() => CanEnter().RoomIndex;

    /// <summary>The first object for which a forced entry is due: the player has more hammers than it still needs.</summary>
    public (bool CanEnter, string ObjectKey, int RoomIndex) CanEnter()
    {
        if (WasForceShow || !IsBuilderAvailable || !IsEnoughLevelsFinished) return noEntry;
        var data = statistics.Data;
        foreach (int room in Rooms.Where(IsBeingBuilt))
        {
            foreach (string key in data.RoomObjectKeys(room)!)
            {
                // An object that needs 5 upgrades and has 3 leaves 2, so 2 hammers are not enough
                // and 3 are. A key without settings counts as needing 0, and the test for at least
                // 1 then skips it.
                int remaining = (objectSettings.GetData(key)?.needUpgrades ?? 0) - data.FindObjectUpgradesCount(room, key);
                if (remaining >= 1 && Hammers > remaining && !data.WasObjectHardEnter(room, key)) return (true, key, room);
            }
        }
        return noEntry;
    }

    bool IsBeingBuilt(int room) => statistics.Data.WasRoomOpened(room) && !statistics.Data.WasRoomCompleted(room);

    /// <summary>
    /// A missing timer counts as full income, just like one that has stopped, because null does not
    /// match the pattern.
    /// </summary>
    bool HasFullIncome(int room) =>
        statistics.Data.WasRoomCompleted(room) && passiveRewards.GetRefreshTimer(room) is not { IsRunning: true };
}
