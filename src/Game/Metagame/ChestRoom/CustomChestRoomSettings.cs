using Engine;
using Engine.Rendering;
using Metagame;
using Modules.UiKit;

/// <summary>The prizes of the nine chests: eight handfuls of coins and one item.</summary>
public sealed class CustomChestRoomSettings : IChestRoomSettings
{
    /// <summary>The best prize is in the fourth, fifth or sixth chest: never within the three keys that the player brings.</summary>
    public const int MinBestPrizeIndex = 3, MaxBestPrizeIndex = 6;

    const int CoinChests = 8;

    public List<Reward>? CurrencyRewards => GetPrizes();
    public string[] RewardsPoolLists { get; } = [PrizeLists.NineChests];
    public int BestPrizeOpenIndex => GameRandom.Range(MinBestPrizeIndex, MaxBestPrizeIndex);
    public Func<Reward> GetCurrencyForBestReward => static () => new() { Id = Prizes.CoinsId, Amount = Amounts[^1], Icon = CoinSprite };
    public Func<int> GetMoney => static () => Env.Instance.Inventory.Coins.Count;
    public Func<int> GetKeys => static () => Env.Instance.Inventory.Keys.Count;
    public Action<int> AddKeys => AddKeysHandler;
    public Action<Reward>? OnClaimedCallback => OnClaimedHandler;
    public Action? OnScreenHide => static () => { };
    public bool ShouldSkipReservedReward => true;
    public bool ShouldReserveReward => true;

    static List<int> Amounts => Env.Instance.ABTestData.chestsRoomRewardCoins;

    static Sprite? CoinSprite => Env.Instance.Config.UIConfig.CoinsIconSprite;

    /// <summary>Called when the room is entered. There is nothing to prepare: each read of the prizes makes them anew.</summary>
    public void GeneratePrizes() { }

    static List<Reward> GetPrizes() =>
    [
        .. Enumerable.Range(0, CoinChests)
            .Select(static i => Reward.CreateCurrencyReward(Amounts[i % Amounts.Count], CoinSprite, Prizes.CoinsId, contentType: "")),
    ];

    static void AddKeysHandler(int amount)
    {
        Env.Instance.Inventory.Keys.TryAdd(amount);
        Env.Instance.Taptic.Make(HapticPreset.LightImpact);
    }

    static void OnClaimedHandler(Reward prize) => Prizes.CreditAndSave(prize);
}
