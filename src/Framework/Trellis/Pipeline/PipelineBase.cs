namespace Modules.Trellis.Pipeline;

/// <summary>The status and the errors of a pipeline, whatever its context.</summary>
public abstract class PipelineBase : IExecutablePipeline
{
    readonly List<Exception> exceptions = [];

    public PipelineStatus Status { get; protected set; }

    public bool IsCompleted => Status is PipelineStatus.Succeeded or PipelineStatus.Failed or PipelineStatus.Canceled;

    public bool IsCancellationRequested { get; private set; }

    public bool HasFailedTasks { get; protected set; }

    /// <summary>The errors registered so far, in order.</summary>
    public AggregateException Exceptions => new(exceptions);

    public void RegisterException(Exception error) => exceptions.Add(error);

    public void Cancel() => IsCancellationRequested = true;

    /// <returns>False if the pipeline was submitted or started before.</returns>
    public bool TrySetWaitingToRun()
    {
        if (Status != PipelineStatus.None) return false;
        Status = PipelineStatus.WaitingToRun;
        return true;
    }

    public abstract Task<PipelineStatus> ExecuteAsync();
}
