using Engine;
using Engine.Animation;

namespace Gameplay.Construction;

/// <summary>Starts a movement.</summary>
public sealed class ConstructionWorldThingAnimator : ConstructionWorldThing
{
    [Authored] public string TriggerName = "";
    [Authored] public Animator Animator = null!;

    protected override void OnMakeAction() => Animator.SetTrigger(TriggerName);
}
