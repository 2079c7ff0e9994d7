using Engine;
using Modules.UiKit;
using static Modules.UiKit.UiScreenResultUnlock;

/// <summary>What a won level pays, and into which pocket.</summary>
public sealed class CustomResultUnlockSettings : IResultUnlockSettings
{
    const int UsualMultiplier = 2;

    /// <summary>Coins that were won and not yet taken.</summary>
    const string UnpaidCoinsKey = "unpaid_result_coins";

    /// <summary>Pays what the last run of the game still owes, if it ended before the player took his coins.</summary>
    public CustomResultUnlockSettings()
    {
        if (Preferences.HasKey(UnpaidCoinsKey)) Pay(Preferences.GetInt(UnpaidCoinsKey));
    }

    static GameplayRoom? Level => GameplayRoom.Current;
    static Inventory Inventory => Env.Instance.Inventory;

    public string? BeforeScreenAdPlacement => "BeforeResult";
    public string? AfterScreenAdPlacement => "AfterResult";
    public bool ShouldUseTransitionOnInterstitial => false;
    public int TransitionViewIndex => 0;

    /// <summary>Fixed when the game starts.</summary>
    public int CoinsRewardMultiplier { get; } =
        (int)(Env.Instance.CustomRVSettingsAbTestData.GetRvPlacementAbTestData(RewardedVideoPlacements.ResultCoins)?.RvSettings.RewardValue ?? UsualMultiplier);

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
    public Action<int>? OnGetStars => static amount => Inventory.Stars.TryAdd(amount);
    public Action<int>? OnGetCoins => Pay;
    public Action? OnRewardComplete => null;
    public Action? OnHide => null;

    /// <summary>The coins are on the screen now, and can be taken.</summary>
    public void OweCoins() => Preferences.SetInt(UnpaidCoinsKey, CoinsReward);

    static void Pay(int amount)
    {
        Inventory.Coins.TryAdd(amount);
        Preferences.DeleteKey(UnpaidCoinsKey);
    }
}
