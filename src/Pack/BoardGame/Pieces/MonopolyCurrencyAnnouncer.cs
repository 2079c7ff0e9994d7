/*
 * Fills an icon and a label, then tweens the object's own position and scale and the group's
 * alpha, all under this component as the id, so that PlayLocal and Deinitialize can end whatever
 * is still running in one call.
 */
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>An icon and a short text that float upwards and fade out.</summary>
public sealed class MonopolyCurrencyAnnouncer : Component
{
    [Authored] public Image iconImage = null!;
    [Authored] public Label text = null!;
    [Authored] public CanvasGroup canvasGroup = null!;
    [Authored] public VectorAnimation moveAnimation = new(), scaleAnimation = new();
    [Authored] public FactorAnimation alphaAnimation = new();

    public bool IsTweenActive => Tweens.AnyOf(this);

    public void SetupValues(Sprite? sprite, string text)
    {
        iconImage.ShowNative(sprite);
        this.text.Text = text;
    }

    public void PlayLocal()
    {
        // A replay can come while the last one still floats. Finishing that one first keeps two
        // sets of tweens from writing the same position, scale and alpha.
        Tweens.Complete(this);
        moveAnimation.Play(position => Transform.LocalPosition = position, this);
        MakeInvisible();
        alphaAnimation.Play(alpha => canvasGroup.Alpha = alpha, this);
        scaleAnimation.Play(scale => Transform.LocalScale = scale, this);
    }

    public void MakeInvisible() => canvasGroup.Alpha = 0;

    public void Deinitialize()
    {
        Tweens.Kill(this);
        MakeInvisible();
    }

    protected override void OnStarted() => MakeInvisible();
}
