using Engine;
using Engine.Rendering;
using Gameplay.Character;

namespace Gameplay.Construction;

/// <summary>A scene at the end of a level. This one is a dance that lasts as long as it is told to.</summary>
public class ConstructionFinalSceneVariant : Component
{
    /// <summary>Once a player has seen the teaser of such a scene, he isn't shown it again.</summary>
    [Authored] public bool isTeasedOnlyOnce;
    [Authored] public float StartStateTimeDuration, FinalStateTimeDuration;

    /// <summary>What the camera shows, seen from the scene's place: in the teaser, and when it plays.</summary>
    [Authored] public Vector2 StartCameraPosition, FinalCameraPosition;
    [Authored] public float StartCameraHeight, FinalCameraHeight;

    /// <summary>The x of the left and the right end of what stands there, from the scene's place.</summary>
    [Authored] public float LeftEnd = .5f, RightEnd = 3.8f;

    /// <summary>Felt once, so many seconds after the start.</summary>
    [Authored] public float hapticTime;
    [Authored] public HapticPreset hapticType = HapticPreset.None;

    /// <summary>What the display points at; the scene itself if not set.</summary>
    [Authored] public Transform? uiAnchor;

    float hapticTimer;
    bool hasHapticTriggered, isHapticActivated;

    public bool IsTeasedOnlyOnce => isTeasedOnlyOnce;

    /// <summary>The level is loaded; the scene is seen in its teaser.</summary>
    public virtual void Init() { }

    /// <summary>Puts what the scene showed as won into the inventory. Called with the win, so that both are saved together.</summary>
    public virtual void GrantPrize() { }

    /// <summary>The camera has arrived.</summary>
    public virtual void StartActions(CharController character, int rewardedMoney, Action onFinished)
    {
        DespawnTransportAndItems(character);
        Celebrate(onFinished);
        character.DoFinalScene(CharController.FinalScene.Chest, GoblinSceneVariant.None, null, 0);
    }

    public void ActivateHaptic() => isHapticActivated = true;

    public void ActivateWorldThings()
    {
        foreach (var thing in GetComponentsInChildren<ConstructionWorldThing>()) thing.MakeAction();
    }

    public void DespawnTransportAndItems(CharController character)
    {
        bool needsVfx = character.GetComponentInParent<TransportController>()?.Despawn() == true;
        character.DespawnItems();
        if (needsVfx) character.DoSpawnVfx();
    }

    /// <summary>Where the display shows the point that the scene's camera sees.</summary>
    public Vector2 GetUIAnchorPosition(Camera gameplayCamera, Camera uiCamera)
    {
        var place = uiCamera.ScreenToWorld(gameplayCamera.WorldToScreen((uiAnchor ?? Transform).Position));
        return new(place.X, place.Y);
    }

    public Vector2 GetWorldStartCameraPosition() => Place + StartCameraPosition;

    public Vector2 GetWorldFinalCameraPosition() => Place + FinalCameraPosition;

    public (float Left, float Right) GetWorldSpan() => (Place.X + LeftEnd, Place.X + RightEnd);

    Vector2 Place => new(Transform.Position.X, Transform.Position.Y);

    protected override void OnFrame()
    {
        if (!isHapticActivated || hasHapticTriggered) return;
        hapticTimer += Time.Delta;
        if (hapticTimer <= hapticTime) return;
        hasHapticTriggered = true;
        Env.Instance.Taptic.Make(hapticType);
    }

    /// <summary>Wakes all that is on the stage, and ends after the scene's time.</summary>
    protected void Celebrate(Action onFinished)
    {
        TimerComponent.Create(SceneObject, FinalStateTimeDuration, onFinished);
        ActivateHaptic();
        ActivateWorldThings();
    }
}
