namespace Modules.UiKit;

/// <summary>The saved record of the rewards pool. The names and the order of its fields are the file format.</summary>
public class RewardsPoolSavedData
{
    /// <summary>By meta key: the reserved item, and the selected one.</summary>
    public Dictionary<string, string> reserved = [], selected = [];

    /// <summary>Ids in the order in which they were received; one may occur twice.</summary>
    public List<string> received = [];

    /// <summary>Ids that were offered and declined; they come back when their list is exhausted.</summary>
    public List<string> skipped = [];

    /// <summary>By meta key: which of its lists gave its last reward.</summary>
    public Dictionary<string, int> loops = [];

    public virtual string? GetReservedReward(string meta) => reserved.GetValueOrDefault(meta);

    public virtual string? GetReservedMeta(string rewardId)
    {
        foreach (var (meta, id) in reserved) if (id == rewardId) return meta;
        return null;
    }

    public virtual string? GetSelectedItem(string meta) => selected.GetValueOrDefault(meta);

    /// <summary>-1 before the first reward.</summary>
    public virtual int GetCurrentLoop(string meta) => loops.GetValueOrDefault(meta, -1);
}
