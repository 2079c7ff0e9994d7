/*
 * Follows events and user properties from the analytics hub through its cache and the sampling to
 * the recording libraries behind AppsFlyer and Firebase. Most tests call Start, which launches,
 * lets the test prepare stored state, registers the settings and runs the initialization queue,
 * and then Drain, which returns what each library received. Preferences outlive a launch within a
 * test, so a second Start meets the cache and the sampling draw that the first one left.
 */
using Engine;
using Modules.AbTest;
using Modules.Analytics;
using Modules.AppsFlyer;
using Modules.Firebase;
using Modules.General;
using Modules.General.Abstraction;
using Modules.General.InitializationQueue;
using Modules.General.ServicesInitialization;
using Modules.Libraries;
using Modules.Sampling;

namespace ServiceTests.Analytics;

/// <summary>Hub, cache and sampling with both back-ends.</summary>
public sealed class AnalyticsHubTests : OnlineTest
{
    /// <summary>
    /// Neighbouring draws on either side of the sampling limit: 94 makes a back-end lose its listed
    /// events, 95 lets them through.
    /// </summary>
    const int Drops = 94, Passes = 95;

    /// <summary>
    /// Read from ClientLibraries.Current at each access, because tests and launches can replace the
    /// library. A replacement has to derive from the recording class, as SlowLibrary does, or this
    /// cast fails.
    /// </summary>
    static RecordingAttributionLibrary Attribution => (RecordingAttributionLibrary)ClientLibraries.Current.Attribution;
    static RecordingTelemetryLibrary Telemetry => (RecordingTelemetryLibrary)ClientLibraries.Current.Telemetry;
    static IAnalyticsManager Hub => AnalyticsManager.Instance!;

    [Fact]
    public void WhatARunCouldNotSendGoesOutFirstInTheNextAndKeepsItsTarget()
    {
        Launch();
        var early = new AnalyticsManager();
        early.SendEvent("everybody", new() { ["a"] = "1", ["absent"] = null! });
        // Names one back-end, so "one" must later turn up in telemetry and not in attribution.
        early.SendEvent([typeof(FirebaseAnalyticsServiceImplementor)], "one");
        early.SetUserProperty("hat", "red");
        // The cache is written some time after the calls, so launching again before both keys hold
        // their data could lose it.
        WaitUntil(() => Preferences.GetString(AnalyticsManager.EventCacheKey).Contains("one")
            && Preferences.GetString(AnalyticsManager.PropertyCacheKey).Contains("hat"));

        Start(Passes);
        Hub.SetUserProperty("level", "2");

        var (attribution, telemetry) = Drain();
        // The cached event precedes the new run's own events, and there is one analytics_join for
        // each of the two back-ends.
        Assert.Equal(["everybody", "analytics_join", "analytics_join", "session_start"], attribution);
        Assert.Equal(["everybody", "one", "analytics_join", "analytics_join", "session_start"], telemetry);
        // A null parameter value survives the cache as a key and prints as an empty string.
        Assert.Equal("'everybody' (a = '1', absent = '')", Attribution.Events.First().ToString());
        Assert.Equal(["hat", "level"], Telemetry.UserProperties.Keys.Order());
        Assert.False(Preferences.HasKey(AnalyticsManager.EventCacheKey));
    }

    [Fact]
    public void AUserPropertyKeepsItsTargetThroughTheCache()
    {
        Launch();
        var early = new AnalyticsManager();
        early.SetUserProperty([typeof(FirebaseAnalyticsServiceImplementor)], "cached", "1");
        early.SetUserProperty(typeof(AppsFlyerAnalyticsServiceImplementor), "not for telemetry", "1");
        // Waits for the property set last, so that both are stored before the next launch.
        WaitUntil(() => Preferences.GetString(AnalyticsManager.PropertyCacheKey).Contains("not for telemetry"));

        Start(Passes);
        Hub.SetUserProperty(typeof(FirebaseAnalyticsServiceImplementor), "direct", "1");

        // "not for telemetry" is absent, which shows that its target was restored from the cache
        // along with its name and value.
        Assert.Equal(["cached", "direct"], Telemetry.UserProperties.Keys.Order());
    }

