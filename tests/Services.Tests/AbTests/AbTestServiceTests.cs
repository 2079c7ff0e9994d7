using System.Text;
using Engine;
using Engine.Hosting;
using Modules.AbTest;
using Modules.AbTest.Demo;
using Modules.General.Abstraction;
using Newtonsoft.Json.Linq;
using Showcases.Online;

namespace ServiceTests.AbTests;

public sealed class AbTestServiceTests : OnlineTest
{
    const string GroupA = """ "A": { "distributionPercent": 100, "MatchesBetweenInterstitials": 9 } """;

    EventLog events = [];
    AbTestService service = new();

    GameTestData Data => service.GetTestData<GameTestData>();

    [Fact]
    public void AStaticServerDrawsTheGroupOnceRevalidatesAndChangesTheConfiguration()
    {
        // A version that a JSON reader might take for a date.
        const string version = "2031-01-01T00:00:00Z";
        string file = Manifest(version, delay: 10, GroupA);
        var server = Keep(new(request => ServerReply.File(request, Encoding.UTF8.GetBytes(file))));

        Start(server.Address);
        Assert.Equal(("A", 9, 10), (service.CurrentGroupName, Data.MatchesBetweenInterstitials, Data.DelayBetweenInterstitials));
        Assert.Equal(["'ab_test_join' (af_param_test = '', af_param_group = 'A', af_param_hc = '0', af_error_description = '')"],
            events.Lines);
        Assert.Equal(("/v2/android/my_game___.json", "\"\""), (server.Requests[0].Target, server.Requests[0].Header("If-None-Match")));

        Start(server.Address);
        Assert.Equal((304, 9, 100), (server.Requests[1].ResponseCode, Data.MatchesBetweenInterstitials,
            service.RemoteManifestModel!.AbTest!.Percent));
        Assert.Empty(events);

        file = Manifest(version, delay: 20, GroupA.Replace('9', '5'));
        Start(server.Address);
        Assert.Equal((9, 20), (Data.MatchesBetweenInterstitials, Data.DelayBetweenInterstitials));
        Assert.Empty(events);

        Start(Keep(new(null)).Address);
        Assert.Equal(("A", 20), (service.CurrentGroupName, Data.DelayBetweenInterstitials));
        Assert.Equal(["Network exception"], TakeErrors());
        service.ShouldUseTestUrl = true;

        file = Manifest("2", delay: 30, GroupA.Replace("\"A\"", "\"B\""));
        Start(server.Address);
        Assert.Equal(("hardcoded", 1, 30), (service.CurrentGroupName, Data.MatchesBetweenInterstitials, Data.DelayBetweenInterstitials));
        Assert.Equal(["'ab_test_exit'", "'config_change' (version = '2_default')"], events.Lines);
        Assert.StartsWith("/v2/test/android/", server.Requests[^1].Target);
    }

    [Theory]
    [InlineData(100, 70, 30, 99, 29, "B")]
    [InlineData(100, 70, 30, 99, 30, "A")]
    [InlineData(100, 40, 40, 0, 39, "A")]
    [InlineData(100, 50, 30, 0, 80, null)]
    [InlineData(20, 70, 30, 20, 0, null)]
    public void TheSmallestShareIsDrawnFirst(int percent, int shareA, int shareB, int joinDraw, int groupDraw, string? expected)
    {
        var groups = JObject.Parse(
            $$"""{ "no share": {}, "A": { "distributionPercent": {{shareA}} }, "B": { "distributionPercent": {{shareB}} }, "odd": 4 }""");
        SetDraws(joinDraw, groupDraw);
        Assert.Equal(expected, new AbTestDataModel { Percent = percent, Data = groups }.GetRandomTestData().GroupName);
    }

    [Theory]
    [InlineData(true, "timeout.")]
    [InlineData(false, "lack of internet connection.")]
    public void AHangingServerHoldsTheStartForThreeSecondsAndThePlayerStaysOutForGood(bool isReachable, string reason)
    {
        var server = Serve(ServerReply.Hang, ServerReply.Text(Manifest("1", delay: 10, GroupA)));
        Begin(server.Address);
        if (!isReachable) Network.Reachability = NetworkReachability.NotReachable;
        WaitUntil(() => server.RequestCount == 1);
        Play(2.9f);
        Assert.Throws<InvalidOperationException>(() => Data);
        Play(.2f);
        WaitUntil(() => service.IsReady);

        Assert.Equal(60, Data.DelayBetweenInterstitials);
        Assert.EndsWith($"af_param_group = 'hardcoded', af_param_hc = '1', af_error_description = "
            + $"'Failed to receive remote manifest due to {reason}')", Assert.Single(events.Lines));
        Start(server.Address);
        Assert.Equal(("hardcoded", 10), (service.CurrentGroupName, Data.DelayBetweenInterstitials));
    }

    [Theory]
    [InlineData("<html>")]
    [InlineData("[]")]
    [InlineData("{} {}")]
    [InlineData("""{ "ab_test": { "percent": 100, "data": { "A": { "distributionPercent": "all" } } } }""")]
    public void ABodyThatIsNoManifestLeavesTheDefaults(string body)
    {
        Start(Serve(ServerReply.Text(body)).Address);
        Assert.Equal("Failed to parse AB Test manifest.", events.Single().Parameters!["af_error_description"]);
        Assert.Null(service.RemoteManifestModel);
        Assert.StartsWith("[ABTest] An error has occured", TakeErrors()[0]);
    }

