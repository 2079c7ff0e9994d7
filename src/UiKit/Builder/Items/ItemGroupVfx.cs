/*
 * Turns builder events into effects at this plot's anchors, comparing item ids with the group
 * beside it. Marking effects have no set lifetime, so they are kept in a list until another item's
 * preview starts, this item is unlocked or free look is switched off. Switch and unlock effects
 * get a timed destroy as they spawn and stay out of that list.
 */
using Engine;

namespace Modules.UiKit.Builder;

/// <summary>Spawns the effects that mark, switch and celebrate an item. It sits beside an <see cref="ItemGroup"/>.</summary>
public class ItemGroupVfx : BuilderComponent
{
    // In seconds.
    const float SwitchLifetime = 4, GetLifetime = 2;

    [Authored] public ItemGroupVfxAnchor[] anchors = [];

    readonly List<SceneObject> previewVfxs = [];
    ItemGroup itemGroup = null!;

    /// <summary>
    /// The handlers read the group's id without a null check, so a missing group has to stop here.
    /// </summary>
    protected override void OnCreated() => itemGroup = GetComponent<ItemGroup>()
        ?? throw new InvalidOperationException($"The effects of \"{SceneObject.Path}\" need an item group on the same object.");

    protected override void OnEnabled()
    {
        Events.ItemPreviewStarted += BuilderEvents_OnItemPreviewStarted;
        Events.ItemVariantPreviewed += BuilderEvents_OnItemVariantPreviewed;
        Events.ItemUnlocked += BuilderEvents_OnItemUnlocked;
        Events.CameraFreeLookSetActive += BuilderEvents_OnCameraFreeLookSetActive;
    }

    protected override void OnDisabled()
    {
        Events.ItemPreviewStarted -= BuilderEvents_OnItemPreviewStarted;
        Events.ItemVariantPreviewed -= BuilderEvents_OnItemVariantPreviewed;
        Events.ItemUnlocked -= BuilderEvents_OnItemUnlocked;
        Events.CameraFreeLookSetActive -= BuilderEvents_OnCameraFreeLookSetActive;
    }

    protected virtual void DisposePreviewVfxs()
    {
        foreach (var effect in previewVfxs) Destroy(effect);
        previewVfxs.Clear();
    }

    protected virtual void BuilderEvents_OnItemPreviewStarted(string itemId)
    {
        // When plot B's preview starts, B adds its marks while plot A, getting the same event,
        // drops its own.
        if (itemId == itemGroup.ItemId) previewVfxs.AddRange(Spawn(ItemGroupVfxType.Spot));
        else DisposePreviewVfxs();
    }

    protected virtual void BuilderEvents_OnItemVariantPreviewed(BuilderEvents.ItemVariantPreviewInfo info)
    {
        if (info.itemId != itemGroup.ItemId) return;
        foreach (var effect in Spawn(ItemGroupVfxType.Switch)) Destroy(effect, SwitchLifetime);
    }

    protected virtual void BuilderEvents_OnItemUnlocked(BuilderEvents.ItemUnlockInfo info)
    {
        if (info.itemId != itemGroup.ItemId) return;
        foreach (var effect in Spawn(ItemGroupVfxType.Get)) Destroy(effect, GetLifetime);
        DisposePreviewVfxs();
    }

    /// <summary>A show that is left before the unlock must not keep its plot marked.</summary>
    void BuilderEvents_OnCameraFreeLookSetActive(bool isActive)
    {
        if (!isActive) DisposePreviewVfxs();
    }

    /// <summary>
    /// An anchor whose shape lacks this type yields null, which OfType drops: three anchors with
    /// one such shape give two objects.
    /// </summary>
    SceneObject[] Spawn(ItemGroupVfxType type) =>
        [.. anchors.Select(anchor => BuilderVfxData.Instance.GetInstantiated(anchor, type)).OfType<SceneObject>()];
}
