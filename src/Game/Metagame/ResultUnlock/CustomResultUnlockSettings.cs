using Modules.UiKit;
using static Modules.UiKit.UiScreenResultUnlock;

/// <summary>The settings of the result screen: the coins and stars of a won level, and how they are credited.</summary>
public sealed class CustomResultUnlockSettings : IResultUnlockSettings
{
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
    public Action<int>? OnGetStars => Inventory.Unpaid.PayStars;
    public Action<int>? OnGetCoins => Inventory.Unpaid.PayCoins;
    public Action? OnRewardComplete => null;
    public Action? OnHide => null;
}
