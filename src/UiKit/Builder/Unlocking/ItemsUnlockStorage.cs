using Modules.General.HelperClasses;

namespace Modules.UiKit.Builder;

/// <summary>The store of the unlocked variants, in the preferences.</summary>
public sealed class ItemsUnlockStorage
{
    /// <summary>The unlocked variants of an item, in the data file's order.</summary>
    public string[] GetUnlockedVariantIds(string itemId) => [.. BuilderData.Instance.GetItemData(itemId).Variants
        .Select(variant => variant.VariantId).Where(variantId => CustomPlayerPrefs.GetBool(KeyOf(itemId, variantId)))];

    public void UnlockVariantId(string itemId, string variantId) => CustomPlayerPrefs.SetBool(KeyOf(itemId, variantId), true);

    static string KeyOf(string itemId, string variantId) => $"{PrefsKeys.Builder.ItemUnlocked}{itemId}_{variantId}";
}
