using System.Text;
using Modules.General.Abstraction;
using Newtonsoft.Json;

namespace Modules.AbTest.Demo;

/// <summary>A sample test-data object. Three members have another name in the manifest.</summary>
public sealed class GameTestData : IAbTestData
{
    public int MinLevelForInterstitialShowing { get; set; } = 4;
    public int MatchesBetweenInterstitials { get; set; } = 3;
    public int DelayBetweenInterstitials { get; set; } = 60;
    public int MinLevelForBannerShowing { get; set; } = 2;
    [JsonProperty("isNeedShowInterstitialAfterResult")] public bool AllowsInterstitialAfterResult { get; set; }
    [JsonProperty("isNeedShowInterstitialAfterBackground")] public bool AllowsInterstitialAfterBackground { get; set; }
    [JsonProperty("isNeedShowInactivityInterstitial")] public bool AllowsInactivityInterstitial { get; set; }

    public override string ToString() => new StringBuilder()
        .AppendLine($"{nameof(MinLevelForInterstitialShowing)} = {MinLevelForInterstitialShowing}")
        .AppendLine($"{nameof(MatchesBetweenInterstitials)} = {MatchesBetweenInterstitials}")
        .AppendLine($"{nameof(DelayBetweenInterstitials)} = {DelayBetweenInterstitials}")
        .AppendLine($"{nameof(MinLevelForBannerShowing)} = {MinLevelForBannerShowing}")
        .AppendLine($"{nameof(AllowsInterstitialAfterResult)} = {AllowsInterstitialAfterResult}")
        .AppendLine($"{nameof(AllowsInterstitialAfterBackground)} = {AllowsInterstitialAfterBackground}")
        .AppendLine($"{nameof(AllowsInactivityInterstitial)} = {AllowsInactivityInterstitial}")
        .ToString();
}
