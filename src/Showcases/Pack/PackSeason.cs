/*
 * Ties the season service's clocks to the host's saved values and describes the season for its
 * screens. The static members look only at the service, while the others also need the host's
 * store, its pool or the prizes. The menu calls Update before it reads the phase, so a due season
 * is running by the time its icon is set. A won level first asks for PointsForWin and may then
 * offer happy hours. Settings is built afresh on each call, with Track filling both reward lists.
 */
using Art.Events;
using Engine;
using Modules.UiKit;
using Modules.UiKit.FlowKit.Tessel;
using static Modules.UiKit.FlowKit.Tessel.SeasonEventRewardType;
using static Showcases.Pack.PackPrizes;
using Category = Modules.UiKit.FlowKit.Tessel.SeasonEventRewardCategory;

namespace Showcases.Pack;

/// <summary>The host's side of the season: its tracks, when it and its happy hours begin, and what a level is worth.</summary>
public sealed class PackSeason(PackHost host, PackPrizes prizes)
{
    public const int Levels = 30, PointsPerLevel = 100, PointsPerBonus = 200, HappyHoursMultiplier = 2;

    const int PointsPerWin = 250, PetIndex = 0, MainRewards = 2;
    const string Pet = "pet_beaver", AnnouncedKey = "pack_season_announced", HappyHoursStartKey = "pack_happy_hours_start";

    /// <summary>Until the season ends or, between two, until the next one may begin.</summary>
    public static long SecondsLeft => (long)SeasonEventService.EventDurationSeconds - SeasonEventService.GetSecondsAfterSeasonEventStart()
        + (SeasonEventService.IsSeasonEventInProgress() ? 0 : SeasonEventService.EventCooldownSeconds + 1);

    /// <summary>
    /// Zero outside a season, which makes the level leave points out of its rewards. Otherwise a
    /// win gives 250, or 500 during happy hours, so even a plain win covers two levels of 100.
    /// </summary>
    public static int PointsForWin => !SeasonEventService.IsSeasonEventInProgress() ? 0
        : PointsPerWin * (SeasonEventService.IsHappyHours ? HappyHoursMultiplier : 1);

    /// <summary>Whether the player has seen this season's preview.</summary>
    public bool WasAnnounced
    {
        // The launch index is saved rather than a flag, so the next season counts as not announced
        // without any reset.
        get => host.Store.Get<int>(AnnouncedKey) == SeasonEventService.LaunchIndex;
        set => host.Store.Set(AnnouncedKey, value ? SeasonEventService.LaunchIndex : 0);
    }

    public bool HasLevelUp => host.Balance(SeasonEventRewardsController.PointsKey) >= PointsPerLevel;

    /// <summary>
    /// Each read builds the complete settings, tracks and asset loads included, so it should not be
    /// polled. The menu reads it only when it refreshes its icons during a season.
    /// </summary>
    public bool IsAnythingWaiting => new SeasonEventRewardsController(Settings()).IsAnythingWaiting;

    /// <summary>Whoever has the pet from elsewhere plays for gems.</summary>
    bool IsPetOffered => SeasonEventService.CurrentMainRewardIndex == PetIndex
        && (!host.Pool.IsReceived(Pet) || SeasonEventService.IsMainRewardWasReceived(PetIndex));

    /// <summary>Starts the next season once the cooldown is over, or when the clock was set back.</summary>
    public static void Update()
    {
        if (SeasonEventService.IsSeasonEventInProgress()) return;
        // Negative seconds mean that the saved start lies in the future. Without that test, a
        // clock set back would hold up the next season until the old start had come round again.
        if (!SeasonEventService.IsSeasonEventAvailable() && SeasonEventService.GetSecondsAfterSeasonEventStart() >= 0) return;
        SeasonEventService.SetMainRewardsAmount(MainRewards);
        SeasonEventService.TryStartSeasonEvent();
    }

    /// <summary>Begins happy hours, if a season is running and the last ones and their cooldown are over.</summary>
    public void OfferHappyHours()
    {
        // The absolute distance lets a start that lies in the future count as well: once the clock
        // is set back by more than the period, happy hours can begin again.
        double sinceLast = Math.Abs((Time.Now - host.Store.Get<DateTime>(HappyHoursStartKey)).TotalSeconds);
        long period = (long)SeasonEventService.HappyHoursDurationSeconds + SeasonEventService.HappyHoursCooldownSeconds;
        if (!SeasonEventService.IsSeasonEventInProgress() || sinceLast <= period) return;
        // Saved so that the next offer measures from here; offers within duration plus cooldown
        // are then ignored, and calling after every win does no harm.
        host.Store.Set(HappyHoursStartKey, Time.Now);
        SeasonEventService.TurnOnHappyHours();
    }

