using System.Diagnostics;
using System.Runtime.CompilerServices;
using Engine;

namespace Tests;

/// <summary>Base of tests that need a world. Each test has a fresh one, and fails if an error is logged that it didn't take.</summary>
public abstract class WorldTest : IDisposable
{
    const float Frame = 1 / 60f;

    static readonly TimeSpan deadline = TimeSpan.FromSeconds(60);

    readonly List<string> errors = [], log = [];
    string? tempFolder;

    protected WorldTest()
    {
        Log.IsVerbose = true;                                   // a Release build logs the same as a Debug build
        Log.Written += Listen;
        World = new();
    }

    /// <summary>The world that the test began with. Creating another one disposes it; the helpers here use the current one.</summary>
    protected World World { get; }

    /// <summary>An empty folder that is deleted after the test.</summary>
    protected string TempFolder => tempFolder ??= Directory.CreateTempSubdirectory().FullName;

    /// <summary>Creates a folder in <see cref="TempFolder"/>, and returns its path.</summary>
    protected string CreateFolder(string name) => Directory.CreateDirectory(Path.Combine(TempFolder, name)).FullName;

    /// <summary>Plays on at 60 frames a second; without a time, one frame.</summary>
    protected void Play(float seconds = Frame) => World.Current.Run(seconds);

    /// <summary>Plays until a condition holds, and fails if that takes more than so many seconds of simulated time.</summary>
    protected void WaitFor(Func<bool> condition, float seconds = 60, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        for (int frames = (int)(seconds * 60); !condition(); frames--)
        {
            if (frames == 0) Assert.Fail($"Still false after {seconds} simulated seconds: {what}\n{TakeErrors().FirstOrDefault()}");
            Play();
        }
    }

    /// <summary>
    /// Plays frames until something that another thread does has happened. The deadline is real time, and so generous that
    /// only a hang reaches it.
    /// </summary>
    protected void PlayUntil(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "") =>
        AdvanceUntil(condition, Frame, what);

    /// <summary>The same with the clocks stopped, so that no time limit runs out while a server answers on a busy machine.</summary>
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

    /// <summary>Reports the pointer at a screen position in pixels, and plays a frame.</summary>
    protected void Touch(Vector2 position, bool isDown = true)
    {
        Pointers.Report(0, position, isDown);
        Play();
    }

    /// <summary>Presses and releases the pointer at a screen position in pixels.</summary>
    protected void Tap(Vector2 position)
    {
        Touch(position);
        Touch(position, isDown: false);
    }

    /// <summary>Returns and clears the errors logged so far, for a test that expects them.</summary>
    protected string[] TakeErrors() => Take(errors);

    /// <summary>Returns and clears the messages of every level logged so far. Errors must still be taken.</summary>
    protected string[] TakeLog() => Take(log);

    /// <summary>Asserts that a second of play allocates nothing.</summary>
    protected void PlayWithoutAllocating() => RunWithoutAllocating(() => Play(1));

    /// <summary>
    /// Asserts that an action allocates nothing. There are a few tries, since a first use allocates once, and so does the runtime
    /// itself now and then: when its cache of casts grows, for example.
    /// </summary>
    /// <param name="prepare">Runs before each try, and may allocate.</param>
    protected static void RunWithoutAllocating(Action action, Action? prepare = null)
    {
        long allocated = 0;
        for (int tries = 0; tries < 5; tries++)
        {
            prepare?.Invoke();
            long before = GC.GetAllocatedBytesForCurrentThread();
            action();
            allocated = GC.GetAllocatedBytesForCurrentThread() - before;
            if (allocated == 0) return;
        }
        Assert.Fail($"Each try allocates, the last one {allocated} bytes.");
    }

    public virtual void Dispose()
    {
        if (World.Exists) World.Current.Dispose();
        if (tempFolder != null) Directory.Delete(tempFolder, recursive: true);
        Log.Written -= Listen;
        GC.SuppressFinalize(this);
        Assert.Empty(TakeErrors());
    }

    static string[] Take(List<string> messages)
    {
        lock (messages)
        {
            string[] taken = [.. messages];
            messages.Clear();
            return taken;
        }
    }

    void Listen(LogLevel level, string message, EngineObject? about)
    {
        lock (log) log.Add(message);
        if (level != LogLevel.Error) return;
        lock (errors) errors.Add(message);
    }
}