    [Fact]
    public void TheLogTellsWhyAManifestHasNoEffect()
    {
        var server = Serve(ServerReply.Status(204), ServerReply.Status(304), ServerReply.Text("""{ "MatchesBetweenInterstitials": 9 }"""));
        foreach (string reason in new[] { "failed: the answer was 204", "is the same", "has neither \"config\"" })
        {
            Start(server.Address);
            Assert.Contains(TakeLog(), line => line.Contains(reason));
        }
    }

    [Fact]
    public void WithoutAnAddressNothingWaitsAndTheGroupIsStillToBeDrawn()
    {
        Begin("");
        Assert.Equal((true, "hardcoded", 0), (service.IsReady, service.CurrentGroupName, events.Count));
        bool isCalledAgain = false;
        service.Initialize(new AbTestServiceSettings(), () => isCalledAgain = true);
        Assert.True(isCalledAgain);
        Assert.Equal(["Service is already running or starting."], TakeErrors());

        Start(Serve(ServerReply.Text(Manifest("1", delay: 10, GroupA))).Address);
        Assert.Equal("A", service.CurrentGroupName);
    }

    [Fact]
    public void AChosenGroupLastsUntilTheFormatChangesOrTheDataIsReset()
    {
        Begin("");
        service.SetManifest(null, "mine", JObject.Parse("""{ "isNeedShowInterstitialAfterResult": true }"""), "tag");
        Begin("");
        Assert.Equal(("mine", true), (service.CurrentGroupName, Data.AllowsInterstitialAfterResult));

        Preferences.SetString(AbTestService.ServiceDataKey, Preferences.GetString(AbTestService.ServiceDataKey).Replace("2.0", "1.0"));
        Start(Serve(ServerReply.Text("{}")).Address);
        Assert.Equal(("hardcoded", "ab_test_join"), (service.CurrentGroupName, events.Single().Name));

        service.ResetAbTestData();
        Assert.Null(service.LoadServiceData().GetManifestInfo());
    }

    [Theory]
    [InlineData(""" "Speed": "fast" """)]
    [InlineData(""" "Speed": 0 """)]
    [InlineData(""" "Weight": 1e60 """)]
    [InlineData(""" "Weight": "NaN" """)]
    [InlineData(""" "Steps": null """)]
    [InlineData(""" "Steps": [] """)]
    [InlineData(""" "Steps": [1, "two"] """)]
    [InlineData(""" "Steps": [1, 99] """)]
    [InlineData(""" "Plans": [null] """)]
    [InlineData(""" "Plans": [{ "PlacementName": "A" }] """)]
    [InlineData(""" "Plans": [{ "PlacementName": "A", "RvSettings": { "RewardedMain": [7] } }] """)]
    [InlineData(""" "Plans": [{ "PlacementName": "A", "RvSettings": { "RewardValue": -1 } }] """)]
    public void ABadValueIsIgnoredWholeAndHarmsNoOther(string bad)
    {
        var data = new Tunables();
        var values = JObject.Parse($$"""{ {{bad}}, "unknown": 1, "paint": { "r": 1, "g": 0.5, "b": 0, "a": 1 } }""");
        new AbTestManifest { RemoteConfigData = values }.PopulateTestsData(new() { [typeof(Tunables)] = data });
        Assert.Equivalent(new Tunables { Paint = new(1, .5f, 0) }, data, strict: true);
    }

    [Fact]
    public void ADumpOfTheDefaultsIsAManifestsValues()
    {
        string path = Path.Combine(Preferences.SaveFolder, AbTestService.TemplateFileName);
        AbTestService.DumpTestsData(path, [new GameTestData(), new Tunables(), new Tunables { Steps = [4, 5] }]);
        var dump = JObject.Parse(File.ReadAllText(path));
        Assert.Equal([3, 4, 5], dump["Steps"]!.Values<int>());
        Assert.False((bool)dump["isNeedShowInactivityInterstitial"]!);
    }

    [Fact]
    public void TheDemoStartsTheServiceWithoutTheQueueAndLogsItsValues()
    {
        Launch();
        new SceneObject("Demo").AddComponent<DemoController>();
        new AnalyticsService().SendEvent("join", new() { ["group"] = "A", ["error"] = "" });

        string[] lines = TakeLog();
        Assert.Contains(new GameTestData().ToString(), lines);
        Assert.Contains("log event 'join' (group = 'A', error = '')", lines);
    }

    [Theory]
    [InlineData("Gap_wright-2", true)]
    [InlineData("../game", false)]
    [InlineData("brücke", false)]
    public void AProjectNameMustBeSafeInAPath(string name, bool isValid) =>
        Assert.Equal(isValid, AbTestServiceUtils.IsValidProjectName(name));

    static string Manifest(string version, int delay, string groups) => $$"""
        {
          "config": { "Version": "{{version}}", "Data": { "DelayBetweenInterstitials": {{delay}}, "MatchesBetweenInterstitials": 1 } },
          "ab_test": { "percent": 100, "data": { {{groups}} } }
        }
        """;

    void Start(string address)
    {
        Begin(address);
        WaitUntil(() => service.IsReady);
    }

    void Begin(string address)
    {
        Launch();
        events = EventLog.Register();
        AbTestManifestSource.Instance.serverAddress = address;
        service = new();
        service.Initialize(new AbTestServiceSettings { ProjectName = "my game/..", TestData = [new GameTestData()] }, null);
    }

    sealed class Tunables : IAbTestData
    {
        [Bounds(1, 9)] public int Speed = 5;
        [Bounds(1, 9)] public List<int> Steps = [3, 4];
        public float Weight = 2;
        public List<RvPlacementAbTestData> Plans = [];
        public Color Paint = Color.White;
    }
}
