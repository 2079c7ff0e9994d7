using static Modules.UiKit.UiScreenResultUnlock;

namespace Modules.UiKit;

/// <inheritdoc cref="IResultUnlockSettings"/>
public sealed class ResultUnlockSettings : IResultUnlockSettings
{
    public int CurrentStarsCount { get; set; }
    public int StarsReward { get; set; }
    public int CurrentShapeStarsCount { get; set; }
    public Func<int> NextShapeStarsCount { get; set; } = static () => 0;
    public int CoinsReward { get; set; }
    public RewardImageSettings? RewardImageSettings { get; set; }
    public Func<RewardImageSettings> NextRewardImageSettings { get; set; } = static () => new();
    public int CoinsRewardMultiplier { get; set; }
    public bool FirstShowStarsReward => false;
    public StarsRewardType StarsRewardType => StarsRewardType.Builder;
    public bool FillBuilderRewardSettings => true;
    public Func<int> GetCurrency { get; set; } = static () => 0;
    public Action<int>? OnGetStars { get; set; }
    public Action<int>? OnGetCoins { get; set; }
    public Action? OnRewardComplete { get; set; }
    public Action? OnHide { get; set; }
    public string? BeforeScreenAdPlacement => "BeforeResult";
    public string? AfterScreenAdPlacement => "AfterResult";
    public bool ShouldUseTransitionOnInterstitial => false;
    public int TransitionViewIndex => 0;
}
