namespace Modules.Trellis;

/// <summary>Configuration steps that run one after another, in the order in which they were added.</summary>
public sealed class ConfigurationQueue<T>
{
    readonly Queue<Func<T, Task>> queue = new();

    public void Add(Func<T, Task> step) => queue.Enqueue(step);

    public void Add(Action<T> action) => queue.Enqueue(config =>
    {
        action(config);
        return Task.CompletedTask;
    });

    /// <summary>Runs steps until the queue is empty. If one fails, the task fails and the later ones stay queued.</summary>
    public async Task Process(T config)
    {
        while (queue.TryDequeue(out var step)) await step(config);
    }
}
