using Engine;
using Engine.Animation;

/// <summary>Puts a button that moves back into its place when it goes, wherever its clip has taken it.</summary>
public sealed class ButtonAnimatorReseter : Component
{
    [Authored] public Animator buttonAnimator = null!;

    Vector3 initPosition;

    protected override void OnCreated() => initPosition = buttonAnimator.Transform.LocalPosition;

    protected override void OnDisabled()
    {
        buttonAnimator.Rebind();
        buttonAnimator.Transform.LocalPosition = initPosition;
    }
}
