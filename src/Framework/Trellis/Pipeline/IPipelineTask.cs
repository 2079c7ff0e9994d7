namespace Modules.Trellis.Pipeline;

/// <summary>How a task ended; <see cref="None"/> if it was skipped.</summary>
public enum PipelineTaskStatus { None = 0, Succeeded = 1, Failed = 2, Canceled = 3 }

/// <summary>Whether a task still runs after a failure or a cancellation. While neither has happened, every task runs.</summary>
[Flags]
public enum PipelineTaskRunCase { None = 0, OnSuccess = 1, OnFailure = 2, OnCancel = 4, Always = OnSuccess | OnFailure | OnCancel }

public interface IPipelineTask<in TPipeline, in TContext>
{
    PipelineTaskRunCase RunCase { get; }

    /// <summary>For the task's own observers; the pipeline reads only the result of <see cref="ExecuteAsync"/>.</summary>
    PipelineTaskStatus Status { get; }

    /// <summary>Called on all queued tasks before the first one runs.</summary>
    void Prepare(TPipeline pipeline);

    Task<PipelineTaskStatus> ExecuteAsync(TPipeline pipeline, TContext context);
}

public interface IPipelineTask<in T> : IPipelineTask<IPipeline<T>, T> where T : IPipelineContext;
