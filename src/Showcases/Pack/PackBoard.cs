using Art.Events;
using Engine;
using Modules.UiKit;
using Modules.UiKit.FlowKit.Tessel;
using static Showcases.Pack.PackPrizes;

namespace Showcases.Pack;

/// <summary>The host's side of the board game: the rewards, the move counter, and the ways to more rolls.</summary>
public sealed class PackBoard(PackHost host, PackPrizes prizes, TesselFlowAbTestData tuning)
{
    public const int RollsForVideo = 3, RollsForPurchase = 10, PurchasePrice = 60;

    const string MovesKey = "pack_board_moves", LastVideoKey = "pack_board_last_video";

    /// <summary>All moves of the current event.</summary>
    public int Moves { get => Math.Max(host.Store.Get<int>(MovesKey), 0); set => host.Store.Set(MovesKey, value); }

    /// <summary>Whether the player can still win something in a running event.</summary>
    public static bool IsOpen => MonopolyService.IsMonopolyEventInProgress() && !MonopolyService.AreAllMainRewardsReceived;

    /// <summary>Until the event ends or, while it is not open, until the next one may begin.</summary>
    public static long SecondsLeft => (long)MonopolyService.eventDurationSeconds - MonopolyService.GetSecondsAfterMonopolyEventStart()
        + (IsOpen ? 0 : MonopolyService.eventCooldownSeconds + 1);

    /// <summary>Starts the next event once the cooldown is over, or when the clock was set back.</summary>
    public void Update()
    {
        if (MonopolyService.IsMonopolyEventAvailable() || MonopolyService.GetSecondsAfterMonopolyEventStart() < 0) Start();
    }

    /// <summary>Begins an event with the hero on the first cell, unless one is in progress.</summary>
    public void Start()
    {
        if (MonopolyService.IsMonopolyEventInProgress()) return;
        MonopolyService.TryResetMonopolyEventServiceState();
        Moves = 0;
    }

    public MonopolySettings Settings() => new()
    {
        ReawardsOnBoard =
        [
            Gems(10), Coins(20), Coins(30), Hammers(1), Coins(150), Coins(20), Gems(2), Coins(40),
            Rolls(2), Coins(25), Hammers(1), Coins(50), Hammers(3), Coins(30), Gems(3), Coins(60),
        ],
        GetMovesAmountInOneLap = static () => BoardRing.Count,
        LapsAmountForReward = [2, 4, 6, 8],
        GetMaxLapsAmountForReward = static () => 8,
        LapsRewardsType = [RewardType.Currency, RewardType.Currency, RewardType.Currency, RewardType.Content],
        CurrencyLapsReawards = [Coins(500), Hammers(10), Gems(80), Gems(200)],
        GetLapsRewardPoolLists = static _ => [Heroes],
        GetRollCurrency = () => host.Balance(CurrencyKeys.Rolls),
        OnMadeRoll = () => host.Add(CurrencyKeys.Rolls, -1),
        RollCurrencyAmountForRw = RollsForVideo,
        OnWatchedAddForFreeRollCurrency = () => prizes.Credit(Rolls(RollsForVideo)),
        RvButtonCooldownSeconds = tuning.MonopolyRvButtonCooldownSeconds,
        OnLookedRv = () => host.Store.Set(LastVideoKey, Time.Now),
        GetLookedRvTime = () => host.Store.Get<DateTime>(LastVideoKey),
        RollCurrencyAmountForPurchase = RollsForPurchase,
        RollCurrencyPurchasePrice = PurchasePrice,
        IsPurchasePossible = () => host.Balance(CurrencyKeys.Hard) >= PurchasePrice,
        OnBoughtMainCurrency = () =>
        {
            host.Add(CurrencyKeys.Hard, -PurchasePrice);
            prizes.Credit(Rolls(RollsForPurchase));
        },
        GetMonopolyCharacterPositionOnBoard = () => Moves,
        IncreaseCharacterPositionOnBorad = () => Moves++,
        OnGetCurrencyReaward = prizes.Credit,
    };
}
