using Engine;

namespace Gameplay;

/// <summary>A thing of a story that waits at the end of a sub-level.</summary>
public sealed class StoryItemCollectableObject : Component
{
    /// <summary>Such a thing, and how the hero carries it.</summary>
    [Authored]
    public sealed class Data
    {
        public bool enabled = true;
        public Storage storage;
        public SceneObject? mesh;
        public Vector3 offsetInInventory, scaleInInventory = Vector3.One;
        public Quaternion rotationInInventory = Quaternion.Identity;

        public enum Storage { Inventory, Backpack, RightHand, LeftHand }
    }
}
