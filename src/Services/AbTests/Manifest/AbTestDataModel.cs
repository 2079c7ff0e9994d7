using Engine;
using Modules.General.Abstraction;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Modules.AbTest;

/// <summary>The A/B test of a server manifest: who joins it, and its groups with their shares and values.</summary>
public sealed class AbTestDataModel : IAbTestDataModel
{
    const string ShareKey = "distributionPercent";

    [JsonProperty("percent")] public int Percent { get; set; }
    [JsonProperty("data")] public JObject? Data { get; set; }

    public (string? GroupName, JObject? GroupData) GetRandomTestData()
    {
        if (Data is not { Count: > 0 } || GameRandom.Range(0, 100) >= Percent) return default;
        int draw = GameRandom.Range(0, 100);
        long sum = 0;
        var groups = Data.Properties().Select(group => (Group: group, Share: GetTestGroupPercent(group)));
        foreach (var (group, share) in groups.Where(entry => entry.Share > 0).OrderBy(entry => entry.Share))
        {
            sum += share;
            if (draw < sum) return (group.Name, group.Value as JObject);
        }
        return default;
    }

    /// <summary>A group's share of the players who join, in percent; 0 if it names none.</summary>
    public static int GetTestGroupPercent(JProperty group)
    {
        if (group.Value is JObject values && values[ShareKey] is { } share) return (int)share;
        CustomDebug.Log($"Test group `{group.Name}` data has no `{ShareKey}` property");
        return 0;
    }
}
