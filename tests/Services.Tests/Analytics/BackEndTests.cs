/*
 * Checks the AppsFlyer and Firebase back-ends directly, without the analytics hub above them. A
 * test builds a service or tracker, or calls the static managers, and then reads what reached the
 * recording libraries or a test server. Endpoints, replacement libraries and replacement modules
 * are static state, so they are set before the object that uses them is built, and consent is
 * given before Initialize.
 */
using Engine.Hosting;
using Modules.AppsFlyer;
using Modules.Firebase;
using Modules.General.Abstraction;
using Modules.General.ServicesInitialization;
using Modules.Libraries;
using Showcases.Online;

namespace ServiceTests.Analytics;

public sealed class BackEndTests : OnlineTest
{
    static RecordingAttributionLibrary Attribution => (RecordingAttributionLibrary)ClientLibraries.Current.Attribution;
    static RecordingTelemetryLibrary Telemetry => (RecordingTelemetryLibrary)ClientLibraries.Current.Telemetry;

    [Fact]
    public void ABackEndThatWasToldNoConsentFailsAndTheGameGoesOn()
    {
        IAnalyticsService[] services = [new AppsFlyerAnalyticsServiceImplementor(new()), new FirebaseAnalyticsServiceImplementor(null)];
        foreach (var service in services)
        {
            // Declared inside the loop and nullable, so a service that raises no event leaves null
            // and cannot pass on the result of the one before it.
            InitializationStatus? reported = null;
            service.OnServiceInitialized += (_, status) => reported = status;
            service.Initialize();
            Assert.Equal(InitializationStatus.Failed, reported);
            Assert.Equal(["You should call SetUserConsent method before Initialize!"], TakeErrors());
        }
        // A failed start is reported and logged but must not end the game.
        Assert.False(World.IsOver);
    }

    [Fact]
    public void APromotionsFieldsAreEscapedOnTheirWayToTheServerAndTheStore()
    {
        var server = Serve(ServerReply.Status(200));
        // Only the click endpoint points at this server, so the single request expected below is
        // the click and not the impression.
        QvAppsFlyerSettings.Instance.clickEndpoint = server.Address;
        Uri? opened = null;
        WebPage.Opening += address => opened = address;
        var tracker = Begin(() => new AppsFlyerCrossPromoTracker());
        string? campaign = null;
        // Subscribed before Initialize, so that conversion data arriving during the start is not
        // missed.
        tracker.OnConversionDataReceived += () => campaign = tracker.CampaignName;
        QvAppsFlyerManager.SetUserConsent(true);
        tracker.Initialize();

        tracker.TrackImpression(new Promotion(), "lobby", "1");
        tracker.TrackClickAndOpenStore(new Promotion(), "lobby", "1");
        tracker.TrackAdShow("shown", "Ok", new Promotion(), "");
        WaitUntil(() => server.RequestCount > 0);

        Assert.Equal("DedazevIvori", campaign);
        // The reserved characters in the promotion's fields are escaped: the store id a/b&c
        // becomes a%2Fb%26c in the path, and the campaign x=y becomes c=x%3Dy. Without that they
        // would split the path or add parameters.
        Assert.StartsWith("/a%2Fb%26c?pid=source&c=x%3Dy&af_c_id=7&af_ad=promo&af_siteid=ours&af_sub1=1&af_sub2=lobby&af_sub5=ours&",
            Assert.Single(server.Requests).Target);
        // The store link carries the same id and needs the same escaping in its query.
        Assert.Equal(("market", "?id=a%2Fb%26c"), (opened!.Scheme, opened.Query));
        // The ad show goes to the attribution library as an event instead of to the server, with
        // its keys in this order.
        Assert.Equal(["pid", "status", "ad", "advertising_id", "appname"], Attribution.Events.Single().Parameters!.Keys);
    }

