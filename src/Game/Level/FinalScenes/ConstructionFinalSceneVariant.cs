using Engine;
using Engine.Rendering;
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

    /// <summary>What the interface points at; the scene itself without one.</summary>
    [Authored] public Transform? uiAnchor;

    public bool IsTeasedOnlyOnce => isTeasedOnlyOnce;

    public virtual void Init() { }

    public virtual void StartActions(CharController character, int rewardedMoney, Action onFinished) =>
        TimerComponent.Create(SceneObject, FinalStateTimeDuration, onFinished);

    /// <summary>Where that is seen, in the world of the interface.</summary>
    public Vector2 GetUIAnchorPosition(Camera gameplayCamera, Camera uiCamera)
    {
        var place = uiCamera.ScreenToWorld(gameplayCamera.WorldToScreen((uiAnchor != null ? uiAnchor : Transform).Position));
        return new(place.X, place.Y);
    }

    public Vector2 GetWorldStartCameraPosition() => Place + StartCameraPosition;

    public Vector2 GetWorldFinalCameraPosition() => Place + FinalCameraPosition;

    Vector2 Place => new(Transform.Position.X, Transform.Position.Y);
}
