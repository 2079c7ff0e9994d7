using Engine;
using Modules;
using Modules.AbTest;
using Modules.AppsFlyer;
using Modules.CrossPromo;
using Modules.Max;
using Modules.Privacy;

namespace ServiceTests;

public sealed class OnlineContentTests : WorldTest
{
    [Fact]
    public void TheShippedSettingsPassAndEachMistakeNamesItsFile()
    {
        Assert.Empty(Check());

        AbTestManifestSource.Instance.testManifestAsset = "missing";
        QvPrivacySettings.Instance.appID = "gapwright";
        QvPrivacySettings.Instance.developmentServerUri = "http://127.0.0.1/api";
        QvMaxSettings.Instance.SdkKey = "";
        InternalSettings.Instance.endpoint = "http://unencrypted.invalid/api";
        QvAppsFlyerSettings.Instance.clickEndpoint = "clicks.invalid";

        string[] files = ["AbTestManifestSource", "QvPrivacySettings", "QvMaxSettings", "InternalSettings", "QvAppsFlyerSettings"];
        Assert.Equal(files, Check(), (file, problem) => problem.Contains($"{file}.json", StringComparison.Ordinal));
    }

    [Fact]
    public void OnlyAServerOnAnotherMachineNeedsANetwork()
    {
        Assert.False(OnlineServers.NeedNetwork);
        AbTestManifestSource.Instance.serverAddress = "http://localhost:8080";
        Assert.False(OnlineServers.NeedNetwork);
        QvPrivacySettings.Instance.productionServerUri = "https://example.org/api";
        Assert.True(OnlineServers.NeedNetwork);
    }

    static IReadOnlyList<string> Check()
    {
        var report = new ContentReport();
        new OnlineContent().Check(report);
        return report.Problems;
    }
}