    [Theory]
    [InlineData(200, true)]
    [InlineData(500, false)]
    public void ATrackingRequestAnswersWhetherItArrived(int code, bool expected)
    {
        QvAppsFlyerSettings.Instance.impressionEndpoint = Serve(ServerReply.Status(code)).Address;
        var answer = Begin(() => new TaskCompletionSource<bool>());
        // The callback gets true for status 200 and false for 500, so a server error is an answer
        // and leaves no caller waiting. The parameters may be null.
        QvAppsFlyerManager.TrackCrossPromoImpression("app", null, answer.SetResult);
        Assert.Equal(expected, Await(answer.Task));
    }

    [Fact]
    public void TelemetryModulesWaitForTheDependencyCheckAndByDefaultPassOnlyTheUserId()
    {
        var library = new CheckingLibrary();
        // Replaced before the service is built, so that the service starts with the library whose
        // check the test controls.
        ClientLibraries.Current.Telemetry = library;
        var service = Begin(() => new FirebaseAnalyticsServiceImplementor(new()));
        bool hasConfigStarted = false;
        FirebaseManager.GetModule<IFirebaseRemoteConfig>()!.OnRemoteConfigFetch += _ => hasConfigStarted = true;
        service.SetUserConsent(true);
        service.SetDeviceId("device");
        service.Initialize();
        Play();
        // The check is still pending here, so remote config must not have started even though
        // Initialize has returned.
        Assert.False(hasConfigStarted);

        // A failed check is logged but still releases the modules: the user id is passed on and
        // remote config starts.
        library.Check.SetResult(DependencyStatus.Missing);
        WaitUntil(() => library.UserId == "device");
        // With default settings this event does not reach the library, although the user id did.
        FirebaseManager.LogEvent("dropped");

        Assert.True(hasConfigStarted);
        Assert.Empty(library.Events);
        Assert.Equal(["Could not resolve all Firebase dependencies: Missing"], TakeErrors());
    }

    [Fact]
    public void TelemetryWidensNumbersAndSharesCrashKeysWithTheEngine()
    {
        // The int 1 arrives as the long 1 and the float .5 as a double, while the bool is left
        // out, so four parameters become three.
        FirebaseManager.LogEvent("typed", new() { ["text"] = "a", ["int"] = 1, ["float"] = .5f, ["other"] = true });
        FirebaseManager.SetCrashlyticsUserMetadata("level", "3");

        Assert.Equal(["a", 1L, .5], Telemetry.Events.Single().Parameters!.Values);
        // One call fills both records: the crash keys of telemetry and the metadata of the
        // engine's own analytics.
        Assert.Equal(Telemetry.CrashKeys, ((RecordingEngineAnalytics)ClientLibraries.Current.EngineAnalytics).CrashMetadata);
    }

    [Fact]
    public void TheAttributionBackEndReachesBothEndpointsAndTheLibrary()
    {
        var server = Serve(ServerReply.Status(200));
        // Two paths on one server tell the requests apart by their target.
        QvAppsFlyerSettings.Instance.impressionEndpoint = server.Address + "/impression";
        QvAppsFlyerSettings.Instance.clickEndpoint = server.Address + "/click";
        var parameters = new Dictionary<string, string> { ["c"] = "x&y" };
        var service = Begin(() => new AppsFlyerAnalyticsServiceImplementor(new()));
        service.SetUserConsent(true);
        service.SetDeviceId("device");
        service.Initialize();

        service.TrackCrossPromoImpression("app", parameters, null);
        service.TrackCrossPromoClick("app", parameters);
        // A null dictionary still yields one parameter, af_param_1, with an empty value.
        QvAppsFlyerManager.LogEvent("plain", null);
        QvAppsFlyerManager.SetCustomerUserId("customer");
        WaitUntil(() => server.RequestCount == 2);

        // The two requests may arrive in either order, so they are sorted, which puts /click
        // before /impression. The ampersand in x&y is sent as %26.
        Assert.Equal([AppsFlyerCrossPromoTracker.BuildLink("/click", "app", parameters), "/impression/app?c=x%26y"],
            server.Requests.Select(request => request.Target).Order());
        Assert.Equal(("device", "customer", "'plain' (af_param_1 = '')"),
            (service.QvAppsFlyerGetAppsFlyerUID(), Attribution.CustomerUserId, Attribution.Events.Single().ToString()));
    }

