namespace Engine;

/// <summary>
/// Brings hooks in line with the switches: all creation hooks of a tree, parents first, then the enabling hooks of
/// what is still active; or the disabling ones.
/// </summary>
static class Activation
{
    static readonly Stack<List<Component>> spare = new();

    public static void Refresh(SceneObject root)
    {
        bool active = root.ActiveSelf && !root.IsBeingDestroyed
            && (root.Transform.Parent is { } parent ? parent.SceneObject.IsActive : root.HomeScene is { IsLoaded: true });
        if (active == root.IsActive) return;
        var changed = Take();
        Switch(root, active, changed);
        if (active) TurnOn(changed);
        else foreach (var part in changed) TurnOff(part);
        GiveBack(changed);
    }

    /// <summary>After one component was added, or switched on or off.</summary>
    public static void Refresh(Component part)
    {
        if (part.SceneObject.IsActive && !part.IsCreated) Create(part);
        if (part.IsActive) TurnOn(part);
        else TurnOff(part);
    }

    public static void TurnOff(Component part)
    {
        if (part.HasRoutines) part.StopRoutines();
        if (!part.IsRunning) return;
        part.IsRunning = false;
        World.Current.Calls.Remove(part);
        World.Current.Calls.Call(part, Hook.Disabled);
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
        foreach (var part in parts) if (!part.IsCreated && part.SceneObject.IsActive) Create(part);
        foreach (var part in parts) if (part.IsActive) TurnOn(part);
    }

    static void TurnOn(Component part)
    {
        if (part.IsRunning) return;
        part.IsRunning = true;
        World.Current.Calls.Add(part);
        World.Current.Calls.Call(part, Hook.Enabled);
    }

    static void Create(Component part)
    {
        part.IsCreated = true;
        World.Current.Calls.Call(part, Hook.Created);
    }

    static List<Component> Take() => spare.TryPop(out var list) ? list : [];

    static void GiveBack(List<Component> list)
    {
        list.Clear();
        spare.Push(list);
    }
}
