namespace Engine;

enum Hook { Created, Enabled, Started, Disabled, Destroyed }

/// <summary>Who is called in which phase, and the single calls of the life cycle. Errors are logged, and the next one is called.</summary>
sealed class Calls
{
    public readonly CallList PhysicsSteps = new(1, part => part.OnPhysicsStep());
    public readonly CallList Frames = new(2, part => part.OnFrame());
    public readonly CallList LateFrames = new(4, part => part.OnLateFrame());

    readonly CallList starts = new(8, part => part.OnStarted());

    public void Add(Component part)
    {
        var hooks = part.Hooks;
        if (!part.IsStarted)
        {
            if (hooks.Starts) starts.Add(part);
            else part.IsStarted = true;
        }
        if (hooks.Steps) PhysicsSteps.Add(part);
        if (hooks.Frames) Frames.Add(part);
        if (hooks.LateFrames) LateFrames.Add(part);
    }

    public void Remove(Component part)
    {
        PhysicsSteps.Leave(part);
        Frames.Leave(part);
        LateFrames.Leave(part);
    }

    /// <summary>Start hooks of all that became active since the last time, and of what they make.</summary>
    public void StartNew()
    {
        while (starts.HasNew) starts.RunOnce();
    }

    public void Call(Component part, Hook hook)
    {
        try
        {
            switch (hook)
            {
                case Hook.Created: part.OnCreated(); break;
                case Hook.Enabled: part.OnEnabled(); break;
                case Hook.Disabled: part.OnDisabled(); break;
                case Hook.Destroyed: part.OnDestroyed(); break;
            }
        }
        catch (Exception error)
        {
            Log.Unhandled(error, part);
        }
    }
}
