using Engine;
using Engine.Interface;
using Engine.Rendering;
using Modules.General.Abstraction;
using Modules.UiKit;
using static Modules.UiKit.UiScreenResultUnlock;

namespace Game.Tests.Metagame.Rewards;

/// <summary>The result screen with what the game's own settings never ask for: the stars first, their video, and content targets.</summary>
public sealed class ResultUnlockTests : BoothTest
{
    readonly List<string> events = [];

    public ResultUnlockTests() => Ads.Offers[RewardedVideoPlacements.ResultStars] = RewardedVideoShowingAdsState.Rewarded;

    static Sprite? NextSprite => Assets.Load<Sprite>("icons/gem");

    [Theory]
    [InlineData(true, 3, "stars 2, stars -3, prize, coins 50, hide")]
    [InlineData(false, 3, "stars 2, coins 50, stars -3, prize, hide")]
    [InlineData(false, 1, "stars 2, coins 50, stars -1, prize, hide")]             // reached before this level
    public void AReachedContentTargetGivesItsPrizeEvenIfThePlayerSkips(bool starsFirst, int target, string expected)
    {
        var screen = Open(new(events, starsFirst, StarsRewardType.Content, target));
        if (!starsFirst) TakeCoins(screen);
        WaitFor(() => screen.starsCountLabel.Text == $"3/{target}");
        Play(.6f);
        screen.starsContinueButton.Click();
        WaitFor(() => Popup != null);
        Assert.DoesNotContain($"stars -{target}", events);      // or the prize would be lost if the game ended now
        Collect();
        Assert.Equal(($"{3 - target}/10", NextSprite), (screen.starsCountLabel.Text, screen.rewardImage.Sprite));
        if (starsFirst) TakeCoins(screen);
        Play(1);
        Assert.Equal(expected, string.Join(", ", events));
    }

    [Theory]
    [InlineData(9, "6/9", false)]
    [InlineData(5, "6/5", true)]
    public void AVideoAddsThreeStarsOnceAndLeavesOneWayOn(int target, string count, bool canBuild)
    {
        var screen = Open(new(events, FirstShowStarsReward: false, StarsRewardType.Builder, target));
        TakeCoins(screen);
        Play(3);
        FailVideos(screen.starsRewardedButton);
        Press(screen.starsRewardedButton.rewardButton);
        Play(3);
        Assert.Equal((count, canBuild, !canBuild),
            (screen.starsCountLabel.Text, screen.builderButton.IsActive, screen.starsContinueButton.IsActive));
        (canBuild ? screen.builderButton : screen.starsContinueButton).Click();
        Assert.Equal("stars 2, coins 50, stars 3, hide", string.Join(", ", events));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheVideoIsNotOfferedAgainBetweenTwoPrizes(bool starsFirst)
    {
        var screen = Open(new(events, starsFirst, StarsRewardType.Content, Target: 5, NextTarget: 1));
        if (!starsFirst) TakeCoins(screen);
        WaitFor(() => screen.starsRewardedButton.rewardButton!.AcceptsInput);
        Press(screen.starsRewardedButton.rewardButton);
        Collect();
        Assert.Equal((1, false), (events.Count("prize".Equals), screen.starsRewardedButtonObject.IsActive));
        Collect();
        Assert.Equal(2, events.Count("prize".Equals));
    }

    [Theory]
    [InlineData(StarsRewardType.None)]
    [InlineData(StarsRewardType.Builder)]
    [InlineData(StarsRewardType.Content)]
    public void TheScreenCanBeLeftWhateverItsStarsAreFor(StarsRewardType kind)
    {
        foreach (int target in (int[])[0, 1, 3, 5, 9])
            foreach (bool isStarsFirst in (bool[])[false, true])
                foreach (bool takesVideos in (bool[])[false, true])
                {
                    var screen = Open(new([], isStarsFirst, kind, target));
                    for (int second = 0; second < 20 && screen.SceneObject.IsActive; second++)
                    {
                        var window = Popup != null ? (Component)Popup : screen;
                        var buttons = window.GetComponentsInChildren<Button>().Where(static button => button.AcceptsInput);
                        (takesVideos ? buttons.FirstOrDefault() : buttons.LastOrDefault())?.SendClick();
                        Play(1);
                    }
                    Assert.False(screen.SceneObject.IsActive, $"target {target}, stars first {isStarsFirst}, videos {takesVideos}");
                }
    }

    [Fact]
    public void LeavingForTheBuilderBeforeTheCoinsPartPaysTheCoins()
    {
        var screen = Open(new(events, FirstShowStarsReward: true, StarsRewardType.Builder, Target: 3));
        Play(4);
        Press(screen.builderButton);
        Assert.Equal("stars 2, coins 50, hide", string.Join(", ", events));
    }

    [Fact]
    public void TheButtonsCanShowTheBonusInsteadOfTheMultiplier()
    {
        var template = Assets.Load<UiScreenResultUnlock>(UiItemTemplate.Screens + UiScreenType.ResultUnlock)!;
        template.showValuesOnButtons = true;
        var screen = Open<UiScreenResultUnlock>(UiScreenType.ResultUnlock,
            new ResultUnlockSettings { CoinsReward = 50, CoinsRewardMultiplier = 3 });
        Assert.Equal("+100", screen.moneyRewardMultiplierLabel.Text);
    }

    UiScreenResultUnlock Open(Settings settings) => Open<UiScreenResultUnlock>(UiScreenType.ResultUnlock, settings);

    void TakeCoins(UiScreenResultUnlock screen)
    {
        WaitFor(() => screen.coinsRewardButtonGroup.Alpha == 1);
        Press(screen.coinsRewardedButton.skipButton);
        Play(1.1f);
    }

    /// <summary>A level with 50 coins and 2 stars, for a player who has 1 star.</summary>
    sealed record Settings(List<string> Events, bool FirstShowStarsReward, StarsRewardType StarsRewardType, int Target, int NextTarget = 10)
        : IResultUnlockSettings
    {
        public int CurrentStarsCount => 1;
        public int StarsReward => 2;
        public int CurrentShapeStarsCount => Target;
        public Func<int> NextShapeStarsCount => () => NextTarget;
        public int CoinsReward => 50;
        public RewardImageSettings? RewardImageSettings => null;
        public Func<RewardImageSettings> NextRewardImageSettings => static () => new() { rewardImage = NextSprite };
        public int CoinsRewardMultiplier => 2;
        public bool FillBuilderRewardSettings => false;
        public Func<int> GetCurrency => static () => 0;
        public Action<int>? OnGetStars => stars => Events.Add($"stars {stars}");
        public Action<int>? OnGetCoins => coins => Events.Add($"coins {coins}");
        public Action? OnRewardComplete => () => Events.Add("prize");
        public Action? OnHide => () => Events.Add("hide");
        public string? BeforeScreenAdPlacement => null;
        public string? AfterScreenAdPlacement => null;
        public bool ShouldUseTransitionOnInterstitial => false;
        public int TransitionViewIndex => 0;
    }
}
