/*
 * Plays promotions as interstitials and in the lobby panel, and checks which ad appears, how it
 * can be left and what is reported. Connect starts the ad manager with the cross-promotion service
 * and returns once both kinds of ad are available. The tests then request an ad or instantiate the
 * panel, move time on, click, and compare the manager's answers with the calls Tracker noted.
 * Server overrides and the values in data are set before Connect, because promotions and media are
 * fetched there.
 */
using Engine;
using Engine.Hosting;
using Engine.Interface;
using Metagame.Advertising;
using Modules.CrossPromo;
using Modules.General.Abstraction;
using Modules.Max;
using Showcases.Advertising;
using Showcases.Online;

namespace ServiceTests;

/// <summary>Cross-promotion from the manager's request to the tracker's calls, against servers on loopback.</summary>
public sealed class CrossPromoTests : AdTest
{
    readonly PromotionServers servers;
    /// <summary>
    /// A first show number of 1 makes the very first interstitial a promotion, which most tests
    /// here count on.
    /// </summary>
    readonly CrossPromoAbTestData data = new() { xPromoFirstInterstitialShowNumber = 1, xPromoIntersititalPresentationOffset = 1 };
    readonly Tracker tracker = new();

    public CrossPromoTests()
    {
        servers = new();
        Keep(servers.Api);
        Keep(servers.Media);
        Rules.delayBetweenInterstitials = 0;
    }

    static CrossPromoService Service => CrossPromoService.Instance;

    /// <summary>
    /// Searched at each access and null when no interstitial is open, so tests also use it to tell
    /// whether a promotion is on screen.
    /// </summary>
    InterstitialViewController? View => World.Scenes.Find<InterstitialViewController>();

    [Fact]
    public void AnInterstitialLeadsFromItsVideoOverThePageToTheStore()
    {
        Connect();
        // The tracker's campaign a&b has to be escaped, or the query would gain a parameter.
        Assert.StartsWith("/api/promotions/v2/grouped?countryCode=US&width=720&height=1280&uaCampaignName=a%26b&idfv=&idKey=advertising_id",
            servers.Api.Requests.Single().Target);
        // Media requests carry no Authorization header.
        Assert.All(servers.Media.Requests, request => Assert.Null(request.Header("Authorization")));

        Request(AdModule.Interstitial);
        Play(3.5f);
        // After 3.5 seconds there is no way out yet; the skip button is used at 5 seconds.
        Assert.Equal((true, false, false), (View!.videoPlayer.IsPlaying, View.skipButton.IsActive, View.closeButton.IsActive));
        Play(1.5f);
        View.skipButton.Click();
        // Skipping opens the promoted page, and only closing that leads to the end card with its
        // own close button.
        World.Scenes.Find<WebViewPanel>()!.closeButton.Click();
        Assert.True(View.endCardImage.IsActive && View.closeButton.IsActive);
        // On the end card this button leads to the store and ends the show, hence the click call
        // and the answer right after it.
        View.videoOverlayButton.Click();
        Play(.1f);

        Assert.Equal([AdActionResultType.Success], Answers);
        Assert.Equal(["impression frog-dash Interstitial", "click frog-dash Interstitial", "XPROMO_INTER_SHOW video_shown True"],
            tracker.Calls);
        // The first request was made by Connect, the second follows the show.
        WaitUntil(() => servers.Api.RequestCount == 2);
    }

    [Theory]
    [InlineData("webp", "html", "jpg")]
    [InlineData("webp")]
    [InlineData("html", "jpg")]
    public void BrokenCreativesLeaveAWayOut(params string[] broken)
    {
        // Either the page is missing, or a media file arrives with a body that is no picture or
        // video.
        foreach (string extension in broken)
            servers.Overrides[extension] = extension == "html" ? ServerReply.Status(404) : ServerReply.Text("ftyp");
        Connect();
        Request(AdModule.Interstitial);
        Play(8);
        // Leaving may take a second close click. View?. allows for an interstitial that is already
        // gone, while one without a close button fails the test.
        for (int clicks = 0; clicks < 2; clicks++)
            View?.GetComponentsInChildren<Button>().Find(button => button.Name == "close")!.Click();
        Play(.1f);
        Assert.Equal([AdActionResultType.Success], Answers);
    }

