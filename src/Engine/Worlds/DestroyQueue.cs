/*
 * Collects objects to destroy and takes them down in Flush, once their game time has come.
 * DestroyNow picks the path by type: a scene object goes with its whole subtree, a component
 * alone. Both deactivate first, then run the destroyed hooks, and only then set IsDestroyed, so
 * hooks still see a live object.
 */
namespace Engine;

/// <summary>The objects to destroy at the end of this frame or after a delay.</summary>
sealed class DestroyQueue
{
    readonly List<(EngineObject Target, double Due)> waiting = [];
    readonly List<EngineObject> due = [];

    public void Add(EngineObject target, float delay) => waiting.Add((target, Time.Game + delay));

    public void Flush()
    {
        if (waiting.Count == 0) return;
        // Hooks may destroy further objects, which are handled in the same frame.
        do
        {
            // Due targets are copied out first because hooks may add to the waiting list. An
            // object added with delay 0 is due at once, so the next round takes it.
            due.Clear();
            for (int i = 0; i < waiting.Count; i++) if (waiting[i].Due <= Time.Game) due.Add(waiting[i].Target);
            waiting.RemoveAll(static entry => entry.Due <= Time.Game);
            foreach (var target in due) DestroyNow(target);
        }
        while (due.Count > 0);
    }

    public static void DestroyNow(EngineObject target)
    {
        // An object queued twice, or already gone with its parent, is skipped here.
        if (target.IsDestroyed) return;
        switch (target)
        {
            case Transform transform: DestroyNow(transform.SceneObject); break;
            case SceneObject sceneObject: DestroyTree(sceneObject); break;
            case Component component: DestroyComponent(component); break;
            default: target.IsDestroyed = true; break;
        }
    }

    static void DestroyTree(SceneObject root)
    {
        // Stops a hook that destroys the same root again from starting a second pass.
        if (root.IsBeingDestroyed) return;
        root.IsBeingDestroyed = true;
        Activation.Refresh(root);
        var subtree = new List<Component>();
        root.Collect(subtree, includeInactive: true);
        // These hooks may rescue children by reparenting them, or create new ones here.
        foreach (var component in subtree)
            if (component.IsCreated && component.Transform.IsDescendantOf(root.Transform))
                World.Current.Calls.Call(component, Hook.Destroyed);
        // The hooks may have changed the tree, so it is collected again: rescued children escape
        // the marking below, and newly added ones get it.
        subtree.Clear();
        root.Collect(subtree, includeInactive: true);
        root.Transform.Detach();
        foreach (var component in subtree)
        {
            component.IsDestroyed = true;
            component.SceneObject.IsDestroyed = true;
        }
    }

    static void DestroyComponent(Component component)
    {
        Activation.TurnOff(component);
        // A component that was never created gets no destroyed hook. Call logs exceptions, so the
        // removal below still happens.
        if (component.IsCreated) World.Current.Calls.Call(component, Hook.Destroyed);
        component.IsDestroyed = true;
        component.SceneObject.components.Remove(component);
    }
}
