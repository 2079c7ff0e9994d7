using Engine;
using Engine.Rendering;
using Gameplay.Character;

namespace Gameplay.Construction;

/// <summary>Base of the final scenes. By itself it is a timed dance.</summary>
public class ConstructionFinalSceneVariant : Component
{
    /// <summary>Whether the teaser is skipped once the player has watched it.</summary>
    [Authored] public bool isTeasedOnlyOnce;

    /// <summary>The lengths of the teaser and of the scene, in real seconds.</summary>
    [Authored] public float StartStateTimeDuration, FinalStateTimeDuration;

    /// <summary>The centres of the teaser's framing and of the scene's, relative to this object.</summary>
    [Authored] public Vector2 StartCameraPosition, FinalCameraPosition;
    [Authored] public float StartCameraHeight, FinalCameraHeight;

    /// <summary>The x extent of the scene's actors and props, relative to this object.</summary>
    [Authored] public float LeftEnd = .5f, RightEnd = 3.8f;

    /// <summary>Seconds from <see cref="ActivateHaptic"/> to the haptic.</summary>
    [Authored] public float hapticTime;
    [Authored] public HapticPreset hapticType = HapticPreset.None;

    /// <summary>The point that HUD overlays point at; null for this object.</summary>
    [Authored] public Transform? uiAnchor;

    float hapticTimer;
    bool hasHapticTriggered, isHapticActivated;

    public bool IsTeasedOnlyOnce => isTeasedOnlyOnce;

    /// <summary>Called once, when the level has loaded and chosen this variant.</summary>
    public virtual void Init() { }

    /// <summary>Puts what the scene showed as won into the inventory. Called with the win, so that both are saved together.</summary>
    public virtual void GrantPrize() { }

    /// <summary>Plays the scene, once the camera has reached the final framing.</summary>
    /// <param name="character">The acting character.</param>
    /// <param name="rewardedMoney">The level's coins.</param>
    /// <param name="onFinished">Called once, when the level may end.</param>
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

    /// <summary>The anchor's position in the UI camera's world.</summary>
    public Vector2 GetUIAnchorPosition(Camera gameplayCamera, Camera uiCamera)
    {
        var position = uiCamera.ScreenToWorld(gameplayCamera.WorldToScreen((uiAnchor ?? Transform).Position));
        return new(position.X, position.Y);
    }

    public Vector2 GetWorldStartCameraPosition() => Origin + StartCameraPosition;

    public Vector2 GetWorldFinalCameraPosition() => Origin + FinalCameraPosition;

    public (float Left, float Right) GetWorldSpan() => (Origin.X + LeftEnd, Origin.X + RightEnd);

    Vector2 Origin => new(Transform.Position.X, Transform.Position.Y);

    protected override void OnFrame()
    {
        if (!isHapticActivated || hasHapticTriggered) return;
        hapticTimer += Time.Delta;
        if (hapticTimer <= hapticTime) return;
        hasHapticTriggered = true;
        Env.Instance.Taptic.Make(hapticType);
    }

    /// <summary>Starts the scene's timer, its haptic countdown and its world things.</summary>
    protected void Celebrate(Action onFinished)
    {
        TimerComponent.Create(SceneObject, FinalStateTimeDuration, onFinished);
        ActivateHaptic();
        ActivateWorldThings();
    }
}
