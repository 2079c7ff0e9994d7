using Engine;
using Engine.Physics;
using Slot = Gameplay.StoryItemCollectableObject.Data.Storage;

namespace Gameplay.Character;

/// <summary>The items in a character's three slots: back, right hand and left hand.</summary>
sealed class CarriedItems(CharController character)
{
    /// <summary>Seconds until a dropped item is destroyed.</summary>
    const float FallingItemsLifetime = 3;

    readonly Dictionary<Slot, SceneObject> items = [];

    /// <summary>Puts an item into its slot, destroying what is there. An invalid slot is logged, and the item left alone.</summary>
    public void Give(SceneObject item, StoryItemCollectableObject.Data data)
    {
        if (TransformOf(data.storage) is not { } slot)
        {
            Log.Error("Invalid slot", character);
            return;
        }
        EngineObject.Destroy(items.GetValueOrDefault(data.storage));
        items[data.storage] = item;
        item.Transform.SetParent(slot, keepWorldPose: false);
        item.Transform.LocalPosition = data.offsetInInventory;
        item.Transform.LocalRotation = data.rotationInInventory;
        item.Transform.LocalScale = data.scaleInInventory;
        item.SetLayer(Layers.Find("Gameplay"), withChildren: false);
    }

    public void SetVisible(bool isVisible)
    {
        foreach (var item in items.Values) if (item != null) item.SetActive(isVisible);
    }

    /// <summary>Destroys all items; false if there were none.</summary>
    public bool Despawn() => RemoveAll(static item => EngineObject.Destroy(item));

    /// <summary>Lets all items fall as rigid bodies.</summary>
    public void Drop() => RemoveAll(static item =>
    {
        item.Transform.SetParent(null);
        item.GetOrAddComponent<BoxCollider>();
        item.GetOrAddComponent<Body>();
        EngineObject.Destroy(item, FallingItemsLifetime);
    });

    Transform? TransformOf(Slot slot) => slot switch
    {
        Slot.LeftHand => character.leftHandItemSlot,
        Slot.RightHand => character.rightHandItemSlot,
        Slot.Backpack => character.backItemSlot,
        _ => null,
    };

    bool RemoveAll(Action<SceneObject> dispose)
    {
        var living = items.Values.Where(static item => item != null).ToList();
        items.Clear();
        living.ForEach(dispose);
        return living.Count > 0;
    }
}
