namespace Engine;

enum Hook { Created, Enabled, Started, Disabled, Destroyed }

/// <summary>
/// The dispatcher of component hooks: one call list per frame phase, and the life cycle calls. An exception is logged and the
/// next component is called.
/// </summary>
sealed class Calls
{
    public readonly CallList PhysicsSteps = new(1, component => component.OnPhysicsStep());
    public readonly CallList Frames = new(2, component => component.OnFrame());
    public readonly CallList LateFrames = new(4, component => component.OnLateFrame());

    readonly CallList starts = new(8, component => component.OnStarted());

    public void Add(Component component)
    {
        var hooks = component.Hooks;
        if (!component.IsStarted)
        {
            if (hooks.Starts) starts.Add(component);
            else component.IsStarted = true;
        }
        if (hooks.Steps) PhysicsSteps.Add(component);
        if (hooks.Frames) Frames.Add(component);
        if (hooks.LateFrames) LateFrames.Add(component);
    }

    public void Remove(Component component)
    {
        PhysicsSteps.Remove(component);
        Frames.Remove(component);
        LateFrames.Remove(component);
    }

    /// <summary>Runs the start hooks of all newly activated components, including those that these hooks create.</summary>
    public void StartNew()
    {
        while (starts.HasNew) starts.RunOnce();
    }

    public void Call(Component component, Hook hook)
    {
        try
        {
            switch (hook)
            {
                case Hook.Created: component.OnCreated(); break;
                case Hook.Enabled: component.OnEnabled(); break;
                case Hook.Disabled: component.OnDisabled(); break;
                case Hook.Destroyed: component.OnDestroyed(); break;
            }
        }
        catch (Exception error)
        {
            Log.Unhandled(error, component);
        }
    }
}
