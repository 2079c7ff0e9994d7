namespace Modules.UiKit;

/// <summary>The saved record of a prize pool.</summary>
public class PrizePoolSavedData
{
    /// <summary>The prize id that is kept for each meta key.</summary>
    public Dictionary<string, string> reserved = [];
    public List<string> received = [], skipped = [];

    /// <summary>By meta key: the index of the list that gave its last prize.</summary>
    public Dictionary<string, int> loops = [];

    public string? GetReservedReward(string meta) => reserved.GetValueOrDefault(meta);

    public string? GetReservedMeta(string rewardId) => reserved.FirstOrDefault(pair => pair.Value == rewardId).Key;

    /// <summary>-1 before the first prize.</summary>
    public int GetCurrentLoop(string meta) => loops.GetValueOrDefault(meta, -1);
}
