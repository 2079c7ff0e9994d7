using Engine;
using Engine.Hosting;
using Metagame.Advertising;
using Modules.Advertising;
using Modules.General.Abstraction;
using Modules.Max;
using Showcases;
using Showcases.Advertising;
using static Modules.General.Abstraction.AdActionResultType;

namespace ServiceTests;

public sealed class ManagerTests : AdTest
{
    [Theory]
    [InlineData(AdModule.RewardedVideo, 5, false, Success)]
    [InlineData(AdModule.RewardedVideo, 4.2f, false, Success)]
    [InlineData(AdModule.RewardedVideo, 3.8f, false, Skip)]
    [InlineData(AdModule.RewardedVideo, 0, true, Error)]
    [InlineData(AdModule.Interstitial, 5, false, Skip)]
    [InlineData(AdModule.Interstitial, 0, true, Error)]
    public void AShowIsAnsweredOnceWhenSoundBannerAndTimeAreBack(AdModule module, float watched, bool fails, AdActionResultType expected)
    {
        var sound = KitServices.StartSound();
        StartMediation();
        Library.FailShows(fails);
        var answers = new List<(AdActionResultType, bool, bool, bool)>();

        Ads.TryShowAdByModule(module, "Default",
            result => answers.Add((result, sound.IsSoundEnabled, Library.Banner.IsShown, Time.IsSuspended)));
        if (!fails) Assert.Equal((false, false, true), (sound.IsSoundEnabled, Library.Banner.IsShown, Time.IsSuspended));
        Play(watched);
        if (SpotView.Current != null) CloseSpot();
        Play(6);
        // Some libraries report an end twice.
        foreach (var unit in Ads.GetService<MaxAdvertisingServiceImplementor>()!.SupportedAdsModules) unit.Invoke_OnAdHide(expected, "", "");

        Assert.Equal([(expected, true, true, false)], answers);
        Assert.True(Ads.IsAdModuleByPlacementAvailable(AdModule.RewardedVideo, "Any"));
    }

    [Fact]
    public void RefusalsAreAnsweredAtOnceAndReported()
    {
        StartMediation();
        var events = EventLog.Register();
        Network.Reachability = NetworkReachability.NotReachable;
        Play();
        Request(AdModule.RewardedVideo, "Offline");
        Network.Reachability = NetworkReachability.ReachableViaLocalAreaNetwork;
        Play();
        Request(AdModule.Banner);
        Request(AdModule.Interstitial);
        Request(AdModule.RewardedVideo, "Busy");

        Assert.Equal([NoInternet, Success, NotAvailable], Answers);
        Assert.Equal(["Offline NoInternet", "Busy NoAdAvailable"], events.Where(sent => sent.Name == "max_video_availability_check")
            .Select(sent => $"{sent.Parameters!["placement"]} {sent.Parameters["error_description"]}"));
        Assert.Contains("max_interstitial_show", events.Names);
        Assert.DoesNotContain("max_banner_availability_check", events.Names);
    }

    [Fact]
    public void ARequestForABannerHearsWhatItsServiceReportsLaterOrThatItIsHidden()
    {
        var service = new MaxAdvertisingServiceImplementor();
        var banner = new SlowBanner(service);
        service.SupportedAdsModules.Insert(0, banner);
        Start([service]);
        Request(AdModule.Banner);
        Assert.Empty(Answers);
        banner.Invoke_OnAdShow(Error, 0, "", "");
        Assert.Equal([Error], Answers);
        Request(AdModule.Banner);
        Ads.TryHideAdByModule(AdModule.Banner);
        Assert.Equal([Error, NotAvailable], Answers);
    }

    [Fact]
    public void TheOfflineOptionRefusesVideos()
    {
        LaunchOptions.Current = LaunchOptions.Parse(["--offline"]);
        StartMediation();
        Request(AdModule.RewardedVideo);
        Assert.Equal([NoInternet], Answers);
    }

    [Fact]
    public void RequestsThatMakeNoSenseAreAnsweredAndReportedAsErrors()
    {
        StartMediation();
        Request(AdModule.None);
        Ads.TryHideAdByModule(AdModule.None, Answers.Add);
        Assert.Throws<NotImplementedException>(() => Ads.TryHideAdByModule(AdModule.RewardedVideo, Answers.Add));
        Assert.Throws<NotImplementedException>(() => Ads.TryHideAdByModule(AdModule.Interstitial, Answers.Add));
        Assert.NotNull(Ads.GetService<MaxAdvertisingServiceImplementor>());
        Assert.Null(Ads.GetService<SupportedAdSimulator>());

        Assert.Equal([NotAvailable, Error, Error, Error], Answers);
        Assert.Equal(["None is not implemented!", "None is not implemented!", "Service with type SupportedAdSimulator is empty"],
            TakeErrors());
    }

    [Fact]
    public void ClicksAreReportedWithTheirPlacementAndOnlyFullScreenAdsExpire()
    {
        StartMediation();
        var clicked = new List<AdModule>();
        Ads.OnAdClick += clicked.Add;
        Request(AdModule.RewardedVideo, "Chest");
        var events = EventLog.Register();

        SpotView.Current!.setButton.Click();
        foreach (var module in Ads.GetService<MaxAdvertisingServiceImplementor>()!.SupportedAdsModules) module.Invoke_OnAdExpire(7, "unit");

        Assert.Equal([AdModule.RewardedVideo], clicked);
        Assert.Equal(["max_video_click", "max_interstitial_expire", "max_video_expire"], events.Names);
        Assert.Equal("Chest", events[0].Parameters!["placement"]);
    }

