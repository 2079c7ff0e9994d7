using System.Text;
using Engine;
using Modules.AbTest;
using Modules.AbTest.Demo;
using Modules.Analytics;
using Modules.General;
using Modules.General.Abstraction;

namespace Showcases.Online;

/// <summary>The A/B sample gets its values from a static server on loopback. With "--save FOLDER" a second start is answered 304.</summary>
public sealed class AbTestShowcase : Showcase
{
    const string Manifest = """
        {
          "config": { "Version": "7", "Data": { "MinLevelForBannerShowing": 10 } },
          "ab_test": {
            "percent": 100,
            "data": {
              "calm": { "distributionPercent": 50, "DelayBetweenInterstitials": 180 },
              "busy": { "distributionPercent": 50, "DelayBetweenInterstitials": 20, "isNeedShowInterstitialAfterResult": true }
            }
          }
        }
        """;

    const int ValueLines = 7;

    public override void Build()
    {
        var server = new LoopbackServer(request => ServerReply.File(request, Encoding.UTF8.GetBytes(Manifest)));
        AbTestManifestSource.Instance.serverAddress = server.Address;
        Services.CreateServiceSingleton<IAnalyticsManager, AnalyticsManager>();
        var service = AbTestService.Instance;

        var board = StatusBoard.Make("A/B test");
        board.AddServer("Requests to the web server", 1, server);
        board.AddSheet("The player's group", 1, () => service.CurrentGroupName is { } group ? [group] : []);
        board.AddSheet("Built-in values", ValueLines, () => LinesOf(new()));
        board.AddSheet("With the manifest", ValueLines, () => service.IsReady ? LinesOf(service.GetTestData<GameTestData>()) : []);
        // Within a frame: outside one, a test runner's own synchronization context would capture the download and wait for it.
        MainThread.Post(static () => new SceneObject("Demo").AddComponent<DemoController>());
    }

    static string[] LinesOf(GameTestData data) => data.ToString().Split(Environment.NewLine, StringSplitOptions.RemoveEmptyEntries);
}
