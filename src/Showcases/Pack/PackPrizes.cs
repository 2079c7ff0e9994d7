using Art.Events;
using Modules.UiKit;
using Modules.UiKit.FlowKit.Tessel;

namespace Showcases.Pack;

/// <summary>The host's rewards: how they look, how they are credited, and what its wheels and its power meter offer.</summary>
public sealed class PackPrizes(PackHost host, TesselFlowAbTestData tuning)
{
    /// <summary>Lists of the rewards pool; see "PackRewards.json".</summary>
    public const string Heroes = "Heroes", Weapons = "Weapons", Pets = "Pets", SeasonPets = "SeasonPets";

    const int SpinPrice = 30;

    /// <summary>Four slots of currency, then four of items.</summary>
    static readonly List<int> slotWeights = [26, 22, 18, 14, 8, 6, 6, 4];

    /// <summary>Raised for everything that is credited.</summary>
    public event Action<Reward>? Credited;

    public static Reward Coins(int amount) => Of(CurrencyKeys.Soft, CurrencyBarLayout.Coins, amount);

    public static Reward Gems(int amount) => Of(CurrencyKeys.Hard, CurrencyBarLayout.Gems, amount);

    public static Reward Hammers(int amount) => Of(CurrencyKeys.Hammers, CurrencyBarLayout.Hammers, amount);

    public static Reward Rolls(int amount) => Of(CurrencyKeys.Rolls, CurrencyBarLayout.Dice, amount);

    public static Reward Points(int amount) => Of(SeasonEventRewardsController.PointsKey, "leaf", amount);

    /// <summary>A large amount of gems, with a picture for large places.</summary>
    public static Reward GemHeap(int amount) => Of(CurrencyKeys.Hard, "gem-heap", amount);

    /// <summary>An item needs nothing more: the pool has marked it as received.</summary>
    public void Credit(Reward reward)
    {
        if (reward.Type == RewardType.Currency) host.Add(reward.Id, reward.Amount);
        Credited?.Invoke(reward);
    }

    /// <summary>The wheel of the main menu.</summary>
    public TesselRouletteSettings DailyWheel()
    {
        var coins = tuning.RouletteCurrencyRewards;
        var wheel = Wheel(slot => slot < coins.Count ? Coins(coins[slot]) : Gems(2 * slot),
            static slot => [slot % 2 == 0 ? Weapons : Heroes]);
        wheel.IsSingleSpinVariant = false;
        return wheel;
    }

    /// <summary>A wheel for one spin, with items from those lists, or only with gems.</summary>
    public TesselRouletteSettings SingleSpin(params string[] lists) => Wheel(static slot => Gems(5 * (slot + 1)), _ => lists);

    public PowerMeterSettings PowerMeter(bool isSingleStrike) => new()
    {
        CurrencyReward = Coins(100),
        GetRewardPoolListsSlot = static slot => [slot == 0 ? Weapons : Heroes],
        GetRewardForSlot = static slot => Gems(20 * slot),
        OnRewardGet = Credit,
        GetMoney = () => host.Balance(CurrencyKeys.Soft),
        CanUseOnlyMegaHit = isSingleStrike,
    };

    public ThreeItemShopScreenSettings Store() => new()
    {
        RewardInfos = [new() { price = 150 }, new() { price = 250 }, new()],
        GetRewardsPoolListsSlot = static _ => [Weapons, Heroes],
        GetRewardForSlot = static slot => Gems(10 * (slot + 1)),
        GetMoney = () => host.Balance(CurrencyKeys.Soft),
        SpendMoney = price => host.Add(CurrencyKeys.Soft, -price),
        OnOpen = Credit,
    };

    static Reward Of(string currency, string picture, int amount) =>
        Reward.CreateCurrencyReward(amount, EventSprites.Of(picture), EventSprites.Spent(picture), currency);

    TesselRouletteSettings Wheel(Func<int, Reward> currencyOfSlot, Func<int, string[]> listsOfSlot) => new()
    {
        PriceForCurrencySpin = SpinPrice,
        RouletteRewardContainers = slotWeights.ConvertAll(static weight => new RouletteRewardContainer(weight)),
        RouletteUpdateInterval = TimeSpan.FromSeconds(tuning.RouletteRefreshInterval),
        GetRewardPoolListsSlot = listsOfSlot,
        GetRewardForSlot = currencyOfSlot,
        GetCurrency = () => host.Balance(CurrencyKeys.Hard),
        SpendCurrency = price => host.Add(CurrencyKeys.Hard, -price),
        OnRewardClaimed = Credit,
        IsSingleSpinVariant = true,
    };
}
