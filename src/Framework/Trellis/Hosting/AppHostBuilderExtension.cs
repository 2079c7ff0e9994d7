using Engine;

namespace Modules.Trellis;

public static class AppHostBuilderExtension
{
    /// <summary>Builds and runs the host. A failure is logged; the returned task never fails.</summary>
    public static Task BuildAndRunAsync(this IAppHostBuilder builder) => builder.Build().RunAsync().ApplyExceptionLogger();

    /// <inheritdoc cref="BuildAndRunAsync(IAppHostBuilder)"/>
    public static Task BuildAndRunAsync(this IAppHostBuilder builder, IAppLifecycleHandler handler) =>
        builder.AddAppLifecycleHandler(handler).BuildAndRunAsync();

    /// <summary>A continuation on the caller's synchronization context that logs the task's failure, if any.</summary>
    public static async Task ApplyExceptionLogger(this Task task)
    {
        await task.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing | ConfigureAwaitOptions.ContinueOnCapturedContext);
        Log.Info($"Thread Id = {Environment.CurrentManagedThreadId}");
        if (task.Exception != null) Log.Exception(task.Exception);
    }
}
