namespace Engine;

/// <summary>What ends with this frame, or after a delay.</summary>
sealed class DestroyQueue
{
    readonly List<(EngineObject Target, double Due)> waiting = [];
    readonly List<EngineObject> due = [];

    public void Add(EngineObject target, float delay) => waiting.Add((target, Time.Game + delay));

    public void End()
    {
        if (waiting.Count == 0) return;
        // Hooks may destroy more; that ends in the same frame.
        do
        {
            due.Clear();
            for (int i = 0; i < waiting.Count; i++) if (waiting[i].Due <= Time.Game) due.Add(waiting[i].Target);
            waiting.RemoveAll(static entry => entry.Due <= Time.Game);
            foreach (var target in due) End(target);
        }
        while (due.Count > 0);
    }

    public static void End(EngineObject target)
    {
        if (target.IsDestroyed) return;
        switch (target)
        {
            case Transform transform: End(transform.SceneObject); break;
            case SceneObject whole: EndTree(whole); break;
            case Component part: EndPart(part); break;
            default: target.IsDestroyed = true; break;
        }
    }

    static void EndTree(SceneObject root)
    {
        if (root.IsBeingDestroyed) return;
        root.IsBeingDestroyed = true;
        Activation.Refresh(root);
        var parts = new List<Component>();
        root.Collect(parts, includeInactive: true);
        // These hooks may save parts by moving them elsewhere, or make new ones here.
        foreach (var part in parts)
            if (part.IsCreated && part.Transform.IsDescendantOf(root.Transform)) World.Current.Calls.Call(part, Hook.Destroyed);
        parts.Clear();
        root.Collect(parts, includeInactive: true);
        root.Transform.Leave();
        foreach (var part in parts)
        {
            part.IsDestroyed = true;
            part.SceneObject.IsDestroyed = true;
        }
    }

    static void EndPart(Component part)
    {
        Activation.TurnOff(part);
        if (part.IsCreated) World.Current.Calls.Call(part, Hook.Destroyed);
        part.IsDestroyed = true;
        part.SceneObject.components.Remove(part);
    }
}
