namespace Engine.Animation;

/// <summary>Code that belongs to a state: controllers name its class ("state Shown with Class"), and each animator has its own.</summary>
public abstract class StateBehaviour
{
    public Animator Animator { get; internal set; } = null!;

    protected internal virtual void OnEnter() { }

    protected internal virtual void OnLeave() { }
}
