namespace Engine;

/// <summary>
/// Propagates changes of active state through a hierarchy: first all creation hooks, parents first, then the enable hooks of what
/// is still active; or the disable hooks.
/// </summary>
static class Activation
{
    static readonly Stack<List<Component>> listPool = new();

    public static void Refresh(SceneObject root)
    {
        bool active = root.ActiveSelf && !root.IsBeingDestroyed
            && (root.Transform.Parent is { } parent ? parent.SceneObject.IsActive : root.HomeScene is { IsLoaded: true });
        if (active == root.IsActive) return;
        var changed = Rent();
        Switch(root, active, changed);
        if (active) TurnOn(changed);
        else foreach (var component in changed) TurnOff(component);
        Return(changed);
    }

    /// <summary>Updates one component after it was added, enabled or disabled.</summary>
    public static void Refresh(Component component)
    {
        if (component.SceneObject.IsActive && !component.IsCreated) Create(component);
        if (component.IsActive) TurnOn(component);
        else TurnOff(component);
    }

    public static void TurnOff(Component component)
    {
        if (component.HasRoutines) component.StopRoutines();
        if (!component.IsRunning) return;
        component.IsRunning = false;
        World.Current.Calls.Remove(component);
        World.Current.Calls.Call(component, Hook.Disabled);
    }

    static void Switch(SceneObject at, bool active, List<Component> changed)
    {
        at.IsActive = active;
        changed.AddRange(at.components);

        // By index: an enumerator of the read-only list would be allocated.
        var children = at.Transform.Children;
        for (int i = 0; i < children.Count; i++)
            if (children[i].SceneObject is { ActiveSelf: true } child && child.IsActive != active) Switch(child, active, changed);
    }

    static void TurnOn(List<Component> parts)
    {
        foreach (var component in parts) if (!component.IsCreated && component.SceneObject.IsActive) Create(component);
        foreach (var component in parts) if (component.IsActive) TurnOn(component);
    }

    static void TurnOn(Component component)
    {
        if (component.IsRunning) return;
        component.IsRunning = true;
        World.Current.Calls.Add(component);
        World.Current.Calls.Call(component, Hook.Enabled);
    }

    static void Create(Component component)
    {
        component.IsCreated = true;
        World.Current.Calls.Call(component, Hook.Created);
    }

    static List<Component> Rent() => listPool.TryPop(out var list) ? list : [];

    static void Return(List<Component> list)
    {
        list.Clear();
        listPool.Push(list);
    }
}
