using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// The world's main thread and its synchronization context. Awaits that begin on it continue on it, once per frame; any thread
/// may post callbacks, which run in order. Continuations still pending when the world is disposed never run.
/// </summary>
public static class MainThread
{
    static Context context = new();
    static SynchronizationContext? previousContext;
    static int id;

    public static bool IsCurrent => Environment.CurrentManagedThreadId == id;

    public static void Post(Action call) => context.Post(static call => ((Action)call!)(), call);

    /// <summary>A task that completes on the main thread after a delay in seconds of <see cref="Time.Real"/>.</summary>
    public static Task Delay(float seconds, CancellationToken cancel = default) => context.Delay(seconds, cancel);

    internal static void Enter()
    {
        id = Environment.CurrentManagedThreadId;
        previousContext = SynchronizationContext.Current;
        context = new();
        Resume();
    }

    /// <summary>Reinstalls the context before each frame, as a host such as a test runner may have replaced it.</summary>
    internal static void Resume()
    {
        if (SynchronizationContext.Current != context) SynchronizationContext.SetSynchronizationContext(context);
    }

    internal static void Leave()
    {
        context.Close();
        SynchronizationContext.SetSynchronizationContext(previousContext);
    }

    internal static void Pump() => context.Pump();

    sealed class Context : SynchronizationContext
    {
        readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> calls = new();
        readonly List<(double Due, TaskCompletionSource Done, CancellationToken Cancel)> delays = [];
        readonly CancellationTokenSource closed = new();

        public override void Post(SendOrPostCallback call, object? state)
        {
            if (!closed.IsCancellationRequested) calls.Enqueue((call, state));
        }

        public override void Send(SendOrPostCallback call, object? state)
        {
            if (IsCurrent)
            {
                call(state);
                return;
            }
            using var done = new ManualResetEventSlim();
            Post(_ => { try { call(state); } finally { done.Set(); } }, null);
            done.Wait(closed.Token);
        }

        public Task Delay(float seconds, CancellationToken cancel)
        {
            // Continuations are queued with the posted callbacks instead of running inline while the delays are iterated.
            var done = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
            lock (delays) delays.Add((Time.Real + seconds, done, cancel));
            return done.Task;
        }

        public void Close()
        {
            closed.Cancel();
            calls.Clear();
        }

        /// <summary>Runs the callbacks that were queued on entry; those posted meanwhile wait for the next frame.</summary>
        public void Pump()
        {
            CompleteDelays();
            for (int count = calls.Count; count > 0 && calls.TryDequeue(out var next); count--)
            {
                try
                {
                    next.Call(next.State);
                }
                catch (Exception error)
                {
                    Log.Unhandled(error);
                }
            }
        }

        void CompleteDelays()
        {
            lock (delays)
            {
                for (int i = 0; i < delays.Count; i++)
                {
                    var (due, done, cancel) = delays[i];
                    if (due > Time.Real && !cancel.IsCancellationRequested) continue;
                    delays.RemoveAt(i--);
                    if (cancel.IsCancellationRequested) done.TrySetCanceled(cancel);
                    else done.TrySetResult();
                }
            }
        }
    }
}
