using Engine;
using Engine.Animation;

/// <summary>Rebinds a button's animator and restores its position when the button is disabled.</summary>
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
