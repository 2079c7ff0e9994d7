using System.Collections;
using Engine;
using Engine.Animation;

namespace Modules.UiKit;

/// <summary>The scene beside the shop's slots: the player's character and the seller greet, fidget and cheer at a purchase.</summary>
public class ThreeItemShopView : Component
{
    const float WalkInDistance = 1, WalkInSeconds = .75f;

    // Seconds between two idle variations.
    const float PlayerMinPause = 8, PlayerMaxPause = 11, SellerMinPause = 5, SellerMaxPause = 8;

    protected static readonly int Welcome = Animator.IdOf("Welcome"), Variance = Animator.IdOf("Variance"), OnBuy = Animator.IdOf("OnBuy");
    protected static readonly int IsWalking = Animator.IdOf("IsWalking");

    /// <summary>Null in the template of a view that creates its character at run time.</summary>
    [Authored] public Animator? player;
    [Authored] public Animator seller = null!;
    [Authored] public Transform? cameraAnchor;

    Vector3 savedPlayerLocalPosition;

    public Transform? CameraAnchor => cameraAnchor;

    public virtual void PlayBuyingAnimation()
    {
        TriggerBoth(OnBuy);
        ResetVariance();
    }

    protected override void OnCreated()
    {
        if (player != null) savedPlayerLocalPosition = player.Transform.LocalPosition;
    }

    protected override void OnEnabled()
    {
        if (player == null) return;
        player.SetFlag(IsWalking, true);
        player.Transform.LocalPosition -= Vector3.UnitZ * WalkInDistance;
        player.Transform.LocalMoveTo(savedPlayerLocalPosition, WalkInSeconds).Eased(Ease.OutSine).WithId(this).OnComplete(Greet);
    }

    protected override void OnDisabled()
    {
        if (player != null) player.SetFlag(IsWalking, false);
        StopRoutines();
        Tweens.Kill(this);
    }

    /// <summary>Restarts the timers of the idle variations.</summary>
    protected virtual void ResetVariance()
    {
        StopRoutines();
        if (!IsActive) return;
        StartRoutine(LaunchVarianceAnimation(player, PlayerMinPause, PlayerMaxPause));
        StartRoutine(LaunchVarianceAnimation(seller, SellerMinPause, SellerMaxPause));
    }

    /// <summary>An endless routine that plays a variation after each random pause, whose bounds are seconds of game time.</summary>
    protected virtual IEnumerator LaunchVarianceAnimation(Animator? animator, float min, float max)
    {
        while (true)
        {
            yield return Wait.Seconds(GameRandom.Range(min, max));
            if (animator != null) animator.SetTrigger(Variance);
        }
    }

    /// <summary>Called when the character has arrived at the stall.</summary>
    protected void Greet()
    {
        if (player != null) player.SetFlag(IsWalking, false);
        TriggerBoth(Welcome);
        ResetVariance();
    }

    void TriggerBoth(int trigger)
    {
        if (player != null) player.SetTrigger(trigger);
        seller.SetTrigger(trigger);
    }
}
