namespace Modules.Trellis.Pipeline;

public static class PipelineBuilder
{
    /// <summary>For tasks that share nothing.</summary>
    public static PipelineBuilder<IPipelineContext> Create() => new(new NullPipelineContext());

    public static PipelineBuilder<T> Create<T>() where T : IPipelineContext, new() => new(new T());

    public static PipelineBuilder<T> Create<T>(T context) where T : IPipelineContext => new(context);
}

/// <summary>Assembles one pipeline. That works on the builder's own queue, so a task added later still runs in its turn.</summary>
public sealed class PipelineBuilder<T>(T context) where T : IPipelineContext
{
    readonly Queue<IPipelineTask<T>> tasks = new();

    public T Context => context;

    /// <summary>Null means <see cref="PipelineExecutor.Instance"/>.</summary>
    public PipelineExecutor? Executor { get; private set; }

    public PipelineBuilder<T> SetExecutor(PipelineExecutor? executor)
    {
        Executor = executor;
        return this;
    }

    public PipelineBuilder<T> AddTask(IPipelineTask<T> task)
    {
        tasks.Enqueue(task);
        return this;
    }

    public Pipeline<T> Build() => new(Context, tasks);

    public Pipeline<T> BuildAndSubmit()
    {
        var pipeline = Build();
        (Executor ?? PipelineExecutor.Instance).Add(pipeline);
        return pipeline;
    }
}
