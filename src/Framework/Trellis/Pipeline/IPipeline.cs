namespace Modules.Trellis.Pipeline;

public enum PipelineStatus { None = 0, WaitingToRun = 1, Running = 2, Succeeded = 3, Failed = 4, Canceled = 5 }

/// <summary>Asynchronous tasks that run one after another, once. Main thread only.</summary>
public interface IPipeline
{
    PipelineStatus Status { get; }

    /// <summary>It has succeeded, failed or been canceled.</summary>
    bool IsCompleted { get; }

    bool IsCancellationRequested { get; }
    bool HasFailedTasks { get; }

    void RegisterException(Exception error);

    /// <summary>Skips the later tasks, except those that run on cancellation. The running one isn't interrupted.</summary>
    void Cancel();
}

/// <summary>A pipeline whose tasks share a context object.</summary>
public interface IPipeline<out T> : IPipeline where T : IPipelineContext
{
    T Context { get; }
}

public interface IExecutablePipeline : IPipeline
{
    /// <returns>The final status. The task fails if the pipeline has run before, or a task's preparation throws.</returns>
    Task<PipelineStatus> ExecuteAsync();
}

/// <summary>Marks the objects that a pipeline's tasks share.</summary>
public interface IPipelineContext;

/// <summary>The context of a pipeline that needs none.</summary>
public sealed class NullPipelineContext : IPipelineContext;
