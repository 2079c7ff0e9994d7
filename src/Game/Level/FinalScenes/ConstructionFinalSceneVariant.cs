using Engine;
using Gameplay.Character;

namespace Gameplay.Construction;

/// <summary>A scene at the end of a level. This one is a dance around the treasure.</summary>
public class ConstructionFinalSceneVariant : Component
{
    /// <summary>Once a player has seen the teaser of such a scene, he isn't shown it again.</summary>
    [Authored] public bool isTeasedOnlyOnce;
    [Authored] public float StartStateTimeDuration, FinalStateTimeDuration;

    /// <summary>What the camera shows, seen from the scene's place.</summary>
    [Authored] public Vector2 StartCameraPosition, FinalCameraPosition;
    [Authored] public float StartCameraHeight, FinalCameraHeight;

    public bool IsTeasedOnlyOnce => isTeasedOnlyOnce;

    public virtual void Init() { }

    public virtual void StartActions(CharController character, int rewardedMoney, Action onFinished) =>
        TimerComponent.Create(SceneObject, FinalStateTimeDuration, onFinished);

    public Vector2 GetWorldStartCameraPosition() => Place + StartCameraPosition;

    public Vector2 GetWorldFinalCameraPosition() => Place + FinalCameraPosition;

    Vector2 Place => new(Transform.Position.X, Transform.Position.Y);
}
