using Engine;
using Engine.Hosting;
using Engine.Interface;
using Engine.Rendering;
using Game.Tests.Metagame;
using Metagame.Advertising;
using Modules.General;
using Modules.General.Abstraction;
using Modules.Max;
using Modules.UiKit;
using Modules.UiKit.FlowKit;
using Showcases.Advertising;
using Showcases.Robots;
using StartUp;
using static Modules.General.Abstraction.AdActionResultType;

namespace Game.Tests.Advertising;

/// <summary>The whole game, played by robots: with ads as shipped, without any, and with all three modules going wrong.</summary>
public sealed class AdsInTheGameTests : WorldTest
{
    const int FirstCoins = 70;
    const float LongestLevel = 240;

    readonly RewardAuditor auditor = new(FirstCoins);
    readonly HashSet<(AdModule, AdActionResultType)> shows = [], hides = [];
    int passed;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AsShippedOnlyVideosShowAndWithoutTheirUnitNoneIsOffered(bool hasVideos)
    {
        if (!hasVideos) QvMaxSettings.Instance.RewardedId = "";
        StartGame().OfferChance = .7f;
        bool wasOffered = false;
        PlayLevels(7, () => wasOffered |= World.Scenes.FindAll<SingleRewardedVideoButton>().Any(video => video.rewardButton!.IsActive));
        Assert.Equal(hasVideos, wasOffered);
        Assert.Equal(hasVideos ? [(AdModule.RewardedVideo, Success)] : [], shows);
    }

    [Fact]
    public void ThirtyLevelsWithFailingAdsLoseAndDoubleNothing()
    {
        const int framesPerWeather = 150;
        ShowcaseAds.EnableAllModules();
        var player = StartGame();
        player.OfferChance = .8f;
        player.EarlyCloseChance = .3f;
        var random = new Random(3);
        PlayLevels(30, () =>
        {
            if (Time.Frame % framesPerWeather != 0) return;
            ShowcaseAds.Library.FailLoads(random.NextSingle() < .2f);
            ShowcaseAds.Library.FailShows(random.NextSingle() < .35f);
            Network.Reachability = random.NextSingle() < .15f ? NetworkReachability.NotReachable
                : NetworkReachability.ReachableViaLocalAreaNetwork;
            if (World.Scenes.Find<SpotBanner>()?.strip.IsActive == true) AssertBannerCoversNoControl();
        });
        Assert.Superset(new HashSet<(AdModule, AdActionResultType)>
        {
            (AdModule.Banner, Success), (AdModule.Interstitial, Success), (AdModule.Interstitial, Error), (AdModule.RewardedVideo, Error),
        }, shows);
        Assert.Superset(new HashSet<(AdModule, AdActionResultType)> { (AdModule.RewardedVideo, Success), (AdModule.RewardedVideo, Skip) },
            hides);
    }

    /// <summary>Every canvas of the game ends above the banner, so a control could only get there by leaving its canvas.</summary>
    void AssertBannerCoversNoControl()
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        foreach (var canvas in World.Scenes.FindAll<Canvas>().Where(canvas => canvas is { IsActive: true, IsRoot: true, IsInWorld: false }))
        {
            canvas.Rect.GetWorldCorners(corners);
            float bottom = canvas.Camera.WorldToScreen(corners[0]).Y + Screen.Margin.Y;
            Assert.True(Screen.BottomInset > 0 && bottom > Screen.BottomInset - 1, $"{canvas} reaches down to {bottom}.");
        }
    }

    MetagamePlayer StartGame()
    {
        Time.Now = new(2030, 6, 1, 12, 0, 0);
        GameRandom.Seed = 3;
        auditor.Watch();
        MainScene.Start();
        PlayUntil(() => Env.Instance?.SDKFlowStates != null);
        Services.AdvertisingManager!.OnAdShow += (module, result) => shows.Add((module, result));
        Services.AdvertisingManager.OnAdHide += (module, result) => hides.Add((module, result));
        Env.Instance.SDKFlow.OnEnterState += state =>
        {
            if (state.StateAlias != State.ResultWin) return;
            passed++;
            auditor.Coins += GameplayRoom.Current!.Session!.Coins;
            auditor.Keys = Math.Min(auditor.Keys + GameplayRoom.Current.Session.Keys, UiScreenChestRoom.MaxKeysValue);
        };
        LevelPlayer.Make();
        var player = MetagamePlayer.Make(startsLevels: true);
        player.MultipliesCoins = true;
        return player;
    }

    void PlayLevels(int count, Action eachFrame)
    {
        float waited = 0;
        for (int last = 0; passed < count || !ScriptedGame.IsInLobby; last = passed)
        {
            float frame = ScriptedGame.AdvanceQuickly();
            eachFrame();
            waited = passed == last ? waited + frame : 0;
            if (waited > LongestLevel)
                Assert.Fail($"Stuck after {passed} levels on {Env.Instance.UIKitScreens.GetActiveScreen<UiScreen>()}.");
        }
        Assert.Null(SpotView.Current);
        var inventory = Env.Instance.Inventory;
        Assert.Equal((count + 1, auditor.Coins, auditor.Keys), (inventory.Level, inventory.Coins.Count, inventory.Keys.Count));
        Assert.Equal(auditor.Items.Order(), inventory.Skin.GetAllPurchased()!.Concat(inventory.Transport.GetAllPurchased()!).Order());
    }
}
