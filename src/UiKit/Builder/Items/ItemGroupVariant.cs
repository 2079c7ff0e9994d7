using Engine;

namespace Modules.UiKit.Builder;

/// <summary>The model of one variant within an <see cref="ItemGroup"/>.</summary>
[Authored]
public sealed class ItemGroupVariant
{
    ItemGroup? itemGroup;

    public string variantId = "";
    public SceneObject gameObject = null!;

    public void SetItemGroup(ItemGroup newItemGroup) => itemGroup = newItemGroup;

    /// <summary>The values that <see cref="variantId"/> may take; null while it belongs to no group.</summary>
    public string[]? GetItemVariantIds() =>
        itemGroup == null ? null : [.. BuilderData.Instance.GetItemData(itemGroup.ItemId).Variants.Select(variant => variant.VariantId)];
}
