/*
 * Ties together what the player owns and how far they have got. The constructor builds four
 * currencies from the global configuration and four item kinds on top of the content manager, then
 * maps the kinds by class name for lookups by type or id. Level, stage and similar progress live
 * in the shared Storage, to which the members here pass through. Changes aren't flushed one by
 * one, so a caller ends a group of them with Save, as CheckInitialCoins does.
 */
using Content;
using Engine;
using Gameplay;

/// <summary>The player's currencies, items and progress. Changes are written to the preferences; <see cref="Save"/> flushes them.</summary>
public sealed class Inventory
{
    /// <summary>
    /// Renaming this key would grant the coins again to existing saves, since their old marker
    /// would no longer be found.
    /// </summary>
    const string InitialCoinsKey = "InitialCoinsAlreadyGot";

    /// <summary>The currencies that the global configuration must have.</summary>
    internal static readonly CurrencyType[] Currencies =
        [CurrencyType.Coins, CurrencyType.PiggyCoins, CurrencyType.Keys, CurrencyType.Stars];

    readonly Storage storage;
    readonly IContentManager content;

    public Inventory(GlobalConfig config, IContentManager content, Storage storage)
    {
        this.content = content;
        this.storage = storage;
        Coins = Make(CurrencyType.Coins);
        PiggyCoins = Make(CurrencyType.PiggyCoins);
        Keys = Make(CurrencyType.Keys);
        Stars = Make(CurrencyType.Stars);
        Skin = new(content, "Skin", storage.LastItemType, "skin_00", ["skin_00"]);
        Transport = new(content, "Transport", storage.LastItemType, "transport_00", ["transport_00"]);
        Artifact = new(content, "Artifact", storage.LastItemType, null, []);
        Pet = new(content, "Pet", storage.LastItemType, null, null);
        // Items isn't assigned yet at this point, so the constructor called here can rely on the
        // currencies and the four kinds but not on Items.
        Unpaid = new(this);
        // SetPurchased looks kinds up by an asset's type string, so these keys must equal it.
        // Renaming an asset class or moving it to another namespace changes its key.
        Items = new Dictionary<string, IPurchasableItem>
        {
            [typeof(SkinAsset).FullName!] = Skin,
            [typeof(TransportAsset).FullName!] = Transport,
            [typeof(ArtifactAsset).FullName!] = Artifact,
            [typeof(PetAsset).FullName!] = Pet,
        };
        // Comes last, so that whatever the steps above wrote to the preferences is part of the
        // flush.
        if (storage.IsFirstLaunch || storage.IsFirstCurrentVersion) Save();

        // A missing currency stops the construction here, with its name in the message, rather
        // than failing later at the first use of a null balance.
        Currency Make(CurrencyType type) =>
            new(config.Currency(type) ?? throw new InvalidDataException($"GlobalConfig has no currency \"{type}\"."));
    }

    public Currency Coins { get; }
    public Currency PiggyCoins { get; }
    public Currency Keys { get; }
    public Currency Stars { get; }

    public UnpaidRewards Unpaid { get; }

    public PurchasableItem<SkinAsset> Skin { get; }
    public PurchasableItem<TransportAsset> Transport { get; }
    public PurchasableItem<ArtifactAsset> Artifact { get; }
    public PurchasableItem<PetAsset> Pet { get; }

    /// <summary>The four kinds by the full names of their classes.</summary>
    public IReadOnlyDictionary<string, IPurchasableItem> Items { get; }

    public int Level => storage.Level;
    public int Stage => storage.Stage.Value;
    public int UpgradeLevel => storage.CurrentUpgradeLevel.Value;
    public double LastRewardForReturnTime => storage.LastRewardForReturnTime.Value;
    public string? TemporaryTranport => storage.TemporaryTransport.Value;
    public bool IsFirstCartoonShowed { get => storage.IsFirstCartoonShowed.Value; set => storage.IsFirstCartoonShowed.Value = value; }
    public bool IsSecondCartoonShowed { get => storage.IsSecondCartoonShowed.Value; set => storage.IsSecondCartoonShowed.Value = value; }

    static AbTestData Tuning => Env.Instance.ABTestData;

    public void Save() => Storage.Save();

    public void SetLevel(int level) => storage.Level = level;
    public void IncreaseLevel() => storage.Level++;
    public void SetStage(int stage) => storage.Stage.Value = stage;
    public void IncreaseStage(int n) => storage.Stage.Value += n;
    public void IncreaseUpgradeLevel() => storage.CurrentUpgradeLevel.Value++;
    public void SetLastRewardForReturnTime(double time) => storage.LastRewardForReturnTime.Value = time;

    /// <summary>Whether an item of any kind with that id is owned.</summary>
    public bool IsPurchased(string assetID) => Items.Values.Any(kind => kind.IsPurchased(assetID));

    public void SetPurchased(ContentAsset asset) => SetPurchased(asset.AssetType, asset.Info.AssetID);

    /// <summary>
    /// An unknown type is ignored without an error, and an item that is owned already stays as it
    /// is, because the result of TryAddPurchased is dropped.
    /// </summary>
    public void SetPurchased(string assetType, string assetID)
    {
        if (Items.TryGetValue(assetType, out var kind)) kind.TryAddPurchased(assetID);
    }

    /// <summary>Lends a transport for one level; null clears it.</summary>
    public void SetTemporaryTransport(string? itemId)
    {
        // The loan is stored in either case, but it becomes the current transport only if the
        // tuning asks for it and the id isn't blank. Clearing the loan therefore leaves the
        // current transport unchanged.
        if (Tuning.shouldSelectNewTransport && !string.IsNullOrWhiteSpace(itemId)) Transport.TrySetCurrent(itemId);
        storage.TemporaryTransport.Value = itemId;
    }

    /// <summary>
    /// Does nothing when the tuning flag is off. Ownership isn't checked, so the skin may be
    /// selected before it is obtained.
    /// </summary>
    public void SetNewSkinWithAbCheck(string skinId)
    {
        if (Tuning.shouldSelectNewSkin) Skin.TrySetCurrent(skinId);
    }

    /// <summary>The items of the list that aren't owned, in its order.</summary>
    public List<ContentItemDescription> GetUnpurchasedInUnlockingOrder(IEnumerable<string> ids) =>
        [.. ids.Where(id => !IsPurchased(id)).Select(content.GetItem).OfType<ContentItemDescription>()];

    /// <summary>
    /// A negative index counts as 0 and one past the end gives null: with two unowned items, -1
    /// gives the first, 1 the second and 2 null.
    /// </summary>
    public ContentItemDescription? GetUnpurchasedInUnlockingOrderAtOrLast(IEnumerable<string> ids, int index) =>
        GetUnpurchasedInUnlockingOrder(ids).ElementAtOrDefault(Math.Max(0, index));

    /// <summary>Grants the initial coins, once per save.</summary>
    public void CheckInitialCoins()
    {
        // The presence of the key is the marker, not its value. It is set before the coins are
        // added, so a grant that TryAdd refuses for leaving the range isn't tried again.
        if (Preferences.HasKey(InitialCoinsKey)) return;
        Preferences.SetInt(InitialCoinsKey, 1);
        Coins.TryAdd(Tuning.initialCoinsCount);
        Save();
    }
}
