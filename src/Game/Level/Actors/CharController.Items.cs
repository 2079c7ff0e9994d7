/*
 * Keeps one object per slot: back, right hand and left hand. GiveItem fills a slot, ShowItems
 * toggles what is there, and DespawnItems and DropItems empty all three through TakeItems,
 * differing only in what they do to each object.
 */
using Engine;
using Engine.Physics;

namespace Gameplay.Character;

/// <summary>What the hero carries.</summary>
public sealed partial class CharController
{
    const float FallingItemsLifetime = 3;

    /// <summary>His items can't fade with him in a portal, so they vanish at this point of his fade.</summary>
    const float ItemsHiddenFrom = .4f;

    /// <summary>
    /// Null means an empty slot.
    /// </summary>
    SceneObject? backpackItem, rightHandItem, leftHandItem;

    /// <summary>Puts a thing into its slot, in place of what is there.</summary>
    public void GiveItem(SceneObject item, StoryItemCollectableObject.Data data)
    {
        switch (data.storage)
        {
            case StoryItemCollectableObject.Data.Storage.LeftHand: Carry(ref leftHandItem, leftHandItemSlot); break;
            case StoryItemCollectableObject.Data.Storage.RightHand: Carry(ref rightHandItem, rightHandItemSlot); break;
            case StoryItemCollectableObject.Data.Storage.Backpack: Carry(ref backpackItem, backItemSlot); break;
            default: Log.Error("Invalid slot", this); break;
        }

        // Takes the slot's field by reference, so one body serves all three fields.
        void Carry(ref SceneObject? carried, Transform slot)
        {
            Destroy(carried);
            carried = item;
            // Parent first: the offsets that follow are relative to the slot.
            item.Transform.SetParent(slot, keepWorldPose: false);
            item.Transform.LocalPosition = data.offsetInInventory;
            item.Transform.LocalRotation = data.rotationInInventory;
            item.Transform.LocalScale = data.scaleInInventory;
            item.SetLayer(Layers.Find("Gameplay"), withChildren: false);
        }
    }

    /// <summary>Whether there were any.</summary>
    public bool DespawnItems() => TakeItems(static item => Destroy(item));

    void ShowItems(bool isVisible)
    {
        foreach (var item in (ReadOnlySpan<SceneObject?>)[backpackItem, rightHandItem, leftHandItem])
            if (item != null) item.SetActive(isVisible);
    }

    /// <summary>
    /// Each item is detached first, so it falls by itself and no longer follows the hero's hand or
    /// back. A collider or body that it already has is kept, and it is destroyed after the lifetime
    /// above.
    /// </summary>
    void DropItems() => TakeItems(static item =>
    {
        item.Transform.SetParent(null);
        item.GetOrAddComponent<BoxCollider>();
        item.GetOrAddComponent<Body>();
        Destroy(item, FallingItemsLifetime);
    });

    /// <summary>
    /// Hands each carried object to the action, then forgets them all, so a second call finds
    /// nothing and returns false.
    /// </summary>
    bool TakeItems(Action<SceneObject> take)
    {
        bool isAny = false;
        foreach (var item in new[] { backpackItem, rightHandItem, leftHandItem })
        {
            if (item == null) continue;
            take(item);
            isAny = true;
        }
        // Dropped items still exist for a while, but with the fields cleared, a later ShowItems or
        // GiveItem can't touch them.
        backpackItem = rightHandItem = leftHandItem = null;
        return isAny;
    }
}
