using Engine;
using Gameplay;
using Modules.UiKit;
using static Modules.UiKit.UiScreenResultUnlock;

/// <summary>What a won level pays, and into which pocket.</summary>
public sealed class CustomResultUnlockSettings : IResultUnlockSettings
{
    const int UsualMultiplier = 2;

    /// <summary>What was won and is not the player's yet.</summary>
    const string UnpaidCoinsKey = "unpaid_result_coins", UnpaidStarsKey = "unpaid_result_stars";

    /// <summary>Pays what the last run of the game still owes, if it ended before the player had it all.</summary>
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
        .GetRvPlacementAbTestData(RewardedVideoPlacements.ResultCoins)?.RvSettings.RewardValue ?? UsualMultiplier);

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

    /// <summary>Notes what a level has won. From now on it can't be lost, whenever the game ends.</summary>
    public static void RecordUnpaidRewards(GameplaySession session)
    {
        Preferences.SetInt(UnpaidCoinsKey, session.Coins);
        Preferences.SetInt(UnpaidStarsKey, session.Stars);
    }

    static void PayCoins(int amount) => Pay(Inventory.Coins, amount, UnpaidCoinsKey);

    static void PayStars(int amount) => Pay(Inventory.Stars, amount, UnpaidStarsKey);

    static void Pay(Currency pocket, int amount, string debt)
    {
        pocket.TryAdd(amount);
        Preferences.DeleteKey(debt);
    }
}
