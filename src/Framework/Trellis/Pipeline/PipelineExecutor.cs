using Engine;

namespace Modules.Trellis.Pipeline;

/// <summary>Runs pipelines one at a time, in the order of their submission.</summary>
public interface IPipelineExecutor<in T> where T : IExecutablePipeline
{
    bool IsRunning { get; }

    /// <exception cref="InvalidOperationException">The pipeline was submitted or started before.</exception>
    void Add(T pipeline);
}

public sealed class PipelineExecutor : IPipelineExecutor<PipelineBase>
{
    const ConfigureAwaitOptions ThroughTheContext =
        ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.ForceYielding | ConfigureAwaitOptions.SuppressThrowing;

    static readonly PerWorld<PipelineExecutor> instance = new(() => new PipelineExecutor());

    readonly Queue<PipelineBase> pipelines = new();

    public static PipelineExecutor Instance => instance.Value;

    public bool IsRunning { get; private set; }

    public void Add(PipelineBase pipeline)
    {
        if (!pipeline.TrySetWaitingToRun())
            throw new InvalidOperationException("The pipeline is already added to another pipeline executor");
        pipelines.Enqueue(pipeline);
        Execute();
    }

    /// <summary>Starts the first waiting pipeline inside this call, unless one is running.</summary>
    public async void Execute()
    {
        if (IsRunning || pipelines.Count == 0) return;
        Log.Info("Executor: Started.");
        IsRunning = true;
        while (pipelines.TryDequeue(out var pipeline))
        {
            var run = RunAsync(pipeline);
            await run.ConfigureAwait(ThroughTheContext);
            if (run.Exception != null) Log.Exception(run.Exception);
        }
        Log.Info("Executor: Finished.");
        IsRunning = false;
    }

    /// <summary>A subclass may throw instead of returning a failed task, which would leave the executor running for ever.</summary>
    static async Task RunAsync(PipelineBase pipeline) => await pipeline.ExecuteAsync();
}
