using Engine;
using Engine.Rendering;

namespace Modules.UiKit.Builder;

/// <summary>How a variant is paid for. Content files rely on these numbers.</summary>
public enum ItemUnlockType
{
    None = 0,

    /// <summary>The item's price.</summary>
    Hammers = 1,

    /// <summary>A rewarded video in addition to the item's price.</summary>
    RewardedVideo = 2,
}

/// <summary>A buildable item, with the variants that the player chooses from.</summary>
[Authored]
public sealed class ItemData
{
    [Authored] string id = "";
    [Authored] int price;
    [Authored] ItemVariant[] variants = [];

    public string Id => id;

    /// <summary>The same for all variants.</summary>
    public int Price => price;
    public IReadOnlyList<ItemVariant> Variants => variants;

    /// <summary>True for at least one variant, none of them null, each with an id of its own.</summary>
    public static bool ValidateVariants(IReadOnlyList<ItemVariant?> newVariants) => newVariants.Count > 0 && !newVariants.Contains(null)
        && BuilderData.CheckForDuplicates(newVariants.Select(variant => variant!.VariantId));
}

[Authored]
public sealed class ItemVariant
{
    [Authored] string variantId = "";
    [Authored] ItemUnlockType unlockType;
    [Authored] Sprite? sprite;

    public string VariantId => variantId;
    public ItemUnlockType UnlockType => unlockType;
    public Sprite? Sprite => sprite;
}
