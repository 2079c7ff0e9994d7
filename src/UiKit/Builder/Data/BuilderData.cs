using Engine;
using Modules.General.HelperClasses;

namespace Modules.UiKit.Builder;

/// <summary>The builder's data asset: items with their prices, locations, trophies, and the camera's tuning.</summary>
public sealed class BuilderData : ScriptableSingleton<BuilderData>
{
    [Authored] ItemData[] itemsUnlockOrder = [];
    [Authored] string[] locationIds = [], locationIdsUnlockedByDefault = [];
    [Authored] OrderedDictionary<string, TrophyData> trophiesTypes = [];
    [Authored] string trophiesLocationId = "";

    /// <summary>Stored but never read: <see cref="IBuilderSettings.ShouldShowDecorAfterUnlock"/> decides.</summary>
    [Authored] public bool tryShowDecorAfterBuilding;
    [Authored] BuilderScrollData scrollData = new();
    [Authored] Gradient? builderBackgroundGradient;

    /// <summary>Every item, in the order in which they are offered.</summary>
    public IReadOnlyList<ItemData> ItemsUnlockOrder => itemsUnlockOrder;
    public string[] LocationIds => locationIds;
    public IReadOnlyList<string> LocationIdsUnlockedByDefault => locationIdsUnlockedByDefault;

    /// <summary>Where visits begin: the first location that is open from the start.</summary>
    public string StartLocationId => locationIdsUnlockedByDefault[0];
    public string TrophiesLocationId => trophiesLocationId;
    public BuilderScrollData ScrollData => scrollData;
    public Gradient? BuilderBackgroundGradient => builderBackgroundGradient;
    public string[] TrophyTypes => [.. trophiesTypes.Keys];

    /// <summary>True when no item id occurs twice.</summary>
    public static bool CheckItemsOrderDuplicates(IEnumerable<ItemData>? order) => CheckForDuplicates(order?.Select(item => item.Id));

    /// <summary>True when no id occurs twice; also for null.</summary>
    public static bool CheckForDuplicates(IEnumerable<string>? ids) => ids == null || ids.CountBy(id => id).All(same => same.Value == 1);

    public string[] GetAllItemIds() => Array.ConvertAll(itemsUnlockOrder, item => item.Id);

    /// <exception cref="InvalidOperationException">No item has this id, or several have.</exception>
    public ItemData GetItemData(string itemId) => itemsUnlockOrder.Single(item => item.Id == itemId);

    public TrophyData? GetTrophyData(string type) => trophiesTypes.GetValueOrDefault(type);

    /// <summary>The link to the template of a level, counted from 1; null for an unknown type or a level out of range.</summary>
    public AssetLink? GetTrophyPrefab(string type, int level) => GetTrophyData(type)?.Levels.ElementAtOrDefault(level - 1);
}
