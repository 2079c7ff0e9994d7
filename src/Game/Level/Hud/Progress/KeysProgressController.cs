using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Gameplay;

/// <summary>The HUD's keys bar, with a slot for each key that the player can own. It is visible while a key flies to its slot.</summary>
public sealed class KeysProgressController : Component
{
    const float PauseBeforeHiding = 1;

    static readonly Vector3 startOffset = new(0, 1.8f, 0);

    [Authored] public Camera? canvasCamera;

    /// <summary>The key image of each slot, in order.</summary>
    [Authored] public List<RectTransform> keys = [];
    [Authored] public Curve flyingMoveCurve = Curve.Smooth, flyingScaleCurve = Curve.Smooth, bounceCurve = Curve.Smooth;
    [Authored] public float targetScale = .1f, flyingDuration = 1, targetBounceScale = 1.1f, bounceDuration = 1;
    [Authored] public SceneObject flyingKeyPrefab = null!;

    CanvasGroup? canvasGroup;
    Tween? TweenHidingCanvasGroup;

    /// <summary>The number of keys that are flying or bouncing.</summary>
    int showingKeys;

    static int AllKeys => Env.Instance.Inventory.Keys.Count + (GameplayRoom.Current?.Session?.Keys ?? 0);

    /// <summary>The slot of the newest key; null if there is no such slot.</summary>
    RectTransform? CurrentKey => AllKeys > 0 && AllKeys <= keys.Count ? keys[AllKeys - 1] : null;

    static Camera GameplayCamera => GameplayRoom.Current!.Controller!.GameplayCamera;

    public void UpdateProgress()
    {
        int all = AllKeys;
        for (int i = 0; i < keys.Count; i++) keys[i].SceneObject.SetActive(i < all);
    }

    /// <summary>Flies a key from a world position to its slot. The session has counted it already.</summary>
    public void OnKeyGathering(Vector3 worldPosition)
    {
        if (CurrentKey is not { } currentKey)
        {
            Log.Warning($"There are {AllKeys} keys, but only {keys.Count} slots for them.", this);
            return;
        }
        if (showingKeys <= 0) FadeIn();
        showingKeys++;
        var flyingKey = Instantiate(flyingKeyPrefab, worldPosition + startOffset, Quaternion.Identity, GameplayCamera.Transform);
        flyingKey.SetActive(true);
        PlayFlyingAnimation(currentKey, flyingKey.Transform, () =>
        {
            UpdateProgress();
            BounceAnimation(currentKey, () => OnKeyArrived(flyingKey), null);
        });
    }

    public void PlayFlyingAnimation(RectTransform currentKey, Transform objectRoot, Action callback)
    {
        MoveAnimation(currentKey, objectRoot).OnComplete(callback);
        ScaleAnimation(objectRoot);
    }

    /// <summary>Moves a flying key to the slot's screen position, at the key's own depth.</summary>
    public Tween MoveAnimation(RectTransform currentKey, Transform objectRoot)
    {
        var camera = GameplayCamera;
        float depth = camera.WorldToViewport(objectRoot.Position).Z;
        var slot = (canvasCamera != null ? canvasCamera : Canvas.SharedCamera).WorldToViewport(currentKey.Position);
        var end = camera.ViewportToWorld(slot with { Z = depth }) with { Z = objectRoot.Position.Z };
        return objectRoot.LocalMoveTo(camera.Transform.ToLocal(end), flyingDuration).Eased(flyingMoveCurve).WithId(this);
    }

    public Tween ScaleAnimation(Transform objectRoot) =>
        objectRoot.ScaleTo(objectRoot.LocalScale * targetScale, flyingDuration).Eased(flyingScaleCurve).WithId(this);

    public void BounceAnimation(RectTransform currentKey, Action? onPeak, Action? onComplete)
    {
        Tweens.Kill(currentKey);
        currentKey.LocalScale = new(.1f);
        currentKey.ScaleTo(Transform.LocalScale * targetBounceScale, bounceDuration).Eased(bounceCurve).WithId(this)
            .OnComplete(() =>
            {
                onPeak?.Invoke();
                onComplete?.Invoke();
            });
    }

    protected override void OnStarted()
    {
        canvasGroup = GetComponent<CanvasGroup>();
        UpdateProgress();
        if (canvasGroup != null) canvasGroup.Alpha = 0;
    }

    protected override void OnDestroyed() => Tweens.Kill(this);

    void FadeIn()
    {
        if (canvasGroup == null) return;
        TweenHidingCanvasGroup?.Kill();
        canvasGroup.FadeTo(1, 1 - canvasGroup.Alpha).Eased(Ease.OutSine).Unscaled().WithId(this);
    }

    void OnKeyArrived(SceneObject flyingKey)
    {
        Env.Instance.Taptic.Make(HapticPreset.LightImpact);
        Destroy(flyingKey);
        showingKeys--;
        if (canvasGroup == null || showingKeys > 0) return;
        TweenHidingCanvasGroup = canvasGroup.FadeTo(0, canvasGroup.Alpha).Eased(Ease.OutSine).Unscaled()
            .Delayed(PauseBeforeHiding).WithId(this);
    }
}