    [Fact]
    public void TelemetryPassesScreensAndCrashesOnAndItsMissingFacilitiesStillAnswer()
    {
        // Built without settings and never initialized, and the calls below must work all the
        // same.
        var service = new FirebaseAnalyticsServiceImplementor(null);
        var crash = new IOException("crash");
        var answers = new List<object>();

        service.SetScreenName("lobby", "Room");
        service.SetCrashlyticsUserId("player");
        service.LogException(crash);
        // These facilities answer through their callbacks before they return, with false or an
        // empty string, so the list is complete without a wait and no caller is left hanging.
        service.SignIn("token", isSignedIn => answers.Add(isSignedIn));
        service.SetUserData("data", isSaved => answers.Add(isSaved));
        service.GetUserData(answers.Add);
        service.FetchInstanceId(answers.Add);

        Assert.Equal((("lobby", "Room"), "player", crash), (Telemetry.Screen!.Value, Telemetry.CrashUserId, Telemetry.Exceptions.Single()));
        Assert.Equal([false, false, "", ""], answers);
        // Remote settings fall back to the default of each type, with an empty string in place of
        // null.
        Assert.Equal((0f, 0, false, "", false), (service.GetRemoteSettingsFloat("a"), service.GetRemoteSettingsInt("a"),
            service.GetRemoteSettingsBool("a"), service.GetRemoteSettingsString("a"), service.IsLoggedIn));
    }

    [Fact]
    public void TelemetryWithDummyModulesTellsTheLibraryNothingAndRethrowsCrashes()
    {
        // The module table is static and looked up by interface, so the dummies go in before the
        // service is built.
        FirebaseManager.FirebaseModules[typeof(IFirebaseAnalytics)] = new FirebaseAnalyticsDummy();
        FirebaseManager.FirebaseModules[typeof(IFirebaseCrashlytics)] = new FirebaseCrashlyticsDummy();
        FirebaseManager.FirebaseModules[typeof(IFirebaseInitialization)] = new FirebaseInitializationDummy();
        var service = Begin(() => new FirebaseAnalyticsServiceImplementor(new() { shouldSendGameAnalytics = true }));
        service.SetUserConsent(true);
        service.Initialize();

        FirebaseManager.LogEvent("event");
        service.SetUserProperty("hat", "red");
        service.SetScreenName("lobby", "Room");
        service.SetCrashlyticsUserId("player");
        service.SetCrashlyticsUserMetadata("level", "3");

        Assert.Empty(Telemetry.Events);
        // Even with consent given and game analytics switched on, the dummies keep collection off
        // and pass on no user id, crash id or screen.
        Assert.Equal((false, null, null, null), (Telemetry.IsCollectionEnabled, Telemetry.UserId, Telemetry.CrashUserId, Telemetry.Screen));
        // Assert.Throws accepts only the exact type, so what comes out is a new Exception with the
        // same message and not the IOException that went in.
        Assert.Equal("crash", Assert.Throws<Exception>(() => service.LogException(new IOException("crash"))).Message);
    }

    /// <summary>
    /// Leaves the dependency check open until the test completes Check, which makes the order of
    /// start-up steps observable.
    /// </summary>
    sealed class CheckingLibrary : RecordingTelemetryLibrary
    {
        public TaskCompletionSource<DependencyStatus> Check { get; } = new();

        public override Task<DependencyStatus> CheckAndFixDependenciesAsync() => Check.Task;
    }

    /// <summary>
    /// StoreId and CampaignName hold characters with a meaning in URLs, so that a missing escape
    /// shows in the link.
    /// </summary>
    sealed record Promotion(string StoreId = "a/b&c", string MediaSource = "source", string CampaignName = "x=y", string CampainId = "7",
        string PromotionName = "promo", string CurrentAppId = "ours", string AppId = "theirs", string AppName = "", string StoreUrl = "",
        string DeepLink = "", string VideoPortraitUrl = "", string VideoLandscapeUrl = "", string ClickLookbackPeriod = "",
        string ViewthroughLookbackPeriod = "", string PortraitContentName = "", string PromotionId = "", string LandscapeContentName = "")
        : ICrossPromoAdData;
}
