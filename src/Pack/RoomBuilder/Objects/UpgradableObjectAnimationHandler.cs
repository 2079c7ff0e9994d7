/*
 * Drives the buy button's animator by triggers and the finished object's Spine skeletons by
 * animation names. SetController changes the button's state and also hides the idle skeletons, so
 * on completion the controller must be hidden first and PlayReveal or SetRevealed called after it,
 * as UiUpgradableObject does. The steps of a reveal wait in the Scheduler with this component as
 * their target, and Deinitialize cancels those that are left.
 */
using Engine;
using Engine.Animation;
using Modules.General;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>One animation of a completed object.</summary>
[Authored]
public class AnimationInfo
{
    public Skeleton skeletonGraphic = null!;
    public string animationName = "";

    /// <summary>Seconds of scaled time from the completion to its start.</summary>
    public float delay;

    public SceneObject CompletedRoot => skeletonGraphic.SceneObject;
}

/// <summary>The animations of an upgradable object: its buy controller until it is complete, then its reveal and its idle loop.</summary>
public sealed class UpgradableObjectAnimationHandler : Component
{
    public const string AcceptBoune = "AcceptBounce", ErrorBounce = "ErrorBounce";
    public const string HideHammerTrigger = "Hide", HiddenHammer = "Hidden", ShowTrigger = "Show", DisabledTrigger = "Disabled";

    static readonly int AcceptBounce = Animator.IdOf(AcceptBoune), Bounce = Animator.IdOf(ErrorBounce);
    static readonly int Hide = Animator.IdOf(HideHammerTrigger), Hidden = Animator.IdOf(HiddenHammer);
    static readonly int Show = Animator.IdOf(ShowTrigger), Disabled = Animator.IdOf(DisabledTrigger);

    [Authored] public BuyController buyController = null!;
    [Authored] public List<AnimationInfo> showAnimationInfo = [], idleAnimationInfo = [];

    /// <summary>Deactivated when the whole room is complete.</summary>
    [Authored] public List<SceneObject> objectsToDisableAfterComplete = [];

    /// <summary>Cancels the steps of a reveal that are still waiting.</summary>
    public void Deinitialize() => Scheduler.InstanceIfExist?.UnscheduleAllMethodForTarget(this);

    /// <summary>
    /// A bounce does not pass through SetController, so the button keeps its enabled flag and the
    /// idle skeletons are untouched.
    /// </summary>
    public void PlayAcceptBounce() => buyController.controllerAnimator.SetTrigger(AcceptBounce);

    public void PlayErrorBounce() => buyController.controllerAnimator.SetTrigger(Bounce);

    public void ShowController() => SetController(Show);

    public void HideController(bool isImmediately) => SetController(isImmediately ? Hidden : Hide);

    public void DisableController() => SetController(Disabled);

    public void HideIdleAnimations()
    {
        foreach (var idle in idleAnimationInfo)
        {
            idle.CompletedRoot.SetActive(false);
            idle.skeletonGraphic.Enabled = false;
        }
    }

    /// <summary>Shows the object as it stands after its reveal.</summary>
    public void SetRevealed()
    {
        // The show skeletons are only made visible here; nothing plays on them unless an idle
        // entry shares the skeleton.
        foreach (var show in showAnimationInfo) show.CompletedRoot.SetActive(true);
        foreach (var idle in idleAnimationInfo) Play(idle, loop: true);
    }

    public void PlayReveal()
    {
        foreach (var show in showAnimationInfo)
        {
            show.CompletedRoot.SetActive(true);
            // The roots are active at once, but each animation waits for its own delay: with
            // delays of 0 and 0.5, the second starts half a second after the first. The lambda
            // captures the entry of its own iteration.
            Scheduler.Instance.CallMethodWithDelay(this, () => PlayThenIdle(show), show.delay);
        }
    }

    public void DisableObjectsAfterComplete()
    {
        foreach (var leftover in objectsToDisableAfterComplete) leftover.SetActive(false);
    }

    static void Play(AnimationInfo info, bool loop)
    {
        info.CompletedRoot.SetActive(true);
        info.skeletonGraphic.Enabled = true;
        SpineUtility.SafeSetAnimation(info.skeletonGraphic, info.animationName, loop: loop);
    }

    void PlayThenIdle(AnimationInfo show)
    {
        Play(show, loop: false);
        // The idle loop is queued behind the show animation on the same skeleton. Without a
        // matching entry nothing follows, and with several the first in the list is taken.
        if (idleAnimationInfo.Find(idle => idle.skeletonGraphic == show.skeletonGraphic) is { } next)
            SpineUtility.SafeAddAnimation(next.skeletonGraphic, next.animationName, loop: true);
    }

    void SetController(int trigger)
    {
        buyController.controllerAnimator.SetOnlyTrigger(trigger, Show, Hide, Hidden, Disabled);
        // Of the four states only Show enables the button, so it is already off when its hiding
        // animation starts.
        buyController.controllerButton.Enabled = trigger == Show;
        HideIdleAnimations();
    }
}