    [Theory]
    [InlineData(2, 2, 9, "-P-P-P")]
    [InlineData(2, 0, 9, "-P----")]
    [InlineData(3, -1, 3, "--PPP-")]
    public void PromotionsTakeTheirTurnsUpToTheDailyLimit(int first, int offset, int perDay, string expected)
    {
        data.xPromoFirstInterstitialShowNumber = first;
        data.xPromoIntersititalPresentationOffset = offset;
        data.xPromoInterstitialMaxPerDay = perDay;
        ShowcaseAds.EnableAllModules();
        Connect(new MaxAdvertisingServiceImplementor());
        Assert.Equal(expected, string.Concat(expected.Select(_ => ShowOne())));
        // Past a day the limit starts anew, so offset -1 promotes again. The other cases go by the
        // show number, and the seventh show is not one of theirs.
        Time.UtcNow += TimeSpan.FromHours(25);
        Assert.Equal(offset == -1 ? 'P' : '-', ShowOne());

        char ShowOne()
        {
            Play(1.1f);
            // A promotion is ready before each request, so a '-' means that the turn went to the
            // other network and not that none was loaded.
            WaitUntil(() => Service.IsAdAvailable(AdType.Interstitial));
            Request(AdModule.Interstitial);
            Play(.1f);
            bool isPromotion = View != null;
            (View?.closeButton ?? SpotView.Current!.closeButton).Click();
            Play(.1f);
            return isPromotion ? 'P' : '-';
        }
    }

    [Fact]
    public void ThePanelPlaysWhatIsNotInstalledAndGoesOnAfterAClose()
    {
        // With this application installed, the panel has to choose frog-dash.
        NativeCrossPromoUtils.InstalledApplications.Add("shark-snack");
        Connect();
        var template = Assets.Load<InGameVideoViewController>(CrossPromoLayouts.PanelTemplate)!;
        var canvas = Canvas.Make("Lobby").Transform;
        var panel = Begin(() => EngineObject.Instantiate(template, canvas));
        Assert.False(EngineObject.Instantiate(template, canvas, prepare: other => other.placement = Placement.InGame).IsVisible);
        var results = new List<string>();
        panel.AdClosed += (_, result) => results.Add(result.ToString());
        PlayUntil(() => panel.IsPlaying);
        panel.playButton.Click();
        Play(5);
        // The panel is kept, so it must load another promotion and become ready again.
        panel.CloseAd(destroying: false);
        PlayUntil(() => panel.IsReady);

        Assert.Equal(["Status = 'Ok', Placement = MainMenu, Watched = True, Clicked = True"], results);
        Assert.Equal(["impression frog-dash MainMenu", "XPROMO_WINDOW_SHOW video_shown ", "click frog-dash MainMenu"], tracker.Calls);
    }

