namespace Engine;

/// <summary>
/// Everything that lives: scenes, clocks and the engine's systems. One world lives in a process at a time; making one
/// ends the last and with it every <see cref="PerWorld{T}"/>. The host drives it with <see cref="Advance"/>.
/// </summary>
public sealed class World : IDisposable
{
    static World? current;

    readonly List<Action>[] systems = [.. Enum.GetValues<FramePhase>().Select(_ => new List<Action>())];
    readonly List<IDisposable> belongings = [];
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

    /// <summary>The host ends the program when it sees this.</summary>
    public bool IsOver { get; private set; }

    internal Calls Calls { get; } = new();
    internal DestroyQueue Doomed { get; } = new();
    internal Routines Routines { get; } = new();

    /// <summary>Lets one of the engine's systems take part in every frame.</summary>
    public void At(FramePhase phase, Action step) => systems[(int)phase].Add(step);

    /// <summary>Runs one frame, all but the drawing. The time step drives every clock.</summary>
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
        Doomed.End();
        Scenes.Switch();
        Run(FramePhase.Destruction);
    }

    /// <summary>Runs many frames at once, as tests and benchmarks do.</summary>
    public void Run(float seconds, int framesPerSecond = 60)
    {
        int frames = (int)MathF.Round(seconds * framesPerSecond);
        for (int i = 0; i < frames; i++) Advance(1f / framesPerSecond);
    }

    /// <summary>Asks the host to end the program after this frame.</summary>
    public void Finish() => IsOver = true;

    public void Dispose()
    {
        if (current != this) return;
        Scenes.EndAll();
        for (int i = belongings.Count - 1; i >= 0; i--)
        {
            try
            {
                belongings[i].Dispose();
            }
            catch (Exception error)
            {
                Log.Unhandled(error);
            }
        }
        MainThread.Leave();
        current = null;
        foreach (var kept in statics) kept.Forget();
    }

    /// <summary>Ends something together with the world.</summary>
    internal void Own(IDisposable thing)
    {
        lock (belongings) belongings.Add(thing);
    }

    /// <summary>Lets a static go once everything has ended, so that nothing holds on to the old world.</summary>
    internal void Free(IWorldScoped kept)
    {
        lock (statics) statics.Add(kept);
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
