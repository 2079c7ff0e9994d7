namespace Engine.Physics;

/// <summary>Dispatch of physics callbacks to the components on a collider's object and on its body's object.</summary>
static class PhysicsCallbacks
{
    public static bool Any<T>(Collider about) where T : class =>
        Has<T>(about.SceneObject) || about.Body is { } body && Has<T>(body.SceneObject);

    public static void Dispatch<T, TArgs>(Collider about, TArgs args, Action<T, TArgs> notify) where T : class
    {
        if (about.IsDestroyed) return;
        var own = about.SceneObject;
        var bodyObject = about.Body?.SceneObject;
        NotifyOn(own, args, notify);
        if (bodyObject is not null && !ReferenceEquals(bodyObject, own)) NotifyOn(bodyObject, args, notify);
    }

    static bool Has<T>(SceneObject at) where T : class
    {
        foreach (var component in at.components) if (component is T) return true;
        return false;
    }

    static void NotifyOn<T, TArgs>(SceneObject at, TArgs args, Action<T, TArgs> notify) where T : class
    {
        for (int i = 0; i < at.components.Count; i++)
        {
            var component = at.components[i];
            if (component is not T listener || !component.IsActive) continue;
            try
            {
                notify(listener, args);
            }
            catch (Exception error)
            {
                Log.Unhandled(error, component);
            }
        }
    }
}
