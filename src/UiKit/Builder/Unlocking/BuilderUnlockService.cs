using Modules.General;

namespace Modules.UiKit.Builder;

/// <summary>The unlock service: which items and locations are unlocked, which item comes next, and its price.</summary>
public class BuilderUnlockService
{
    readonly ItemsUnlockStorage itemsUnlockStorage = new();
    readonly LocationsUnlockStorage locationsUnlockStorage = new();

    protected static Func<int, bool> IsEnoughCurrency => BuilderService.Service!.Settings!.IsEnoughCurrency;
    protected static BuilderData BuilderData => BuilderData.Instance;

    /// <summary>The item that the player is saving for, affordable or not; null when everything is built.</summary>
    public ItemData? NextItem => FindNextItemDataToUnlock();

    /// <summary>The next item; null if the player can't afford it, even if a later one is cheaper.</summary>
    public ItemData? GetNextUnlockItemData() => FindNextItemDataToUnlock() is { } item && IsEnoughCurrency(item.Price) ? item : null;

    /// <summary>The next item's price, affordable or not; -1 when everything is built.</summary>
    public int GetNextUnlockPrice() => FindNextItemDataToUnlock()?.Price ?? -1;

    /// <summary>The item's first unlocked variant, which the world shows; null if it is not built.</summary>
    public string? GetUnlockedVariantId(string itemId) => itemsUnlockStorage.GetUnlockedVariantIds(itemId).FirstOrDefault();

    /// <summary>Stores and announces an unlock. The caller takes the price, in the same frame.</summary>
    public void UnlockItem(string itemId, string variantId)
    {
        itemsUnlockStorage.UnlockVariantId(itemId, variantId);
        var builder = BuilderService.Service!;
        Services.SoundManager?.Play(builder.Settings!.BuildingUnlockSoundKey);
        builder.Events.UnlockItem(new(itemId, variantId));
    }

    public bool IsLocationUnlocked(string locationId) =>
        BuilderData.LocationIdsUnlockedByDefault.Contains(locationId)
            || locationsUnlockStorage.GetUnlockedLocationIds().Contains(locationId);

    public void UnlockLocation(string locationId)
    {
        locationsUnlockStorage.UnlockLocation(locationId);
        locationsUnlockStorage.EnqueueLocationUnlock(locationId);
    }

    public void QueueLocationUnlock(string locationId) => locationsUnlockStorage.QueueLocationUnlock(locationId);

    /// <summary>Removes a location from the queue, despite the name.</summary>
    public void EnqueueLocationUnlock(string locationId) => locationsUnlockStorage.EnqueueLocationUnlock(locationId);

    public bool IsLocationQueued(string locationId) => locationsUnlockStorage.IsLocationQueued(locationId);

    protected virtual ItemData? FindNextItemDataToUnlock() =>
        BuilderData.ItemsUnlockOrder.FirstOrDefault(item => itemsUnlockStorage.GetUnlockedVariantIds(item.Id).Length == 0);
}
