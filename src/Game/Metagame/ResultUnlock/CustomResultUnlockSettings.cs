using Engine;
using Gameplay;
using Modules.UiKit;
using static Modules.UiKit.UiScreenResultUnlock;

/// <summary>The settings of the result screen: the coins and stars of a won level, and how they are credited.</summary>
public sealed class CustomResultUnlockSettings : IResultUnlockSettings
{
    /// <summary>The preference keys of rewards that are won but not credited yet.</summary>
    const string UnpaidCoinsKey = "unpaid_result_coins", UnpaidStarsKey = "unpaid_result_stars";

    /// <summary>Credits the rewards that the last run left unpaid.</summary>
    public CustomResultUnlockSettings()
    {
        if (Preferences.HasKey(UnpaidCoinsKey)) PayCoins(Preferences.GetInt(UnpaidCoinsKey, 0, 0, int.MaxValue));
        if (Preferences.HasKey(UnpaidStarsKey)) PayStars(Preferences.GetInt(UnpaidStarsKey, 0, 0, int.MaxValue));
    }

    static GameplayRoom? Level => GameplayRoom.Current;
    static Inventory Inventory => Env.Instance.Inventory;

    public string? BeforeScreenAdPlacement => "BeforeResult";
    public string? AfterScreenAdPlacement => "AfterResult";
    public bool ShouldUseTransitionOnInterstitial => false;
    public int TransitionViewIndex => 0;

    /// <summary>Fixed when the game starts.</summary>
    public int CoinsRewardMultiplier { get; } = (int)(Env.Instance.CustomRVSettingsAbTestData
        .GetRvPlacementAbTestData(RewardedVideoPlacements.ResultCoins)!.RvSettings.RewardValue);

    public bool FirstShowStarsReward => false;
    public StarsRewardType StarsRewardType => StarsRewardType.Builder;
    public bool FillBuilderRewardSettings => true;
    public int CurrentStarsCount => Inventory.Stars.Count;
    public int StarsReward => Level?.Session?.Stars ?? 0;
    public int CoinsReward => Level?.Session?.Coins ?? 0;

    // The builder names the real target; these only say that there always is one.
    public int CurrentShapeStarsCount => 100;
    public Func<int> NextShapeStarsCount => static () => 90;
    public RewardImageSettings? RewardImageSettings => new();
    public Func<RewardImageSettings> NextRewardImageSettings => static () => new();

    public Func<int> GetCurrency => static () => Inventory.Coins.Count;
    public Action<int>? OnGetStars => PayStars;
    public Action<int>? OnGetCoins => PayCoins;
    public Action? OnRewardComplete => null;
    public Action? OnHide => null;

    /// <summary>Records a level's rewards, so that they survive if the game ends before the result screen credits them.</summary>
    public static void RecordUnpaidRewards(GameplaySession session)
    {
        Preferences.SetInt(UnpaidCoinsKey, session.Coins);
        Preferences.SetInt(UnpaidStarsKey, session.Stars);
        CustomSingleChestSettings.RecordFreeChest();
    }

    static void PayCoins(int amount) => Pay(Inventory.Coins, amount, UnpaidCoinsKey);

    static void PayStars(int amount) => Pay(Inventory.Stars, amount, UnpaidStarsKey);

    static void Pay(Currency currency, int amount, string unpaidKey)
    {
        currency.TryAdd(amount);
        Preferences.DeleteKey(unpaidKey);
    }
}
