/*
 * Moves one image towards 1 to fade in and towards 0 to fade out, with one duration but a curve
 * for each direction; Fade passes the caller's callback on to CoverFade.
 */
using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>Covers the screen with an image. Touches are caught only while it fades.</summary>
public sealed class TweenTransitionView : AbstractTransitionView
{
    [Authored] public Image image = null!;
    [Authored] public Curve fadeInCurve = Curve.Linear;
    [Authored] public Curve fadeOutCurve = Curve.Linear;
    [Authored] public float duration = .3f;

    bool isFadedIn;

    public override bool IsFadedIn => isFadedIn;

    public override void Initialize() => image.IsHitTestable = false;

    public override void FadeIn(Action? callback) => Fade(true, fadeInCurve, callback);

    public override void FadeOut(Action? callback) => Fade(false, fadeOutCurve, callback);

    void Fade(bool isIn, Curve curve, Action? callback)
    {
        // Set before the tween starts, so IsFadedIn gives the last requested direction, even
        // halfway through a fade.
        isFadedIn = isIn;
        CoverFade.Play(this, image, isIn ? 1 : 0, duration, curve, callback);
    }
}
