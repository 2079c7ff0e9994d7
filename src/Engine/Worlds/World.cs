namespace Engine;

/// <summary>
/// The root of all run-time state: scenes, clocks and engine systems. A process has one world at a time; creating one disposes
/// the previous one and resets every <see cref="PerWorld{T}"/>. The host drives it with <see cref="Advance"/>.
/// </summary>
public sealed class World : IDisposable
{
    static World? current;

    readonly List<Action>[] systems = [.. Enum.GetValues<FramePhase>().Select(_ => new List<Action>())];
    readonly List<IDisposable> disposables = [];
    readonly List<IWorldScoped> statics = [];

    public World()
    {
        current?.Dispose();
        current = this;
        Time.Restart();
        MainThread.Enter();
        Scenes = new();
    }

    public static World Current => current ?? throw new InvalidOperationException("There is no world yet: make one first.");

    public static bool Exists => current != null;

    public Scenes Scenes { get; }

    /// <summary>Whether <see cref="Finish"/> was called; the host then exits.</summary>
    public bool IsOver { get; private set; }

    internal Calls Calls { get; } = new();
    internal DestroyQueue PendingDestruction { get; } = new();
    internal Routines Routines { get; } = new();

    /// <summary>Subscribes an engine system to a phase of every frame.</summary>
    public void At(FramePhase phase, Action step) => systems[(int)phase].Add(step);

    /// <summary>Runs one frame, except for rendering. The time step, in seconds, advances every clock.</summary>
    public void Advance(float seconds)
    {
        MainThread.Resume();
        Preferences.BetweenFrames();
        Time.BeginFrame(seconds);
        Run(FramePhase.Input);
        Calls.StartNew();
        while (Time.TakePhysicsStep())
        {
            Calls.PhysicsSteps.Run();
            Run(FramePhase.PhysicsStep);
        }
        Calls.StartNew();
        Calls.Frames.Run();
        Run(FramePhase.Frame);
        Routines.Step();
        Run(FramePhase.Routines);
        MainThread.Pump();
        Run(FramePhase.Posted);
        Run(FramePhase.Animation);
        Calls.LateFrames.Run();
        Run(FramePhase.Late);
        Routines.StepLast();
        PendingDestruction.Flush();
        Scenes.RunPendingLoads();
        Run(FramePhase.Destruction);
    }

    /// <summary>Simulates a duration at a fixed frame rate, for tests and benchmarks.</summary>
    public void Run(float seconds, int framesPerSecond = 60)
    {
        int frames = (int)MathF.Round(seconds * framesPerSecond);
        for (int i = 0; i < frames; i++) Advance(1f / framesPerSecond);
    }

    /// <summary>Asks the host to exit after this frame.</summary>
    public void Finish() => IsOver = true;

    public void Dispose()
    {
        if (current != this) return;
        Scenes.UnloadAll();
        for (int i = disposables.Count - 1; i >= 0; i--)
        {
            try
            {
                disposables[i].Dispose();
            }
            catch (Exception error)
            {
                Log.Unhandled(error);
            }
        }
        MainThread.Leave();
        current = null;
        foreach (var scoped in statics) scoped.Reset();
    }

    /// <summary>Registers an object to dispose with the world.</summary>
    internal void DisposeWithWorld(IDisposable disposable)
    {
        lock (disposables) disposables.Add(disposable);
    }

    /// <summary>Registers a static to reset after disposal, so that nothing keeps the old world alive.</summary>
    internal void ResetWithWorld(IWorldScoped scoped)
    {
        lock (statics) statics.Add(scoped);
    }

    void Run(FramePhase phase)
    {
        var steps = systems[(int)phase];
        for (int i = 0; i < steps.Count; i++)
        {
            try
            {
                steps[i]();
            }
            catch (Exception error)
            {
                Log.Unhandled(error);
            }
        }
    }
}
