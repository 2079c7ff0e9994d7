using Art.Events;
using Engine;
using Engine.Animation;

namespace Art.Events;

/// <summary>Lets the animator on its object act out the cues "Act(State)" of a skeleton, so that several actors keep in step.</summary>
public sealed class SkeletonCueListener : Component
{
    const float FadeSeconds = .08f;

    [Authored] Skeleton skeleton = null!;

    public static void AddTo(Animator actor, Skeleton skeleton) =>
        actor.AddComponent<SkeletonCueListener>(made => made.skeleton = skeleton);

    protected override void OnCreated() => skeleton.EventFired += (_, cue) => GetComponent<Animator>()!.Play(cue.Text!, FadeSeconds);
}
