using Engine;
using Engine.Animation;

namespace Modules.UiKit;

/// <summary>Sets an animation trigger on an object, whatever drives its animation.</summary>
public abstract class AbstractTriggerWrapper : Component
{
    public abstract void SetTrigger(string name);

    public abstract void SetTrigger(int hash);
}

/// <summary>Sets the trigger on the animator of the same object.</summary>
public sealed class AnimatorTriggerWrapper : AbstractTriggerWrapper
{
    public override void SetTrigger(string name) => GetComponent<Animator>()!.SetTrigger(name);

    public override void SetTrigger(int hash) => GetComponent<Animator>()!.SetTrigger(hash);
}
