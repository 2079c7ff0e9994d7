using Engine;
using Engine.Animation;

namespace Gameplay.Construction;

/// <summary>A decor object that sets an animator trigger.</summary>
public sealed class ConstructionWorldThingAnimator : ConstructionWorldThing
{
    [Authored] public string TriggerName = "";
    [Authored] public Animator? Animator;

    protected override void OnMakeAction() => Animator?.SetTrigger(TriggerName);
}
