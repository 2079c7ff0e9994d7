using Engine;
using Engine.Animation;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>The animations of a room's skin and of its preview.</summary>
public sealed class SkinObjectAnimationHandler : Component
{
    public const string ShowTrigger = "Show", ShownTrigger = "Shown", HideTrigger = "Hide", HiddenTrigger = "Hidden";

    static readonly int Show = Animator.IdOf(ShowTrigger), Shown = Animator.IdOf(ShownTrigger);
    static readonly int Hide = Animator.IdOf(HideTrigger), Hidden = Animator.IdOf(HiddenTrigger);

    [Authored] public Animator previewAnimator = null!;
    [Authored] public Button previewButton = null!;
    [Authored] public Skeleton skinAnimation = null!;
    [Authored] public string showAnimation = "", idleAnimation = "";

    /// <summary>Only with this does the handler switch <see cref="skinAnimation"/> on and off.</summary>
    [Authored] public bool isContainsAdditionalAnimation;

    /// <summary>Loops beside the skin, if both it and its animation's name are set.</summary>
    [Authored] public Skeleton? additionalAnimation;
    [Authored] public string additionalAnimationName = "";

    public void ShowSkinImmediately() => PlaySkin(Hidden, idleAnimation);

    public void ShowSkin() => PlaySkin(Hide, showAnimation);

    public void ShowPreviewImmediately() => HideSkin(Shown);

    public void ShowPreview() => HideSkin(Show);

    public void HidePreview() => HideSkin(Hide);

    public void HideAllImmediately() => HideSkin(Hidden);

    /// <summary>Removes the preview for good, and leaves the skin as it is.</summary>
    public void HidePreviewImmediately()
    {
        SetPreview(Hidden);
        previewButton.SceneObject.SetActive(false);
    }

    void PlaySkin(int previewTrigger, string animation)
    {
        if (isContainsAdditionalAnimation) skinAnimation.Enabled = true;
        SetPreview(previewTrigger);
        if (animation != "") SpineUtility.SafeSetAnimation(skinAnimation, animation, loop: true);
        if (additionalAnimation != null && additionalAnimationName != "")
            SpineUtility.SafeSetAnimation(additionalAnimation, additionalAnimationName, loop: true);
    }

    void HideSkin(int previewTrigger)
    {
        if (isContainsAdditionalAnimation) skinAnimation.Enabled = false;
        SetPreview(previewTrigger);
    }

    void SetPreview(int trigger)
    {
        previewButton.Enabled = trigger == Show || trigger == Shown;
        previewAnimator.SetOnlyTrigger(trigger, Show, Shown, Hide, Hidden);
    }
}
