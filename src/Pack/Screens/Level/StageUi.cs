/*
 * Shows whether one stage is complete by the opacity of its mark, and animates the change. Both
 * tweens are owned by the component, so Deinitialize can end them together.
 */
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The dot of one stage.</summary>
public sealed class StageUi : Component
{
    [Authored] public Image completedImage = null!;
    [Authored] public FactorAnimation levelWinScaleAnimation = new(), levelWinAlphaAnimation = new();

    public void Initialize(bool isCompleted) => completedImage.Alpha = isCompleted ? 1 : 0;

    public void PlayCompleteAnimation()
    {
        // Passing this as the owner is what lets Deinitialize find the tween.
        levelWinScaleAnimation.Play(scale => Transform.LocalScale = new(scale), this);
        levelWinAlphaAnimation.Play(alpha => completedImage.Alpha = alpha, this);
    }

    /// <summary>
    /// Completing the tweens leaves the dot in its final state instead of halfway.
    /// </summary>
    public void Deinitialize() => Tweens.Kill(this, complete: true);

    protected override void OnDestroyed() => Deinitialize();
}
