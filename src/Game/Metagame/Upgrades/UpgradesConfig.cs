using Engine;

/// <summary>The stages in which the lobby grows.</summary>
public sealed class UpgradesConfig : SettingsAsset
{
    [Authored]
    public sealed class UpgradeStage
    {
        /// <summary>Extra settings for a lobby that presents the stage; nothing here reads them.</summary>
        public SettingsAsset? GradeStageAdditionalConfig;
        public List<string> ItemIds = [];
    }

    /// <summary>The first one is stage 1.</summary>
    public List<UpgradeStage> Stages = [];

    /// <summary>The decorations of an upgrade level. One of a later stage replaces an earlier one with the same tag.</summary>
    /// <param name="upgradeLevel">From 1.</param>
    /// <param name="upgradeStage">Its stage; null beyond the last one.</param>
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
