using Engine;

namespace Gameplay.Construction;

/// <summary>A key over the road. Whoever rides through its box gets it.</summary>
public sealed class ConstructionKey : Component
{
    [Authored] public SceneObject? GettingFX;
    [Authored] public Transform? Key;

    /// <summary>The middle of the box, and how far it reaches to every side.</summary>
    [Authored] public Transform? Pivot;
    [Authored] public Vector3 TouchRadius;

    public bool IsTouching(Vector3 withPoint)
    {
        var away = Vector3.Abs(withPoint - (Pivot ?? Transform).Position);
        return away.X <= TouchRadius.X && away.Y <= TouchRadius.Y && away.Z <= TouchRadius.Z;
    }

    public void PlayGatheringFXesAndKillSelf()
    {
        ConstructionUtils.SpawnFX(GettingFX, SceneObject.Layer, (Key ?? Transform).Position, 1, 2);
        Destroy(SceneObject);
        Env.Instance.Sound.Key.Play();
        Env.Instance.Taptic.Make(HapticPreset.LightImpact);
    }
}
