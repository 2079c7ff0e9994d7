namespace Modules.Trellis.Pipeline;

/// <param name="tasksQueue">Used as it is, not copied: tasks that are queued while the pipeline runs get their turn.</param>
public class Pipeline<T>(T context, Queue<IPipelineTask<T>> tasksQueue) : PipelineBase, IPipeline<T> where T : IPipelineContext
{
    /// <summary>A pipeline over a copy of the tasks.</summary>
    public Pipeline(T context, IEnumerable<IPipelineTask<T>> tasks) : this(context, new Queue<IPipelineTask<T>>(tasks)) { }

    public T Context => context;

    public override async Task<PipelineStatus> ExecuteAsync()
    {
        if (Status == PipelineStatus.Running || IsCompleted)
            throw new InvalidOperationException("The pipeline is already awaiting execution.");
        Status = PipelineStatus.Running;
        PrepareTasks();
        while (tasksQueue.TryDequeue(out var task))
            if (await PipelineUtilities.ExecuteTaskAsync(this, task, Context) == PipelineTaskStatus.Failed) HasFailedTasks = true;
        Status = IsCancellationRequested ? PipelineStatus.Canceled : HasFailedTasks ? PipelineStatus.Failed : PipelineStatus.Succeeded;
        return Status;
    }

    void PrepareTasks()
    {
        try
        {
            foreach (var task in tasksQueue.ToArray()) task.Prepare(this);
        }
        catch (Exception error)
        {
            RegisterException(error);
            Status = PipelineStatus.Failed;
            throw;
        }
    }
}