    public SeasonEventPreviewSettings Preview() => new() { HeaderText = "NEW SEASON!", IsPetRewarded = IsPetOffered };

    /// <summary>
    /// A snapshot: whether the pet is offered is settled during this call, and texts, pictures and
    /// main reward follow it together. Callers should ask again after the pool or the season has
    /// changed. The highest level is given as an index, 29 for 30 levels.
    /// </summary>
    public SeasonEventSettings Settings() => new()
    {
        Title = "AUTUMN CLIMB",
        Nameplate = IsPetOffered ? "Win Birk the beaver!" : "Win a heap of gems!",
        MaxLevel = Levels - 1,
        PointsPerLevel = PointsPerLevel,
        PointsPerBonus = PointsPerBonus,
        FreeReawards = Track(Category.Simple, FreeReward),
        PassReawards = Track(Category.Pass, PassReward),
        MainReaward = new()
        {
            category = Category.Main,
            type = IsPetOffered ? PetSkin : SeasonEventRewardType.Currency,
            reward = GemHeap(500),
            rewardPoolLists = [SeasonPets],
        },
        BonusReawards = new() { category = Category.Bonus, type = SeasonEventRewardType.Currency, reward = GemHeap(50) },
        MainRewardPreview = Assets.Load<SceneObject>(IsPetOffered ? SeasonContent.PetPreview : SeasonContent.GemsPreview),
        MainRewardBarIcon = EventSprites.Of(IsPetOffered ? "badge-main" : "badge-bonus"),
        BonusRewardBarIcon = EventSprites.Of("badge-bonus"),
        InfoPopupSettings = new() { RewardImage = EventSprites.Of(IsPetOffered ? "pet-beaver" : "gem-heap"), HasPet = IsPetOffered },
        SpinRouletteGemsSettings = prizes.SingleSpin(),
        SpinRouletteWeaponSkinSettings = prizes.SingleSpin(Weapons),
        SpinRouletteCharacterSkinSettings = prizes.SingleSpin(Heroes),
        PowerMeterSettings = prizes.PowerMeter(isSingleStrike: true),
        OnGetCurrencyReaward = prizes.Credit,
    };

    static List<SeasonEventReward> Track(Category category, Func<int, SeasonEventReward> rewardOfLevel)
    {
        // The list must be made here. A lazy query would create new rewards on each pass, and the
        // categories set below would be lost.
        var track = Enumerable.Range(0, Levels).Select(rewardOfLevel).ToList();
        track.ForEach(reward => reward.category = category);
        return track;
    }

    /// <summary>
    /// Levels count from 0 and the pattern repeats every ten. The last case takes those ending in
    /// 0, 4, 6 and 9, and its coins grow along the track: level 14 gives 100 + 140 = 240.
    /// </summary>
    static SeasonEventReward FreeReward(int level) => (level % 10) switch
    {
        1 => Amount(Hammers(2)),
        2 => new() { type = SeasonEventRewardType.PowerMeter },
        3 or 7 => Amount(Rolls(3)),
        5 => Amount(Gems(10)),
        8 => Amount(Hammers(4)),
        _ => Amount(Coins(100 + 10 * level)),
    };

    /// <summary>
    /// Same pattern of ten, with levels ending in 0, 5 and 8 in the last case: level 25 gives 45
    /// gems.
    /// </summary>
    static SeasonEventReward PassReward(int level) => (level % 10) switch
    {
        1 => new() { type = SpinRouletteGems },
        2 => Amount(Hammers(10)),
        3 => new() { type = CharacterSkin, reward = Gems(60), rewardPoolLists = [Heroes] },
        4 => new() { type = SpinRouletteWeaponSkin },
        6 => Amount(Rolls(8)),
        7 => new() { type = SpinRouletteCharacterSkin },
        9 => new() { type = WeaponSkin, reward = Gems(40), rewardPoolLists = [Weapons] },
        _ => Amount(Gems(20 + level)),
    };

    /// <summary>
    /// Leaves the category unset, as the other rewards of a track do; Track fills it in.
    /// </summary>
    static SeasonEventReward Amount(Reward reward) => new() { type = SeasonEventRewardType.Currency, reward = reward };
}
