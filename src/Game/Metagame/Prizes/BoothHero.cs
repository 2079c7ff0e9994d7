using Engine;
using Engine.Animation;
using Engine.Physics;
using Gameplay.Character;
using Modules.UiKit;

namespace Metagame;

/// <summary>The player's current skin as an actor of a reward screen.</summary>
static class BoothHero
{
    /// <summary>Creates the skin under a root, on its layer and without physics. Null if the skin can't be loaded.</summary>
    public static CharController? Create(Transform root, AnimatorController animations)
    {
        if (Env.Instance.Inventory.Skin.LoadAndInstantiateCurrentItem() is not { } skin) return null;
        skin.Transform.SetParent(root, keepWorldPose: false);
        Booth.DrawAboveScreen(skin.SceneObject);
        skin.SceneObject.SetLayerRecursively(root.SceneObject.Layer);
        skin.Enabled = true;
        foreach (var body in skin.GetComponentsInChildren<Body>(includeInactive: true)) body.Kinematic = true;
        var character = skin.GetComponent<CharController>()!;
        character.OverrideAnimations(animations);
        return character;
    }

    /// <summary>Out of sight at once, since its successor may appear in the same frame.</summary>
    public static void Remove(ref CharController? character)
    {
        if (character != null)
        {
            character.SceneObject.SetActive(false);
            EngineObject.Destroy(character.SceneObject);
        }
        character = null;
    }
}
