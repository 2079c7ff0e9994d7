/*
 * Turns each call into one trigger on the given animator, and keeps no record of which was set, so
 * callers decide the order.
 */
using Engine.Animation;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>The triggers of a room's animator.</summary>
public class RoomAnimationHandler(Animator animator)
{
    public const string OpenTrigger = "Open", CompleteTrigger = "Complete", OpenedTrigger = "Opened", CompletedTrigger = "Completed";

    /// <summary>
    /// The ids are looked up once and shared by every instance; a trigger renamed in the animator
    /// must be renamed in the constants too.
    /// </summary>
    static readonly int open = Animator.IdOf(OpenTrigger), complete = Animator.IdOf(CompleteTrigger);
    static readonly int opened = Animator.IdOf(OpenedTrigger), completed = Animator.IdOf(CompletedTrigger);

    public void PlayOpenRoomAnimation() => animator.SetTrigger(open);

    public void SetOpenedState() => animator.SetTrigger(opened);

    public void PlayCompleteRoomAnimation() => animator.SetTrigger(complete);

    public void SetCompletedState() => animator.SetTrigger(completed);
}
