using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// The thread that the world lives on. Awaits that begin there go on there, once a frame; any thread may post calls,
/// which keep their order. What is still under way when a world ends never comes back.
/// </summary>
public static class MainThread
{
    static Context context = new();
    static SynchronizationContext? before;
    static int id;

    public static bool IsCurrent => Environment.CurrentManagedThreadId == id;

    public static void Post(Action call) => context.Post(static call => ((Action)call!)(), call);

    /// <summary>Completes after a time on the clock <see cref="Time.Real"/>, on the main thread.</summary>
    public static Task Delay(float seconds, CancellationToken cancel = default) => context.Delay(seconds, cancel);

    internal static void Enter()
    {
        id = Environment.CurrentManagedThreadId;
        before = SynchronizationContext.Current;
        context = new();
        Resume();
    }

    /// <summary>Before each frame, as a host (a test runner, say) may have put a context of its own in place.</summary>
    internal static void Resume()
    {
        if (SynchronizationContext.Current != context) SynchronizationContext.SetSynchronizationContext(context);
    }

    internal static void Leave()
    {
        context.Close();
        SynchronizationContext.SetSynchronizationContext(before);
    }

    internal static void Pump() => context.Pump();

    sealed class Context : SynchronizationContext
    {
        readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> calls = new();
        readonly List<(double Due, TaskCompletionSource Done, CancellationToken Cancel)> delays = [];
        readonly CancellationTokenSource end = new();

        public override void Post(SendOrPostCallback call, object? state)
        {
            if (!end.IsCancellationRequested) calls.Enqueue((call, state));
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
            done.Wait(end.Token);
        }

        public Task Delay(float seconds, CancellationToken cancel)
        {
            // Whoever waits goes on in its turn among the posted calls, not in the middle of the loop below.
            var done = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
            lock (delays) delays.Add((Time.Real + seconds, done, cancel));
            return done.Task;
        }

        public void Close()
        {
            end.Cancel();
            calls.Clear();
        }

        /// <summary>Runs what was there when it began; what comes meanwhile waits for the next frame.</summary>
        public void Pump()
        {
            EndDelays();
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

        void EndDelays()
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
