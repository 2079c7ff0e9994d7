using System.Diagnostics;
using System.Runtime.CompilerServices;
using Engine;

namespace Tests;

/// <summary>Base of tests that need a world. Each test has a fresh one, and fails if an error is logged that it didn't take.</summary>
public abstract class WorldTest : IDisposable
{
    static readonly TimeSpan deadline = TimeSpan.FromSeconds(60);

    readonly List<string> errors = [];

    protected WorldTest()
    {
        Log.Written += Listen;
        World = new();
    }

    protected World World { get; }

    /// <summary>Plays on at 60 frames a second; without a time, one frame.</summary>
    protected void Play(float seconds = 1 / 60f) => World.Current.Run(seconds);

    /// <summary>
    /// Plays frames until something that another thread does has happened. The deadline is real time, and so generous that
    /// only a hang reaches it.
    /// </summary>
    protected void PlayUntil(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "") =>
        AdvanceUntil(condition, 1 / 60f, what);

    /// <summary>The same with frames of no length, so that no time limit runs out while a server answers on a busy machine.</summary>
    protected void WaitUntil(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "") =>
        AdvanceUntil(condition, 0, what);

    static void AdvanceUntil(Func<bool> condition, float frame, string what)
    {
        long start = Stopwatch.GetTimestamp();
        while (!condition())
        {
            Assert.True(Stopwatch.GetElapsedTime(start) < deadline, $"Still false after {deadline.TotalSeconds} s: {what}");
            World.Current.Advance(frame);
            Thread.Sleep(1);
        }
    }

    /// <summary>The errors logged so far, for a test that expects them.</summary>
    protected string[] TakeErrors()
    {
        lock (errors)
        {
            string[] taken = [.. errors];
            errors.Clear();
            return taken;
        }
    }

    /// <summary>
    /// Plays on and finds a second in which nothing is allocated. There are a few tries, as a first blink or a line that is
    /// compiled anew takes memory once.
    /// </summary>
    protected void PlayWithoutAllocating()
    {
        long taken = 0;
        for (int tries = 0; tries < 5; tries++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            Play(1);
            taken = GC.GetAllocatedBytesForCurrentThread() - before;
            if (taken == 0) return;
        }
        Assert.Fail($"Each second takes memory, the last one {taken} bytes.");
    }

    public virtual void Dispose()
    {
        World.Dispose();
        Log.Written -= Listen;
        GC.SuppressFinalize(this);
        Assert.Empty(TakeErrors());
    }

    void Listen(LogLevel level, string message, EngineObject? about)
    {
        if (level != LogLevel.Error) return;
        lock (errors) errors.Add(message);
    }
}
