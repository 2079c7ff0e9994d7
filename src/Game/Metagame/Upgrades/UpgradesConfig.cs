using Engine;

/// <summary>The stages in which the lobby grows.</summary>
public sealed class UpgradesConfig : SettingsAsset
{
    [Authored]
    public sealed class UpgradeStage
    {
        /// <summary>For whoever presents the stage.</summary>
        public SettingsAsset? GradeStageAdditionalConfig;
        public List<string> ItemIds = [];
    }

    /// <summary>The first one is stage 1.</summary>
    public List<UpgradeStage> Stages = [];

    /// <summary>What stands there at a level. Of two things with the same tag the later stage's one does.</summary>
    /// <param name="upgradeLevel">From 1.</param>
    /// <param name="upgradeStage">Its stage; none beyond the last one.</param>
    public List<ContentItemDescription> GetItemsForUpgradeLevel(int upgradeLevel, out UpgradeStage? upgradeStage)
    {
        var items = new OrderedDictionary<string, ContentItemDescription>();
        foreach (var stage in Stages.Take(upgradeLevel))
            foreach (string id in stage.ItemIds)
                if (Env.Instance.Content.GetItem<UpgradableAsset>(id) is { } item) items[item.AssetInfo.Tags] = item;
        upgradeStage = Stages.ElementAtOrDefault(upgradeLevel - 1);
        return [.. items.Values];
    }
}
