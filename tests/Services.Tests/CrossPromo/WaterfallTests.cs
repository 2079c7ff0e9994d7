using Modules.CrossPromo;

namespace ServiceTests;

public sealed class WaterfallTests : WorldTest
{
    [Fact]
    public void PromotionsRotateByPriorityAndSkipWhatIsInstalled()
    {
        var configuration = new AdSourcesConfiguration("""
            { "xPromo_Inter": [{ "AppDeepLink": "b", "Priority": 2, "Arts": [] }, { "AppDeepLink": "a", "Priority": 1, "Arts": [] },
                               { "AppDeepLink": "c", "Priority": 2, "Arts": [], "AppName": null }],
              "xPromo_Window": [{ "Arts": [{ "ContentType": "IMAGE" }, { "ContentType": "VIDEO" }] }] }
            """);
        Assert.Equal([AdType.Interstitial], configuration.AffectedAdTypes);
        var queue = configuration.Interstitial!.CreateAdImpressionQueue();
        Assert.Equal("abcabc", Take(6));

        queue.RefreshQueue(new TestAdSourcesConfiguration("""
            { "adSources": { "interstitial": { "waterfall": { "items": [{ "AppId": "y" }, { "AppId": "x" }] } } } }
            """).Interstitial.CreateAdImpressionQueue());
        Assert.Equal("xy", Take(2));
        NativeCrossPromoUtils.InstalledApplications.Add("x");
        Assert.Equal("yy", Take(2));
        NativeCrossPromoUtils.InstalledApplications.Add("y");
        Assert.Null(queue.GetNextItem());

        string Take(int count) => string.Concat(Enumerable.Range(0, count).Select(_ => queue.GetNextItem()!.DeepLink));
    }
}
