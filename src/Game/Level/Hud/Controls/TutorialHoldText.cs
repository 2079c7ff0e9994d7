using Engine;
using Engine.Interface;

namespace Gameplay;

/// <summary>The caption that follows the hand in a hold tutorial.</summary>
public sealed class TutorialHoldText : Component
{
    const string visibleAnimationId = "TutorialHoldTextVisible";
    const float FadeTime = .3f;

    [Authored] public CanvasGroup canvasGroup = null!;

    [Authored] public Transform handTransform = null!;
    [Authored] public Vector3 offsetPosition;

    int currentTarget;

    /// <param name="target">0 for hidden, 1 for visible.</param>
    public void PlayVisibleAnimation(float target)
    {
        if (currentTarget == (int)target) return;
        currentTarget = (int)target;
        Tweens.Kill(visibleAnimationId);
        canvasGroup.FadeTo(target, FadeTime).Eased(Ease.Linear).Unscaled().WithId(visibleAnimationId);
    }

    protected override void OnStarted() => canvasGroup.Alpha = currentTarget;

    protected override void OnFrame()
    {
        var position = handTransform.Position + offsetPosition;
        if (canvasGroup.Alpha > 0 && Transform.Position != position) Transform.Position = position;
    }
}
