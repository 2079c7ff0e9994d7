/*
 * Drives a chest's health bar through tweens that share this component as their id, so that
 * showing, hiding and idling can cancel one another. ShowProgressBar leads into the idle loop, and
 * SetValue bounces the bar and hides it at zero. After that, values are ignored until ResetBar.
 * The smoothing of the value is left to the base class, whose current value is copied to the
 * graphic in Update.
 */
using Engine;
using Engine.Interface;

namespace Gameplay;

/// <summary>The chest's health bar. It pops up, bounces at each hit, and grows and fades when it is empty.</summary>
public sealed class ChestHealthProgressBar : SmoothProgressBar
{
    const float StartScale = .1f, BreathingScale = .95f, LeavingScale = 2, DebugHitShare = .3f;

    [Authored] public RectTransform root = null!;

    /// <summary>The part that bounces.</summary>
    [Authored] public Transform punchRoot = null!;
    [Authored] public CanvasGroup canvasGroup = null!;
    [Authored] public Art.Controls.BarGraphic fillProgressImage = null!;
    [Authored] public Curve curveOfShowing = Curve.Smooth;
    [Authored] public float showingAnimationTime = 1, hiddingAnimationTime = 1, idleAnimationTime = 1;
    [Authored] public Vector2 defaultPosition, defaultScale = Vector2.One;

    /// <summary>False once the bar is empty: it then ignores values until it is reset.</summary>
    bool canBeSetted = true;

    Vector3 FullScale => new(defaultScale, 1);

    /// <summary>
    /// Sets the value through the base class, which skips both the canBeSetted check and the
    /// bounce. The bar stays hidden until ShowProgressBar.
    /// </summary>
    public void ResetBar()
    {
        HideProgressBar(withAnimation: false);
        canBeSetted = true;
        // Twice, as the shown value begins at the last one.
        base.SetValue(1);
        base.SetValue(1);
    }

    public void ShowProgressBar()
    {
        // Stops a running hide or idle loop, which would otherwise work against the new tweens on
        // the same scale and alpha.
        Tweens.Kill(this);
        canvasGroup.Alpha = 0;
        root.AnchoredPosition = default;
        root.LocalScale = new(StartScale);
        Start(Tween.Value(default, defaultPosition, showingAnimationTime, position => root.AnchoredPosition = position));
        Start(root.ScaleTo(FullScale, showingAnimationTime));
        Start(Tween.Value(0f, 1f, showingAnimationTime, alpha => canvasGroup.Alpha = alpha));
        // This tween changes nothing and serves as a timer for the idle loop. It carries the same
        // id, so hiding the bar midway cancels the idle start too.
        Tween.Value(0f, 1f, showingAnimationTime, static _ => { }).Unscaled().WithId(this).OnComplete(StartIdleAnimation);

        void Start(Tween tween) => tween.Eased(curveOfShowing).WithId(this);
    }

    public void HideProgressBar(bool withAnimation)
    {
        Tweens.Kill(this);
        if (!withAnimation)
        {
            canvasGroup.Alpha = 0;
            return;
        }
        root.ScaleTo(FullScale * LeavingScale, hiddingAnimationTime).Eased(Ease.OutCirc).WithId(this);
        // Fades from the present alpha, so a bar hidden while still appearing doesn't flash to
        // full.
        Tween.Value(canvasGroup.Alpha, 0, hiddingAnimationTime, alpha => canvasGroup.Alpha = alpha).Eased(Ease.OutCirc).WithId(this);
    }

    public override void SetValue(float value)
    {
        if (!canBeSetted) return;
        base.SetValue(value);
        if (value <= 0)
        {
            // Closed before hiding, so a later hit can't start the leaving animation again.
            canBeSetted = false;
            HideProgressBar(withAnimation: true);
        }
        HitBounceAnimation();
    }

    public void HitBounceAnimation()
    {
        // Completing the old punch puts the scale back before the next one starts; quick hits
        // would otherwise build on a distorted scale. The punch acts on punchRoot, apart from the
        // tweens on root.
        Tweens.Kill(punchRoot, complete: true);
        punchRoot.PunchScale(new(.1f), idleAnimationTime / 2);
    }

    /// <summary>
    /// Swings between full scale and 0.95 of it until the tweens of this id are killed.
    /// </summary>
    public void StartIdleAnimation() => root.ScaleTo(FullScale * BreathingScale, idleAnimationTime)
        .Eased(Ease.InOutSine).Looped(kind: LoopKind.Yoyo).WithId(this);

    // Debug entry points that drive the bar without a fight.
    public void DebugShow() => ShowProgressBar();
    public void DebugHide() => HideProgressBar(withAnimation: true);
    public void DebugReset() => ResetBar();
    /// <summary>
    /// Subtracts from the target and not from the shown value, so quick calls add up: 1, 0.7, 0.4,
    /// 0.1, then below zero, which hides the bar.
    /// </summary>
    public void DebugHit() => SetValue(targetValue - DebugHitShare);

    public override void Update()
    {
        base.Update();
        fillProgressImage.NormalizedValue = currentValue;
    }

    protected override void OnDestroyed() => Tweens.Kill(this);
}
