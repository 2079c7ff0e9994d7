using Engine;
using Engine.Animation;

namespace Modules.UiKit;

/// <summary>Drives the animator of a chest model.</summary>
public sealed class ChestAnimator : Component
{
    /// <summary>Seconds from <see cref="Open"/> until the lid is off.</summary>
    public const float OpeningTime = 1;

    static readonly int InitializeTrigger = Animator.IdOf("Initialize"), OpenTrigger = Animator.IdOf("Open");

    [Authored] public Animator animator = null!;

    ChestStateBehaviour? stateBehaviour;

    /// <summary>Called when the chest has finished appearing.</summary>
    public Action? AppearanceExit { get; set; }

    public void Initialize() => animator.SetTrigger(InitializeTrigger);

    public void Open() => animator.SetTrigger(OpenTrigger);

    protected override void OnCreated()
    {
        stateBehaviour = animator.GetBehaviour<ChestStateBehaviour>();
        stateBehaviour?.OnExit += () => AppearanceExit?.Invoke();
    }
}

/// <summary>The state behaviour of a chest's appearance state.</summary>
public sealed class ChestStateBehaviour : StateBehaviour
{
    public event Action? OnExit;

    protected override void OnLeave() => OnExit?.Invoke();
}
