/*
 * Presents a reward as an object or an icon, with its amount, and holds the player until a delay
 * has passed. Initialize disables the button, fills the view and starts the show animation; OnShow
 * starts the delay that leads to OnItemShown. A click runs Hide, which plays the hide animation
 * and ends in OnItemHide, where the popup closes and calls back.
 */
using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;
using Modules.General;

namespace Modules.UiKit;

/// <summary>The popup that presents one reward. Its continue button is enabled after a delay.</summary>
public class UiPopupUnlock : UiPopup
{
    [Authored] public Button continueButton = null!;
    [Authored] public SoundSettings openScreenSoundSettings = new();
    [Authored] public Particles[] particles = [];

    /// <summary>Animates a reward's object that has no trigger wrapper; null leaves it still.</summary>
    [Authored] public AnimatorController? animatorController;
    [Authored] public ScreenAnimations? screenAnimations;
    [Authored] public Image rewardImage = null!;
    [Authored] public Transform rewardRoot = null!;
    [Authored] public Label rewardAmountText = null!;

    /// <summary>Unscaled seconds until the continue button is enabled.</summary>
    [Authored] public float itemShownDelay = 1;

    Action? onScreenHide;
    SceneObject? rewardObject;

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        continueButton.Interactable = false;
        // Settings are required here: null would pass the cast and throw on the next line.
        var settings = (IPopupUnlockSettings)screenSettings!;
        onScreenHide = settings.OnScreenHide;
        Present(settings);
        screenAnimations?.Show(null);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        continueButton.Clicked += Hide;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Covers the ways of closing that don't pass through OnItemHide.
        RemoveRewardObject();
    }

    protected override void OnShow()
    {
        base.OnShow();
        this.CallAfter(itemShownDelay, OnItemShown);
    }

    protected override void OnHide()
    {
        // Cancels the presentation if the popup is closed before it.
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
        // Stops a second click from starting the hide again while its animation plays.
        continueButton.Interactable = false;
        // Without animations the popup closes within the click itself; otherwise OnItemHide waits
        // for the animation to call it.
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

    /// <summary>
    /// Clearing the field matters as much as destroying the object: Present tests it for null, and
    /// a leftover reference would keep the next reward's icon from being shown.
    /// </summary>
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
        // Without a reward the picture and the amount stay hidden, and the factory isn't called
        // either.
        if (settings.Reward is not { } reward) return;

        // A single item shows no number: an amount of 1 hides the text, while 3 shows "3".
        rewardAmountText.SceneObject.SetActive(reward.Amount > 1);
        rewardAmountText.Text = reward.Amount.ToString();
        if (settings.RewardObjectFactory is { } factory) rewardObject = factory(rewardRoot);
        else if (reward.PreviewObject != null) rewardObject = Instantiate(reward.PreviewObject, rewardRoot);
        // The icon is used only if neither the factory nor the preview brought an object.
        if (rewardObject != null)
        {
            rewardObject.DrawOverCanvas(SortingOrder);
            Animate(rewardObject, settings.RewardObjectAnimatorStateName);
        }
        else if (reward.Icon != null)
        {
            rewardImage.Sprite = reward.Icon;
            rewardImage.SceneObject.SetActive(true);
        }
    }

    void Animate(SceneObject model, string? state)
    {
        // A model with a trigger wrapper is driven through that alone, and the state name serves
        // as its trigger. Other models get an Animator, for which the same name is a state to
        // play.
        if (model.GetComponent<AbstractTriggerWrapper>() is { } wrapper)
        {
            if (state != null) wrapper.SetTrigger(state);
            return;
        }
        if (animatorController == null) return;
        var animator = model.AddComponent<Animator>(added => added.Controller = animatorController);
        animator.Advance(0);
        if (state != null) animator.Play(state);
    }
}
