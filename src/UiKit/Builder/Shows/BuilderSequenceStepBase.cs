namespace Modules.UiKit.Builder;

/// <summary>Base class of the steps of a <see cref="BuilderSequence"/>.</summary>
public abstract class BuilderSequenceStepBase : IDisposable
{
    public event Action<BuilderSequenceStepBase>? Completed;

    protected static BuilderEvents Events => BuilderService.Service!.Events;

    /// <summary>Starts the step. It may complete inside this call.</summary>
    public abstract void Run();

    /// <summary>Stops waiting. Also called for a step that has completed or never ran.</summary>
    public virtual void Dispose() { }

    protected void FireCompletedEvent() => Completed?.Invoke(this);
}