    [Fact]
    public void ThePanelReportsABrokenVideoAndTriesTheNextPromotion()
    {
        servers.Overrides["webp"] = ServerReply.Text("no video");
        Connect();
        var template = Assets.Load<InGameVideoViewController>(CrossPromoLayouts.PanelTemplate)!;
        Begin(() => EngineObject.Instantiate(template, Canvas.Make("Lobby").Transform));
        // Waiting for a second call shows that the panel moved on after the first failure. Neither
        // failure counts as an impression.
        PlayUntil(() => tracker.Calls.Count == 2);
        Assert.All(tracker.Calls, call => Assert.Equal("XPROMO_WINDOW_SHOW Failed ", call));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void APageThatIsGoneOrLeftWithEscapeLeadsToTheEndCard(bool isGone)
    {
        Connect();
        // Deleted after Connect has stored the page, so the service believes it is available and
        // finds out only when skipping.
        if (isGone)
            Directory.Delete(Path.Combine(DataFolders.Persistent, CrossPromoService.CacheFolderName, "data/Interstitial/html"), true);
        Request(AdModule.Interstitial);
        Play(4.5f);
        View!.skipButton.Click();
        if (!isGone) Keys.Report(Key.Escape, isDown: true);
        Play(.1f);
        Assert.True(View!.endCardImage.IsActive && View.closeButton.IsActive);
    }

    [Fact]
    public void AShowThatCannotHappenIsAnsweredAndLeavesNoSourceBusy()
    {
        var statuses = new List<AdImpressionStatus>();
        // Asked before the service has started, the show is answered with NotSupported at once.
        Service.ShowAd(AdType.Interstitial, Record);
        Connect();
        var adService = Ads.GetService<CrossPromoAdvertisingServiceImplementor>()!;
        // The callback still receives its status before the exception, which accounts for the
        // second NotSupported.
        Assert.Throws<InvalidOperationException>(() => adService.ShowAd(AdType.InGameVideo, Record));
        // Takes the source and has no callback, so it adds no status; the next request finds the
        // source busy.
        adService.ShowAd(AdType.Interstitial, "First", null);
        adService.ShowAd(AdType.Interstitial, "Second", Record);

        Assert.Equal([AdImpressionStatus.NotSupported, AdImpressionStatus.NotSupported, AdImpressionStatus.Busy], statuses);
        // The rejected show must not leave its source marked as showing, or later shows of that
        // type would be refused.
        Assert.False(Service.GetAdSourceDirector("ingamevideo")!.AdSource.IsShowing);

        void Record(AdImpressionResult result) => statuses.Add(result.Status);
    }

    [Fact]
    public void FourFifthsOfAGifCountAsWatchedInTheInterstitialButNotInThePanel()
    {
        // One pixel, and frames of one second.
        const string head = "47494638396101000100800000000000FFFFFF", frame = "21F90400640000002C0000000001000100000202440100", end = "3B";
        // Five frames of a second each make a video of 5 seconds.
        servers.Overrides["webp"] = new(200, Convert.FromHexString(head + string.Concat(Enumerable.Repeat(frame, 5)) + end));
        Connect();
        var template = Assets.Load<InGameVideoViewController>(CrossPromoLayouts.PanelTemplate)!;
        var panel = Begin(() => EngineObject.Instantiate(template, Canvas.Make("Lobby").Transform));
        var watched = new List<(AdType, bool)>();
        Service.AdClosed += (type, result) => watched.Add((type, result.IsWatched));
        Request(AdModule.Interstitial);
        Play(4.5f);
        // After 4.5 seconds four of the five frames are complete, which gives .8 for both players.
        // Closing at the same progress then shows that the two kinds of ad judge "watched"
        // differently.
        Assert.Equal((.8f, .8f), (View!.videoPlayer.Progress, panel.videoPlayer.Progress));
        View.CloseAd();
        panel.CloseAd(destroying: true);
        Play(.1f);
        Assert.Equal([(AdType.Interstitial, true), (AdType.InGameVideo, false)], watched);
    }

    [Fact]
    public void AManifestLaysThePanelOut()
    {
        // Changes data before Connect, so the service starts with the manifest's values.
        Tune(data, """
            { "xPromoInterstitialBackgroundColor": { "r": 1, "g": 1, "b": 1, "a": 1 },
              "crossPromoInGameSettings": { "InGame": {
                  "windowSize": { "x": 300, "y": 200 }, "header": { "text": "More games", "alignment": "UpperRight" } } } }
            """);
        Connect();
        var template = Assets.Load<InGameVideoViewController>(CrossPromoLayouts.PanelTemplate)!;
        // The placement selects the settings, so it is set in prepare, before the panel lays
        // itself out.
        var panel = Begin(() => EngineObject.Instantiate(template, Canvas.Make("Level").Transform,
            prepare: created => created.placement = Placement.InGame));
        // The header's UpperRight becomes the horizontal alignment Right.
        Assert.Equal((new Vector2(300, 200), "More games", Align.Right), (panel.window.Size, panel.titleText.Text, panel.titleText.Align));
        Assert.Equal((Placement.InGame, Color.White), (data.crossPromoInGameSettings.Single().Key, data.xPromoInterstitialBackgroundColor));
    }

    [Fact]
    public void ItWaitsForTheCampaignAndRetriesUntilAReplyCanBeRead()
    {
        // Answered in turn: a server error, a promotion without its fields, text that is no JSON,
        // and at last an empty but readable reply.
        var api = Serve(ServerReply.Status(500), ServerReply.Text("""{"xPromo_Inter":[{}]}"""), ServerReply.Text("<"),
            ServerReply.Text("{}"));
        InternalSettings.Instance.endpoint = api.Address;
        tracker.CampaignName = "";
        Start([new CrossPromoAdvertisingServiceImplementor(Player, data, tracker)], data);
        Play(1);
        // Without a campaign name or conversion data the service does not connect by itself.
        Assert.Equal(ConnectionStatus.Disconnected, Service.ConnectionStatus);
        // The name is still empty, so the service can connect without one once the data has come.
        tracker.ReceiveConversionData();
        Service.Connect();
        PlayUntil(() => Service.ConnectionStatus == ConnectionStatus.Connected);
        // One second was played before connecting, and the waits between the four attempts double:
        // 1, 2 and 4 seconds.
        Assert.True(api.RequestCount >= 4 && Time.Real >= 1 + 1 + 2 + 4);
    }

    [Fact]
    public void AShowSurvivesADisconnectAndTheServiceConnectsAgain()
    {
        Connect();
        Request(AdModule.Interstitial);
        // The open interstitial outlives the disconnect, and closing it still answers the request
        // made before.
        Service.Disconnect();
        Service.Connect();
        View!.CloseAd();
        PlayUntil(() => Service.IsAdAvailable(AdType.Interstitial));
        Assert.Equal([AdActionResultType.Success], Answers);
    }

    void Connect(params IAdvertisingService[] others)
    {
        Start([new CrossPromoAdvertisingServiceImplementor(Player, data, tracker), .. others], data);
        WaitUntil(() => Service.ConnectionStatus == ConnectionStatus.Connected);
        // Both kinds have to be ready, as the tests request them without checking again.
        PlayUntil(() => Service.IsAdAvailable(AdType.Interstitial) && Service.IsAdAvailable(AdType.InGameVideo));
    }

    /// <summary>
    /// Notes each call as a line of text for comparison. Initialize does nothing, so conversion
    /// data comes only when a test calls ReceiveConversionData.
    /// </summary>
    sealed class Tracker : ICrossPromoTracker
    {
        public event Action? OnConversionDataReceived;

        public List<string> Calls { get; } = [];
        /// <summary>
        /// Not empty, so Connect need not wait for conversion data.
        /// </summary>
        public string CampaignName { get; set; } = "a&b";

        public void ReceiveConversionData() => OnConversionDataReceived?.Invoke();
        public void Initialize() { }
        public void TrackImpression(ICrossPromoAdData ad, string placement, string version) =>
            Calls.Add($"impression {ad.AppId} {placement}");
        public void TrackClickAndOpenStore(ICrossPromoAdData ad, string placement, string version) =>
            Calls.Add($"click {ad.AppId} {placement}");
        /// <summary>
        /// A null or empty value leaves a space at the end, which the expected lines contain too.
        /// </summary>
        public void TrackAdShow(string name, string status, ICrossPromoAdData ad, string? value) => Calls.Add($"{name} {status} {value}");
    }
}
