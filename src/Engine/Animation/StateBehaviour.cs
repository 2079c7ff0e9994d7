namespace Engine.Animation;

/// <summary>
/// Code attached to an animator state. Controllers name the class ("state Shown with Class"), and each animator has its own
/// instance.
/// </summary>
public abstract class StateBehaviour
{
    public Animator Animator { get; internal set; } = null!;

    protected internal virtual void OnEnter() { }

    protected internal virtual void OnLeave() { }
}
