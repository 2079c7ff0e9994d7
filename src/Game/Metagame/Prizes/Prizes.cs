using Content;
using Modules.UiKit;

namespace Metagame;

/// <summary>Makes the coin rewards of the reward screens, and credits any of their rewards to the inventory.</summary>
static class Prizes
{
    public const string CoinsId = "coins";

    static Inventory Inventory => Env.Instance.Inventory;

    /// <summary>A coin reward with the currency's icon and no flat icon.</summary>
    public static Reward Coins(int amount) => new() { Id = CoinsId, Amount = amount, Icon = Inventory.Coins.Icon };

    /// <summary>Adds coins, or makes an item the player's and puts it to use as far as the tuning allows.</summary>
    /// <returns>The item; null for coins and for an id that the library lacks.</returns>
    public static ContentItemDescription? Credit(Reward reward)
    {
        if (reward.Type == RewardType.Currency)
        {
            Inventory.Coins.TryAdd(reward.Amount);
            return null;
        }
        if (Env.Instance.Content.GetItem(reward.Id) is not { } item) return null;
        string id = item.AssetInfo.AssetID;
        Inventory.SetPurchased(item.AssetType, id);
        if (Is<TransportAsset>(item.AssetType)) Inventory.SetTemporaryTransport(id);
        else if (Is<SkinAsset>(item.AssetType)) Inventory.SetNewSkinWithAbCheck(id);
        return item;
    }

    /// <summary>Credits a reward that follows a level: the level's session notes an item, and the inventory is saved at once.</summary>
    public static void CreditAndSave(Reward reward)
    {
        if (Credit(reward) is { } item) GameplayRoom.Current?.Session?.ReceivedItems.Add(item);
        Inventory.Save();
    }

    /// <summary>Whether an asset type of the content library names that class.</summary>
    public static bool Is<T>(string assetType) where T : ContentAsset => assetType == typeof(T).FullName;
}
