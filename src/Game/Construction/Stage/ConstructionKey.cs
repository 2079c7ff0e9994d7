using Engine;

namespace Gameplay.Construction;

/// <summary>A key over the road, which the rider collects by passing through its box.</summary>
public sealed class ConstructionKey : Component
{
    /// <summary>In real seconds.</summary>
    const float EffectLifetime = 2;

    /// <summary>The effect of collecting it, which plays at the key's model.</summary>
    [Authored] public SceneObject? GettingFX;
    [Authored] public Transform? Key;

    /// <summary>The centre of the box, and its half extents.</summary>
    [Authored] public Transform? Pivot;
    [Authored] public Vector3 TouchRadius;

    public bool IsTouching(Vector3 withPoint)
    {
        var distance = Vector3.Abs(withPoint - (Pivot ?? Transform).Position);
        return distance.X <= TouchRadius.X && distance.Y <= TouchRadius.Y && distance.Z <= TouchRadius.Z;
    }

    public void PlayGatheringFXesAndKillSelf()
    {
        ConstructionUtils.SpawnFX(GettingFX, SceneObject.Layer, (Key ?? Transform).Position, scale: 1, EffectLifetime);
        Destroy(SceneObject);
        Env.Instance.Sound.Key.Play();
        Env.Instance.Taptic.Make(HapticPreset.LightImpact);
    }
}
