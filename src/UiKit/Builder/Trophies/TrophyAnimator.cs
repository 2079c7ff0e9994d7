using Engine;
using Engine.Animation;

namespace Modules.UiKit.Builder;

/// <summary>Drives the animator of a newly earned trophy, and reports the end of its appearance.</summary>
public class TrophyAnimator : Component
{
    static readonly int AppearanceToFloat = Animator.IdOf(nameof(AppearanceToFloat));
    static readonly int AppearanceToIdle = Animator.IdOf(nameof(AppearanceToIdle));
    static readonly int Idle = Animator.IdOf(nameof(Idle));

    Animator trophyAnimator = null!;
    TrophyAnimatorAppearanceStateBehaviour[] appearanceStateBehaviours = [];

    public event Action<TrophyAnimator>? AppearanceExit;

    /// <summary>Takes the resting pose in this frame.</summary>
    public void RunIdle()
    {
        trophyAnimator.SetTrigger(Idle);
        trophyAnimator.Advance(0);
    }

    public void RunAppearanceToIdle() => trophyAnimator.SetTrigger(AppearanceToIdle);

    public void RunAppearanceToFloat() => trophyAnimator.SetTrigger(AppearanceToFloat);

    /// <summary>Whether a trophy's template has the triggers that a show sets, and a state that reports the appearance's end.</summary>
    internal static bool CanDrive(SceneObject template) =>
        template.GetComponentInChildren<Animator>(includeInactive: true)?.Controller is { } controller
        && controller.Triggers.Contains(nameof(AppearanceToIdle)) && controller.Triggers.Contains(nameof(Idle))
        && controller.States.Any(state => state.Behaviours.Contains(nameof(TrophyAnimatorAppearanceStateBehaviour)));

    protected override void OnCreated()
    {
        trophyAnimator = GetComponentInChildren<Animator>()!;
        appearanceStateBehaviours = [.. trophyAnimator.GetBehaviours<TrophyAnimatorAppearanceStateBehaviour>()];
    }

    protected override void OnEnabled()
    {
        foreach (var behaviour in appearanceStateBehaviours) behaviour.Exit += Behaviour_OnExit;
    }

    protected override void OnDisabled()
    {
        foreach (var behaviour in appearanceStateBehaviours) behaviour.Exit -= Behaviour_OnExit;
    }

    void Behaviour_OnExit() => AppearanceExit?.Invoke(this);
}

/// <summary>The state behaviour that marks the states in which a trophy appears.</summary>
public sealed class TrophyAnimatorAppearanceStateBehaviour : StateBehaviour
{
    public event Action? Exit;

    protected override void OnLeave() => Exit?.Invoke();
}
