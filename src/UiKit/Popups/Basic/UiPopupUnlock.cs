using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;
using Modules.General;

namespace Modules.UiKit;

/// <summary>Presents one reward. The player can go on when it has been seen.</summary>
public class UiPopupUnlock : UiPopup
{
    [Authored] public Button continueButton = null!;
    [Authored] public SoundSettings openScreenSoundSettings = new();
    [Authored] public Particles[] particles = [];

    /// <summary>For a reward's object that has no way of its own to be set in motion.</summary>
    [Authored] public AnimatorController? animatorController;
    [Authored] public ScreenAnimations? screenAnimations;
    [Authored] public Image rewardImage = null!;
    [Authored] public Transform rewardRoot = null!;
    [Authored] public Label rewardAmountText = null!;

    /// <summary>Seconds until the player can go on, in real time.</summary>
    [Authored] public float itemShownDelay = 1;

    Action? onScreenHide;
    SceneObject? rewardObject;

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        continueButton.Interactable = false;
        var settings = (IPopupUnlockSettings)screenSettings!;
        onScreenHide = settings.OnScreenHide;
        Present(settings);
        screenAnimations?.Show(null);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        continueButton.Clicked += Hide;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        continueButton.Clicked -= Hide;
        RemoveRewardObject();
    }

    protected override void OnShow()
    {
        base.OnShow();
        new Sequence().Wait(itemShownDelay).Unscaled().WithId(this).OnComplete(OnItemShown);
    }

    protected override void OnHide()
    {
        // Closed early, it has nothing to present any more.
        Tweens.Kill(this);
        base.OnHide();
    }

    protected virtual void OnItemShown()
    {
        foreach (var system in particles) system.Play();
        openScreenSoundSettings.PlayBy(Services.SoundManager);
        continueButton.Interactable = true;
    }

    protected virtual void Hide()
    {
        continueButton.Interactable = false;
        if (screenAnimations == null) OnItemHide(null);
        else screenAnimations.Hide(OnItemHide);
    }

    protected virtual void OnItemHide(ScreenAnimations? animations)
    {
        foreach (var system in particles) system.Stop();
        RemoveRewardObject();
        CloseItself();
        onScreenHide?.Invoke();
    }

    void RemoveRewardObject()
    {
        Destroy(rewardObject);
        rewardObject = null;
    }

    void Present(IPopupUnlockSettings settings)
    {
        // A reused popup still holds what it showed last.
        rewardImage.SceneObject.SetActive(false);
        rewardAmountText.SceneObject.SetActive(false);
        if (settings.Reward is not { } reward) return;

        rewardAmountText.SceneObject.SetActive(reward.Amount > 1);
        rewardAmountText.Text = reward.Amount.ToString();
        if (settings.RewardObjectFactory is { } make) rewardObject = make(rewardRoot);
        else if (reward.PreviewObject != null) rewardObject = Instantiate(reward.PreviewObject, rewardRoot);
        if (rewardObject != null)
        {
            rewardObject.StandOnScreen(SortingOrder);
            Animate(rewardObject, settings.RewardObjectAnimatorStateName);
        }
        else if (reward.Icon != null)
        {
            rewardImage.Sprite = reward.Icon;
            rewardImage.SceneObject.SetActive(true);
        }
    }

    void Animate(SceneObject shown, string? state)
    {
        if (shown.GetComponent<AbstractTriggerWrapper>() is { } wrapper)
        {
            if (state != null) wrapper.SetTrigger(state);
            return;
        }
        if (animatorController == null) return;
        var animator = shown.AddComponent<Animator>(made => made.Controller = animatorController);
        animator.Advance(0);
        if (state != null) animator.Play(state);
    }
}
