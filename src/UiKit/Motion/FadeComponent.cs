using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>A full-screen fade for a scene that covers itself without the UI manager.</summary>
public class FadeComponent : Component
{
    [Authored] public Image image = null!;
    [Authored] public Curve fadeInCurve = Curve.Linear, fadeOutCurve = Curve.Linear;

    /// <summary>Seconds of either fade.</summary>
    [Authored] public float duration = .3f;

    /// <summary>The direction of the last fade that was asked for. Setting it doesn't change the image.</summary>
    [Authored] public bool IsFadedIn { get; set; }

    public virtual void FadeIn(Action? callback)
    {
        IsFadedIn = true;
        DoFade(1, fadeInCurve, callback);
    }

    public virtual void FadeOut(Action? callback)
    {
        IsFadedIn = false;
        DoFade(0, fadeOutCurve, callback);
    }

    protected virtual void DoFade(float value, Curve curve, Action? callback) =>
        CoverFade.Play(this, image, value, duration, curve, callback);

    /// <summary>A fade that began before the first frame keeps blocking touches.</summary>
    protected override void OnStarted() => image.IsHitTestable = Tweens.AnyOf(this);
}
