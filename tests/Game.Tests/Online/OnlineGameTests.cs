using System.Reflection;
using System.Text.RegularExpressions;
using Engine;
using Engine.Hosting;
using Engine.Interface;
using Gameplay;
using Gameplay.Construction;
using Modules.AbTest;
using Modules.General;
using Modules.General.Abstraction;
using Modules.General.ServicesInitialization;
using Modules.General.Utilities;
using Modules.Libraries;
using Modules.Networking;
using Modules.Privacy;
using Modules.UiKit;
using Modules.UiKit.FlowKit;
using Newtonsoft.Json.Linq;
using Showcases.Online;
using Showcases.Robots;
using StartUp;

namespace Game.Tests.Online;

/// <summary>The whole game with its online services: as shipped, tuned by a manifest, and with everything going wrong.</summary>
public sealed class OnlineGameTests : WorldTest
{
    const string CoinsKey = "soft_currency";
    const int SavedCoins = 1234, WithWelcomeGift = SavedCoins + 70;

    static readonly Dictionary<string, ServerReply?> faults = new()
    {
        ["refuses"] = null,
        ["hangs"] = ServerReply.Hang,
        ["500"] = ServerReply.Status(500),
        ["cut short"] = ServerReply.CutShort,
        ["empty object"] = ServerReply.Text("{}"),
        ["nonsense"] = ServerReply.Text("\0<html>[{"),
        ["100 MB"] = ServerReply.Flood,
    };

    public static TheoryData<string> Faults => [.. faults.Keys];

    static bool IsInLevel => GameplayRoom.CurrentState != null;

    [Fact]
    public void AsShippedThreeLevelsSendNothingAndTheirEventsAreRecorded()
    {
        var network = new CountingHandler();
        WebTransport.Handler = network;
        SystemPopup.Script = popup => throw new InvalidOperationException(popup.Text);
        Tune("""{ "SamplingTestDataPerModule": {} }""");
        var library = (RecordingAttributionLibrary)ClientLibraries.Current.Attribution;

        var stages = PlayLevels(3);

        WaitUntil(() => library.Events.Count(sent => sent.Name == "level_finish") == 3);
        string session = $"session_id = '{library.Events.Single(sent => sent.Name == "session_start").Parameters!["session_id"]}'";
        Assert.Equal(stages.SelectMany((count, index) => EventsOfLevel(index + 1, count, session)),
            library.Events.Where(sent => sent.Name.Contains("level_")).Take(stages.Sum(count => 2 + 2 * count))
                .Select(sent => Regex.Replace(sent.ToString(), @"time = '\d+'", "time")));
        Assert.Equal((0, true), (network.Requests, library.Consent));
    }

    [Fact]
    public void OneSettingSelectsTheExampleManifest()
    {
        AbTestManifestSource.Instance.testManifestAsset = TestApiClient.DefaultAssetPath;
        MainScene.Start();
        Play(2);

        Assert.DoesNotContain(TakeLog(), line => line.StartsWith("The manifest's value", StringComparison.Ordinal));
        Assert.False(Env.Instance.Overrides.FullResetBrigde);
        Assert.Equal(Enumerable.Range(5, 26), LevelsThatOffer("RouletteReward"));
        Assert.Equal([5, 12, 24], LevelsThatOffer("PowerMeterReward"));
        Assert.Equal(Enumerable.Range(1, 30), LevelsThatOffer("ResultStarsReward"));
        Assert.Contains(3, LevelsThatOffer("SingleChestReward"));
    }

    /// <summary>Every tunable value is given the same one; the robots play with what was accepted, through every reward screen.</summary>
    [Theory]
    [InlineData("null")]
    [InlineData("0")]
    [InlineData("-1")]
    [InlineData("100000")]
    [InlineData("[]")]
    [InlineData("[0, 0, 0, 0, 0, 0, 0, 0]")]
    [InlineData("[1]")]
    [InlineData("{}")]
    [InlineData("\"sequencepart\"")]
    public void NoManifestStrandsThePlayerOnAnyScreen(string value)
    {
        string path = Path.Combine(Preferences.SaveFolder, AbTestService.TemplateFileName);
        AbTestService.DumpTestsData(path, [new AbTestData(), new AbTestADSettingsData(), new QuarrowAbTestData(),
            new ModulesSamplingAbTestData(), new AbTestPopupData()]);
        var values = JObject.Parse(File.ReadAllText(path));
        foreach (var member in values.Properties()) member.Value = JToken.Parse(value);
        values["customRewardSettings"] = JArray.FromObject(new CustomRVSettingsAbTestData().GetRewardsSettings()
            .Select(plan => new RvPlacementAbTestData(plan.PlacementName, new()
            {
                RewardedMain = [RewardedVideoShowingAdsState.Rewarded],
                RewardValue = plan.PlacementName == RewardedVideoPlacements.ResultCoins ? 1 : 0,
            })));
        Tune(values.ToString());
        Preferences.SetInt("current_keys_count", 3);
        PlayLevels(1, offerChance: .5f);
    }