    [Theory]
    [InlineData(AnalyticsManager.EventCacheKey, """[null, { "type": "Gone", "eventName": "lost" }]""")]
    [InlineData(AnalyticsManager.EventCacheKey, "{")]
    [InlineData(SamplingService.StorageKey, """{ "DataPerModule": null }""")]
    [InlineData(SamplingService.StorageKey, """{ "DataPerModule": { "Modules.AppsFlyer.AppsFlyerAnalyticsServiceImplementor": null } }""")]
    public void DamagedStoredStateStopsNoEvent(string key, string stored)
    {
        // prepare runs after the launch and before the services exist, so they read the damaged
        // value as they start.
        Start(Passes, prepare: () => Preferences.SetString(key, stored));
        Assert.Equal(["analytics_join", "analytics_join", "session_start"], Drain().Attribution);
    }

    [Fact]
    public void ABackEndThatThrowsKeepsNothingFromTheOthers()
    {
        Launch();
        var processor = new AnalyticsProcessor();
        // The throwing back-end comes first: if its exception escaped the loop, Firebase would
        // receive nothing.
        processor.Initialize([new ThrowingBackEnd(), new FirebaseAnalyticsServiceImplementor(new() { shouldSendGameAnalytics = true })]);
        Play(.1f);

        processor.SetUserProperty("hat", "red");
        processor.SendEvent("level_start");

        Assert.Equal("red", Telemetry.UserProperties["hat"]);
        // The property is visible at once, while the event is delivered later and has to be waited
        // for.
        WaitUntil(() => Telemetry.Events.Any(sent => sent.Name == "level_start"));
    }

    [Fact]
    public void TheCacheKeepsTheNewest500()
    {
        // This hub is given no back-end, so its events stay in the cache. Of 0 to 509 the oldest
        // ten are dropped, and the stored list starts with "10".
        var hub = new AnalyticsManager();
        for (int i = 0; i < 510; i++) hub.SendEvent($"{i}");
        WaitUntil(() => Preferences.GetString(AnalyticsManager.EventCacheKey).Contains("509"));
        Assert.StartsWith("""[{"type":null,"eventName":"10","parameters":null},""", Preferences.GetString(AnalyticsManager.EventCacheKey));
    }

    [Fact]
    public void SamplingDropsListedEventsForOneBackEndAndItsDrawLasts()
    {
        Start(Drops);
        // Assert.Single with a value counts only that value. One analytics_join instead of two
        // shows that one back-end drew a place outside the sample.
        Assert.Single(Drain().Telemetry, "analytics_join");

        // A passing draw is offered now, but the stored one still holds: attribution gets neither
        // level_start nor the level_finish addressed to it, and no analytics_join is sent again.
        Start(Passes);
        CommonEvents.SendLevelStart(1);
        Hub.SendEvent(typeof(AppsFlyerAnalyticsServiceImplementor), "level_finish");

        var (attribution, telemetry) = Drain();
        Assert.Equal(["session_start"], attribution);
        Assert.Equal(["session_start", "level_start"], telemetry);
    }

    [Fact]
    public void AMigrationDrawsAPassingPlayerAnewOnlyOnce()
    {
        var migration = new ModulesSamplingAbTestData { IsSamplingMigrationAllowed = true };
        Start(Passes);
        Start(Passes, migration);
        // Allowing the migration makes one back-end draw again, hence a single new join event.
        Assert.Single(Drain().Attribution, "analytics_join");
        // A dropping draw is on offer, yet level_start still arrives, so the migration did not
        // draw a second time.
        Start(Drops, migration);
        CommonEvents.SendLevelStart(1);
        Assert.Contains("level_start", Drain().Attribution);
    }