    [Fact]
    public void InterstitialsKeepTheirLevelTheirPauseAndTheirLocks()
    {
        Player.CurrentPlayerLevel = 1;
        StartMediation();
        Assert.Equal((false, true, false), (IsInterstitialAvailable(), IsInterstitialAvailable("9ChestInterstitial"), Ads.IsBannerShowing));
        Player.CurrentPlayerLevel = 2;
        Assert.Equal((true, true, false, true), (IsInterstitialAvailable("Unknown"), IsInterstitialAvailable("BeforeResult"),
            IsInterstitialAvailable("AfterResult"), Ads.IsBannerShowing));

        Request(AdModule.RewardedVideo);
        CloseSpot();
        Play(10);
        Request(AdModule.Interstitial, "9ChestInterstitial");
        Assert.Equal([Skip, NotAvailable], Answers);
        Play(21);
        Ads.LockAd(AdModule.Interstitial, "reason");
        Ads.LockAd(AdModule.Interstitial, "reason");
        Ads.UnlockAd(AdModule.Interstitial, "reason");
        Assert.False(IsInterstitialAvailable());
        Ads.UnlockAd(AdModule.Interstitial, "reason");
        Assert.True(IsInterstitialAvailable());
    }

    [Fact]
    public void DeletedDataEndsAllAds()
    {
        StartMediation();
        Player.DeletePersonalData();
        Assert.False(Library.Banner.IsShown);
        Player.CurrentPlayerLevel++;
        Request(AdModule.RewardedVideo);
        Request(AdModule.Interstitial);
        Assert.Equal([NotAvailable, NotAvailable], Answers);
        Assert.False(Library.Banner.IsShown);
    }

    [Fact]
    public void InactivityAndComingBackShowInterstitials()
    {
        Rules.isNeedShowInactivityInterstitial = true;
        StartMediation();
        Ads.CreateInactivityTimer(null);
        Play(50);
        Pointers.Report(0, new(1, 600), true);
        Pointers.Report(0, new(1, 600), false);
        Play(59);
        Assert.Null(SpotView.Current);
        Play(2);
        CloseSpot();
        Assert.Equal(0, Ads.InactivityTime);

        Play(31);
        Visibility.IsVisible = false;
        Play(1);
        Assert.Null(SpotView.Current);
        Visibility.IsVisible = true;
        Play(.1f);
        Assert.NotNull(SpotView.Current);
    }

    [Fact]
    public void PlacementChecksAndSteadyFramesAllocateNothing()
    {
        Rules.isNeedShowInactivityInterstitial = true;
        StartMediation();
        Ads.CreateInactivityTimer(() => IsInterstitialAvailable() && Ads.IsAdModuleByPlacementAvailable(AdModule.Banner, "Default")
            && Ads.IsAdModuleByPlacementAvailable(AdModule.RewardedVideo, "Any"));
        PlayWithoutAllocating();
        Assert.True(Ads.IsBannerShowing && Ads.InactivityTime > 0);
    }

    [Fact]
    public void ADerivedPlacementAsksByPriorityAndThenBothCheckers()
    {
        var asked = new List<string>();
        var parent = new AdPlacementSpec(AdModule.Banner, "parent", [Check("last", 9), Check("first", -9)], Note("parent's", true));
        var derived = new AdPlacementSpec("child", parent, [Check("middle", 0)], Note("own", false));
        Assert.False(derived.IsAvailable);
        Assert.Equal(["first child", "middle child", "last child", "own child", "parent's child"], asked);

        AdAvailabilityParameter Check(string name, int priority) => new(AdModule.Banner, name, Note(name, true), priority);

        Func<string, bool> Note(string name, bool passes) => placement =>
        {
            asked.Add($"{name} {placement}");
            return passes;
        };
    }

    [Fact]
    public void AManifestsLastPlanOfANameWinsAndOneThatItLacksKeepsItsPreset()
    {
        var presets = new CustomRVSettingsAbTestData();
        Tune(presets, """
            { "customRewardSettings": [
                { "PlacementName": "RouletteReward", "RvSettings": { "RewardValue": 1 } },
                { "PlacementName": "RouletteReward", "RvSettings": { "RewardValue": 2 } }] }
            """);
        Start([new MaxAdvertisingServiceImplementor()], presets);
        Assert.Equal(2, Ads.GetPlacementSettings("RouletteReward").reward);
        Assert.Equal(RewardedVideoShowingAdsState.Rewarded, Ads.GetPlacementSettings("ResultCoinsReward").showAdsState);
    }

    [Fact]
    public void ARewardPlanRunsThroughItsMainListAndThenLoops()
    {
        var plans = new AdsRewardedVideoPlacementsController(new()
        {
            ["looping"] = AdsRewardedVideoPlacementsController.DefaultRewardSettings,
            ["ending"] = new() { RewardedLoop = [] },
        });
        Assert.Equal([0, 2, 0, 1, 1, 0, 1],
            Enumerable.Range(1, 7).Select(level => (int)plans.GetPlacementSettings("looping", level).showAdsState));
        Assert.Equal(RewardedVideoShowingAdsState.None, plans.GetPlacementSettings("ending", 5).showAdsState);
        Assert.Throws<ArgumentException>(() => plans.GetPlacementSettings("looping", 0));
    }

    sealed class SlowBanner(IAdvertisingService service) : BannerModuleImplementor(service)
    {
        public override bool IsBannerAvailable { get; set; } = true;

        public override void ShowBanner(string placementName) { }
        public override void HideBanner() => Invoke_OnAdHide(AdActionResultType.Success, "", "");
    }
}
