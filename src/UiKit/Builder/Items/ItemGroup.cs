using Engine;

namespace Modules.UiKit.Builder;

/// <summary>The plot of one buildable item: a model for each variant, and a placeholder until one of them is built.</summary>
public class ItemGroup : BuilderComponent
{
    const string RewardedModelSuffix = "_ads";
    const float PreviewGrowTime = .5f;

    [Authored] public string itemId = "";
    [Authored] public ItemGroupVariant[] variants = [];
    [Authored] public Transform cameraAnchor = null!;

    /// <summary>Objects that are shown with any of the variants, such as a guest.</summary>
    [Authored] public SceneObject[] availableWhenVisibleRoots = [];
    [Authored] public ItemGroupZeroBuilding? zeroBuilding;

    public string ItemId => itemId;
    public Transform CameraAnchor => cameraAnchor;

    public int GetCount() => variants.Length;

    /// <summary>The values that <see cref="itemId"/> may take.</summary>
    public virtual string[] GetAllItemIds() => BuilderData.Instance.GetAllItemIds();

    /// <summary>The unlock type that a variant's model asks for by its name. The unlock panel goes by the data file instead.</summary>
    public ItemUnlockType GetUnlockType(int index) =>
        variants[index].gameObject.Name.EndsWith(RewardedModelSuffix, StringComparison.OrdinalIgnoreCase)
            ? ItemUnlockType.RewardedVideo : ItemUnlockType.Hammers;

    /// <summary>Shows a variant without animation. For an unknown id the placeholder stays.</summary>
    public void TryShowVariantImmediately(string variantId)
    {
        if (FindVariant(variantId) is not { } variant)
        {
            zeroBuilding?.SetState(ItemGroupZeroBuilding.State.Visible, null);
            return;
        }
        variant.gameObject.SetActive(true);
        SetAvailableWhenVisibleRootsActive(true);
        zeroBuilding?.SetState(ItemGroupZeroBuilding.State.Invisible, null);
    }

    /// <summary>Demolishes the placeholder. Without one the callback runs at once.</summary>
    public void PlayZeroBuildingDestroying(Action? onFinish)
    {
        if (zeroBuilding != null) zeroBuilding.PlayDestroying(onFinish);
        else onFinish?.Invoke();
    }

    public virtual void SetAvailableWhenVisibleRootsActive(bool isActive)
    {
        foreach (var root in availableWhenVisibleRoots) root.SetActive(isActive);
    }

    /// <summary>Links each variant back to this group. A template's builder calls it after it has set the variants.</summary>
    public virtual void OnValidate()
    {
        foreach (var variant in variants) variant.SetItemGroup(this);
    }

    protected override void OnCreated() => ShowPlaceholder();

    protected override void OnEnabled()
    {
        Events.ItemVariantPreviewed += BuilderEvents_OnItemVariantPreviewed;
        Events.CameraFreeLookSetActive += BuilderEvents_OnCameraFreeLookSetActive;
    }

    protected override void OnDisabled()
    {
        Events.ItemVariantPreviewed -= BuilderEvents_OnItemVariantPreviewed;
        Events.CameraFreeLookSetActive -= BuilderEvents_OnCameraFreeLookSetActive;
    }

    protected override void OnDestroyed() => Tweens.Kill(variants);

    protected virtual void BuilderEvents_OnItemVariantPreviewed(BuilderEvents.ItemVariantPreviewInfo variantPreviewInfo)
    {
        if (variantPreviewInfo.itemId != itemId) return;
        SetAvailableWhenVisibleRootsActive(true);
        Tweens.Kill(variants);
        foreach (var variant in variants)
        {
            variant.gameObject.Transform.LocalScale = Vector3.One;
            variant.gameObject.SetActive(false);
        }
        if (FindVariant(variantPreviewInfo.variantId)?.gameObject is not { } model) return;
        model.SetActive(true);
        model.Transform.LocalScale = new(1, 0, 1);
        model.Transform.ScaleTo(1, PreviewGrowTime).Eased(Ease.OutBounce).WithId(variants);
    }

    /// <summary>Every exit switches free look off, also one in the middle of a show: an unpaid preview must not stay standing.</summary>
    void BuilderEvents_OnCameraFreeLookSetActive(bool isActive)
    {
        if (!isActive && Service.UnlockService.GetUnlockedVariantId(itemId) == null) ShowPlaceholder();
    }

    void ShowPlaceholder()
    {
        foreach (var variant in variants) variant.gameObject.SetActive(false);
        SetAvailableWhenVisibleRootsActive(false);
        zeroBuilding?.SetState(ItemGroupZeroBuilding.State.Visible, null);
    }

    ItemGroupVariant? FindVariant(string variantId) => Array.Find(variants, variant => variant.variantId == variantId);
}
