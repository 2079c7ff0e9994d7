using Engine;
using Engine.Animation;

namespace Modules.UiKit;

/// <summary>Sets one trigger before the first frame of its object.</summary>
public sealed class AnimationTrigger : Component
{
    [Authored] public string triggerName = "";
    [Authored] public Animator animator = null!;

    protected override void OnStarted() => animator.SetTrigger(triggerName);
}
