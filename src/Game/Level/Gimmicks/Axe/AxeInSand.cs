using Engine;
using Engine.Physics;

namespace Gameplay;

/// <summary>The axe model in the mould. Its blade's colliders decide which cells must be dug.</summary>
public sealed class AxeInSand : Component
{
    /// <summary>The parent of the blade's colliders, which lie behind the sand's face and share its layer.</summary>
    [Authored] public SceneObject BladeColliders = null!;

    int bladeLayerMask;

    /// <summary>Whether <paramref name="parent"/> is an ancestor of <paramref name="child"/>; nothing is its own ancestor.</summary>
    public static bool IsParent(Transform child, Transform parent) =>
        child.Parent is { } above && (above == parent || IsParent(above, parent));

    public void Init() => bladeLayerMask = 1 << BladeColliders.Layer;

    /// <summary>Whether the blade lies behind a world point.</summary>
    public bool IsOnBlade(Vector3 worldPoint) => Raycasts.Cast(new(worldPoint, Vector3.UnitZ), out var hit, layers: bladeLayerMask)
        && IsParent(hit.Collider.Transform, BladeColliders.Transform);
}
