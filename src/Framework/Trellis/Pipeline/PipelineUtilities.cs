using Engine;

namespace Modules.Trellis.Pipeline;

public static class PipelineUtilities
{
    /// <summary>Runs one task unless its run case rules it out. An exception is logged, registered and counts as a failure.</summary>
    public static async Task<PipelineTaskStatus> ExecuteTaskAsync<TPipeline, TContext>(TPipeline pipeline,
        IPipelineTask<TPipeline, TContext> task, TContext context) where TPipeline : IPipeline
    {
        if (pipeline.HasFailedTasks && !task.RunCase.HasFlag(PipelineTaskRunCase.OnFailure)) return PipelineTaskStatus.None;
        if (pipeline.IsCancellationRequested && !task.RunCase.HasFlag(PipelineTaskRunCase.OnCancel)) return PipelineTaskStatus.None;
        try
        {
            return await task.ExecuteAsync(pipeline, context);
        }
        catch (Exception error)
        {
            Log.Exception(error);
            pipeline.RegisterException(error);
            return PipelineTaskStatus.Failed;
        }
    }
}
