using Engine;
using Metagame.Advertising;
using Modules.General.Abstraction;
using Modules.General.ServicesInitialization;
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
