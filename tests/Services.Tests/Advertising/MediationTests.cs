using Engine;
using Engine.Hosting;
using Engine.Interface;
using Metagame.Advertising;
using Modules.General;
using Modules.General.Abstraction;
using Modules.General.ServicesInitialization;
using Modules.General.Utilities;
using Modules.Max;
using Newtonsoft.Json.Linq;

namespace ServiceTests;

public sealed class MediationTests : AdTest
{
    [Fact]
    public void FailedLoadsBackOffUntilOneSucceeds()
    {
        var answers = new List<double>();
        Ads.OnAdRespond += (_, _) => answers.Add(Time.Game);
        Library.FailLoads(true);
        Start([new MaxAdvertisingServiceImplementor()]);
        Play(150);
        Library.FailLoads(false);
        Play(45);
        Assert.Equal([2, 4, 8, 16, 32, 64, 64], Waits());

        answers.Clear();
        Library.FailLoads(true);
        Request(AdModule.RewardedVideo);
        CloseSpot();
        Play(3);
        Assert.Equal([2], Waits());

        IEnumerable<int> Waits() => answers.Zip(answers.Skip(1), (one, next) => (int)(next - one));
    }

    [Fact]
    public void FailedRefreshesOfTheBannerDoNotMultiplyItsRetries()
    {
        const int longestWait = 64, refreshes = 3;
        StartMediation();
        Library.FailLoads(true);
        Play(5 * longestWait);
        int loads = 0;
        Ads.OnAdRespond += (_, _) => loads++;
        Library.FailLoads(false);
        Play(longestWait);
        Assert.InRange(loads, 1, refreshes + 1);
        Assert.True(Ads.IsBannerShowing);
    }

    [Fact]
    public void WithoutAKeyItReportsAFailureAndNoVideoIsOffered()
    {
        QvMaxSettings.Instance.SdkKey = "";
        InitializationStatus? status = null;
        Ads.OnInitialized += reported => status = reported;
        Start([new MaxAdvertisingServiceImplementor()], new CustomRVSettingsAbTestData());
        Play(.1f);
        Assert.Equal(InitializationStatus.Failed, status);
        Assert.Equal(RewardedVideoShowingAdsState.None, Ads.GetPlacementSettings("ResultCoinsReward").showAdsState);
        TakeErrors();
    }

    [Fact]
    public void AWithdrawnConsentReachesTheLibrary()
    {
        StartMediation();
        QvMaxManager.SetUserConsent(false);
        Assert.False(Library.Consent);
    }

    [Theory]
    [InlineData(true, "player", "player")]
    [InlineData(true, AdvertisingIdentifierService.DefaultAdvertisingId, null)]
    [InlineData(false, "player", null)]
    public void OnlyARealAdvertisingIdReachesTheLibraryAndOnlyWithConsent(bool consent, string id, string? expected)
    {
        AdvertisingId.Provider = answer => answer(id, true, null);
        Services.CreateServiceSingleton<IAdvertisingIdentifier, AdvertisingIdentifierService>();
        var service = new MaxAdvertisingServiceImplementor();
        service.SetUserConsent(consent);
        service.Initialize();
        Play(.1f);
        Assert.Equal(expected, Library.UserId);
    }

    [Fact]
    public void TheDebuggerMakesShowsFail()
    {
        StartMediation();
        QvMaxManager.ShowMediationDebugger();
        Assert.StartsWith("Rewarded: loaded", SystemPopup.Current!.Text);
        SystemPopup.Current.Press(SystemPopup.Negative);
        SystemPopup.Current!.Press(SystemPopup.Positive);
        Request(AdModule.RewardedVideo);
        Assert.Equal([AdActionResultType.Error], Answers);
        Assert.Null(SystemPopup.Current);
    }

    [Fact]
    public void EverySpotPlaysToItsPunchlineAndLeavesARevenueRecord()
    {
        StartMediation();
        var events = EventLog.Register();
        foreach (var _ in Spot.All)
        {
            Request(AdModule.RewardedVideo, "Chest");
            Play(SpotView.Duration);
            Assert.True(SpotView.Current!.punchline.IsActive);
            Play(1);
        }
        var record = JObject.Parse(events.First(sent => sent.Name == "af_max_ilrd_revenue").Parameters!["impression_json_data"]);
        Assert.Equal(("RewardedVideo", "house-rewarded", "Chest"),
            ((string?)record["ad_format"], (string?)record["max_ad_unit_id"], (string?)record["third_party_ad_placement_id"]));
    }
}