    [Theory]
    [MemberData(nameof(Faults))]
    public void NoServerStopsTheGameOrTouchesTheSave(string fault)
    {
        using var server = faults[fault] is { } reply ? LoopbackServer.Replying(reply) : new(null);
        AbTestManifestSource.Instance.serverAddress = server.Address;
        FrameworkSettings.Instance.timeServerUrl = server.Address + "/time?build=";
        QvPrivacySettings.Instance.productionServerUri = server.Address + "/api";
        Preferences.SetInt("was_privacy_popups_shown", 1);
        Preferences.SetString("user_id_gdpr", "7");

        StartWithSavedCoins();
        // The clocks stand still until the server has answered, unless it hangs.
        if (fault is not ("hangs" or "500")) WaitUntil(() => Services.PrivacyManager != null);
        PlayUntil(() => IsInLevel);
        var timeCheck = ((CheckServerTimeService)Services.GetRequiredService<IServerTimeChecker>()).CheckServerTime();
        PlayUntil(() => timeCheck.IsCompleted || fault == "hangs");

        Assert.Equal((WithWelcomeGift, null), (Env.Instance.Inventory.Coins.Count, SystemPopup.Current));
        Assert.True(((RecordingAttributionLibrary)ClientLibraries.Current.Attribution).Consent);
        Assert.Null(timeCheck.Exception);
        Assert.DoesNotContain(TakeErrors(), error => error.Contains("   at "));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NoLibraryStopsTheGame(bool throws)
    {
        ClientLibraries.Current.Attribution = new BrokenLibrary(throws);
        ClientLibraries.Current.Mediation = BrokenMediation.Create(throws);
        if (throws) ClientLibraries.Current.EngineAnalytics = new BrokenEngineAnalytics();
        Preferences.SetInt("consent_popup_show", 1);
        AdvertisingId.Provider = _ => { };

        StartWithSavedCoins();
        Play(4 * TimedRequest.LibrarySeconds + 1);

        Assert.Equal((true, WithWelcomeGift), (IsInLevel, Env.Instance.Inventory.Coins.Count));
        Assert.NotEmpty(TakeErrors());
    }

    static IEnumerable<string> EventsOfLevel(int level, int stages, string session)
    {
        yield return $"'level_start' (level_number = '{level}', {session})";
        for (int stage = 1; stage <= stages; stage++)
        {
            yield return $"'sublevel_start' (sublevel_number = '{stage}', level_number = '{level}', {session})";
            yield return $"'sublevel_finish' (sublevel_number = '{stage}', time, status = 'Complete', level_number = '{level}', {session})";
        }
        yield return $"'level_finish' (level_number = '{level}', time, status = 'Complete', {session})";
    }

    static IEnumerable<int> LevelsThatOffer(string placement) => Enumerable.Range(1, 30).Where(level =>
    {
        Services.StatisticsManager!.CurrentLevelNumber = level;
        return RewardedVideoPlacements.IsOffered(placement);
    });

    /// <summary>Stores values as an earlier download would have.</summary>
    static void Tune(string values) =>
        AbTestService.Instance.SetManifest(new AbTestManifestModel { Config = new() { Data = JObject.Parse(values) } }, null, null, null);

    void StartWithSavedCoins()
    {
        Preferences.SetInt(CoinsKey, SavedCoins);
        MainScene.Start();
        Play(.1f);
    }

    /// <summary>Lets the robots play the first levels, up to the start of the next. Gives each level's number of stages.</summary>
    List<int> PlayLevels(int levels, float offerChance = 0)
    {
        const float longestLevel = 400;
        ScriptedGame.StartWithRobots(offerChance);
        var stages = new List<int>();
        while (stages.Count <= levels)
        {
            if (Time.Real > longestLevel * levels)
                Assert.Fail($"Nothing goes on at \"{Env.Instance.UIKitScreens.GetActiveScreen<UiScreen>()?.Name}\".");
            Play();
            if (GameplayRoom.CurrentState == GameplayRoomState.State.Building && Env.Instance.Inventory.Level > stages.Count)
                stages.Add(Assets.Load<LevelFile>($"levels/{GameplayRoom.Current!.Session!.LevelID}")!.Stages.Count);
        }
        return stages[..levels];
    }

    sealed class CountingHandler : HttpMessageHandler
    {
        public int Requests { get; private set; }

        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            Requests++;
            return Task.FromResult(new HttpResponseMessage());
        }
    }

    sealed class BrokenEngineAnalytics : RecordingEngineAnalytics
    {
        public override void SendCustomEvent(string name) => throw new InvalidOperationException("Broken.");
    }

    /// <summary>A mediation library whose commands all throw, or all do nothing.</summary>
    [System.Diagnostics.CodeAnalysis.SuppressMessage("Performance", "CA1852", Justification = "The proxy derives from it.")]
    class BrokenMediation : DispatchProxy
    {
        readonly IMediationLibrary working = ClientLibraries.Current.Mediation;
        bool throws;

        public static IMediationLibrary Create(bool throws)
        {
            var library = Create<IMediationLibrary, BrokenMediation>();
            ((BrokenMediation)library).throws = throws;
            return library;
        }

        protected override object? Invoke(MethodInfo? method, object?[]? arguments) =>
            method!.IsSpecialName ? method.Invoke(working, arguments) : throws ? throw new InvalidOperationException("Broken.") : null;
    }

    sealed class BrokenLibrary(bool throws) : RecordingAttributionLibrary
    {
        public override void SetUserConsent(bool isConsentAvailable)
        {
            if (throws) throw new InvalidOperationException("Broken.");
        }

        public override void Start(string developerKey, string deviceId, bool isDebugEnabled,
            Action<InitializationStatus, string> onStarted, Action<string> onConversionData)
        {
        }
    }
}