    [Fact]
    public void ASilentBackEndIsLeftOutAndJoinsWhenItAnswers()
    {
        var slow = new SlowLibrary();
        // This library never answers by itself, yet Start still requires the queue to complete.
        Start(Passes, prepare: () => ClientLibraries.Current.Attribution = slow);
        Assert.Null(Services.AnalyticsProcessor!.GetService<AppsFlyerAnalyticsServiceImplementor>());
        Hub.SendEvent(typeof(AppsFlyerAnalyticsServiceImplementor), "lost");
        Assert.Equal(3, TakeErrors().Length);

        // The late answer lets the back-end join. Drain can only finish if its marker reaches
        // attribution too, while "lost" and the session_start sent before are not made up for.
        slow.OnStarted!(InitializationStatus.Success, "");
        Play(1);

        var (attribution, telemetry) = Drain();
        Assert.Empty(attribution);
        Assert.Single(telemetry, "session_start");
    }

    /// <summary>The names of all that was sent, once the pool threads have delivered it.</summary>
    (string[] Attribution, string[] Telemetry) Drain()
    {
        const string last = "last";
        // The marker is sent after everything else, and SkipLast(1) removes it again. That needs
        // both back-ends to be working and each library to record it last; otherwise the wait does
        // not end or a real event is cut off.
        Hub.SendEvent(last);
        WaitUntil(() => Attribution.Events.Any(sent => sent.Name == last) && Telemetry.Events.Any(sent => sent.Name == last));
        return ([.. Attribution.Events.Select(sent => sent.Name).SkipLast(1)], [.. Telemetry.Events.Select(sent => sent.Name).SkipLast(1)]);
    }

    void Start(int draw, ModulesSamplingAbTestData? sampling = null, Action? prepare = null)
    {
        Launch();
        prepare?.Invoke();
        Services.CreateServiceSingleton<IAbTestServiceSettings, AbTestServiceSettings>(new() { TestData = [sampling ?? new()] });
        Services.CreateServiceSingleton<IAnalyticsManagerSettings, AnalyticsManagerSettings>(new()
        {
            Services =
            [
                new AppsFlyerAnalyticsServiceImplementor(QvAppsFlyerSettings.GetAppsFlyerSettings()),
                new FirebaseAnalyticsServiceImplementor(new() { shouldSendGameAnalytics = true }),
            ],
        });
        // Draws have to be in place before the queue starts the sampling service.
        SetDraws(draw);
        bool isComplete = false;
        InitializationQueue.Instance.SetOnComplete(() => isComplete = true).AddService<AnalyticsManager>().AddService<DataStateService>()
            .AddService<AbTestService>().AddService<AnalyticsProcessor>().AddService<SamplingService>().Apply();
        // Plays just past the time allowed for a library, so that a silent one has been given up
        // by the check below.
        Play(TimedRequest.LibrarySeconds + .1f);
        Assert.True(isComplete);
    }

    /// <summary>
    /// Reports a successful start so that the processor keeps it and its throwing methods are
    /// really called.
    /// </summary>
    sealed class ThrowingBackEnd : IAnalyticsService
    {
        public event Action<IInitializable, InitializationStatus>? OnServiceInitialized;

        public bool IsAsyncInitializationEnabled => false;
        public bool IsAsyncWorkAvailable => false;

        public void PreInitialize() { }
        public void SetDeviceId(string userId) => throw new IOException();
        public void SetUserConsent(bool isConsentAvailable) { }
        public void Initialize() => OnServiceInitialized?.Invoke(this, InitializationStatus.Success);
        public void SendEvent(string eventName, Dictionary<string, string>? parameters) => throw new IOException();
        public void SetUserProperty(string name, string value) => throw new IOException();
    }

    /// <summary>
    /// Stores the start callback instead of calling it, which leaves the moment of the answer to
    /// the test.
    /// </summary>
    sealed class SlowLibrary : RecordingAttributionLibrary
    {
        public Action<InitializationStatus, string>? OnStarted { get; private set; }

        public override void Start(string developerKey, string deviceId, bool isDebugEnabled,
            Action<InitializationStatus, string> onStarted, Action<string> onConversionData) => OnStarted = onStarted;
    }
}
