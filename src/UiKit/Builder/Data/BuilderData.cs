using Engine;
using Modules.General.HelperClasses;

namespace Modules.UiKit.Builder;

/// <summary>Everything that can be built, where it stands, and what it costs.</summary>
public sealed class BuilderData : ScriptableSingleton<BuilderData>
{
    [Authored] ItemData[] itemsUnlockOrder = [];
    [Authored] string[] locationIds = [], locationIdsUnlockedByDefault = [];
    [Authored] OrderedDictionary<string, TrophyData> trophiesTypes = [];
    [Authored] string trophiesLocationId = "";
    [Authored] BuilderScrollData scrollData = new();
    [Authored] Gradient? builderBackgroundGradient;

    /// <summary>The first one is offered first.</summary>
    public IReadOnlyList<ItemData> ItemsUnlockOrder => itemsUnlockOrder;
    public string[] LocationIds => locationIds;

    /// <summary>Visits begin at the first of these.</summary>
    public IReadOnlyList<string> LocationIdsUnlockedByDefault => locationIdsUnlockedByDefault;
    public string TrophiesLocationId => trophiesLocationId;
    public BuilderScrollData ScrollData => scrollData;
    public Gradient? BuilderBackgroundGradient => builderBackgroundGradient;
    public string[] TrophyTypes => [.. trophiesTypes.Keys];

    public string[] GetAllItemIds() => Array.ConvertAll(itemsUnlockOrder, item => item.Id);

    /// <summary>There must be exactly one.</summary>
    public ItemData GetItemData(string itemId) => itemsUnlockOrder.Single(item => item.Id == itemId);

    public TrophyData? GetTrophyData(string type) => trophiesTypes.GetValueOrDefault(type);

    /// <param name="type">Of the trophy.</param>
    /// <param name="level">From 1; there is nothing below it or above the highest.</param>
    public AssetLink? GetTrophyPrefab(string type, int level) => GetTrophyData(type)?.Levels.ElementAtOrDefault(level - 1);
}
