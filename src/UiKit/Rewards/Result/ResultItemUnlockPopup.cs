/*
 * Presents one reward as a live preview object or, failing that, as an icon, and waits for the
 * skip button or a video. Both ways out go through Hide, which removes the preview, calls
 * OnScreenHide and closes the popup. The reward is granted on the video's path alone, before Hide.
 */
using Engine;
using Engine.Animation;
using Engine.Interface;
using Modules.General.Abstraction;

namespace Modules.UiKit;

/// <summary>The popup that offers the result screen's item for a video.</summary>
public class ResultItemUnlockPopup : UiPopup
{
    public static readonly int ItemAnimationTrigger = Engine.Animation.Animator.IdOf("ResultItemUnlock");

    [Authored] public SingleRewardedVideoButton singleRewardedVideoButton = null!;
    [Authored] public Button skipButton = null!;
    [Authored] public Transform rewardRoot = null!;

    /// <summary>Shows the icon of a reward without a preview object.</summary>
    [Authored] public Image rewardImage = null!;

    /// <summary>Moves a preview object that has an animator but no trigger wrapper.</summary>
    [Authored] public AnimatorController? fallbackAnimations;

    protected IResultItemUnlockSettings screenSettings = null!;
    protected Action? onScreenHide;

    SceneObject? previewObject;

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        var settings = (IResultItemUnlockSettings)screenSettings!;
        this.screenSettings = settings;
        onScreenHide = settings.OnScreenHide;
        singleRewardedVideoButton.Initialize(settings.Placement);
        rewardImage.Sprite = settings.Reward.Icon;
        // The flat image stands in when there is no preview object, and stays hidden if the reward
        // has no icon either.
        rewardImage.SceneObject.SetActive(settings.Reward is { PreviewObject: null, Icon: not null });
        if (settings.Reward.PreviewObject is not { } template) return;
        previewObject = Instantiate(template, rewardRoot);
        previewObject.DrawOverCanvas(SortingOrder);
        // A trigger wrapper takes precedence and starts its own item animation. The fallback
        // controller is tried when the preview has no wrapper, and needs an Animator on the
        // preview's own object.
        if (previewObject.GetComponent<AbstractTriggerWrapper>() is { } wrapper) wrapper.SetTrigger(ItemAnimationTrigger);
        else if (fallbackAnimations != null) previewObject.GetComponent<Animator>()?.Controller = fallbackAnimations;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        skipButton.Clicked += Hide;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        singleRewardedVideoButton.OnRewardedVideoShown += OnRewardedVideoShown;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        singleRewardedVideoButton.OnRewardedVideoShown -= OnRewardedVideoShown;
        DestroyPreview();
    }

    protected virtual void Hide()
    {
        // A second press while the popup is closing must not run the callback again.
        if (IsHiding) return;
        singleRewardedVideoButton.ResetButtonCondition();
        DestroyPreview();
        onScreenHide?.Invoke();
        // By type: the callback may have opened another popup on top.
        CloseItself();
    }

    protected virtual void OnRewardedVideoShown(AdActionResultType result)
    {
        // A video that failed or was cancelled leaves the popup open for another try or a skip.
        // The check of IsHiding keeps a late result from granting the reward after a skip.
        if (result != AdActionResultType.Success || IsHiding) return;
        screenSettings.Reward.Grant(screenSettings.OnClaimedCallback);
        Hide();
    }

    /// <summary>
    /// Reached from both Hide and OnDisabled; clearing the field keeps the second call from
    /// destroying the same object again.
    /// </summary>
    void DestroyPreview()
    {
        Destroy(previewObject);
        previewObject = null;
    }
}
