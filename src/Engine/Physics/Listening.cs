namespace Engine.Physics;

/// <summary>Finds who listens to a collider: the components on its object and on that of its body.</summary>
static class Listening
{
    public static bool Any<T>(Collider about) where T : class =>
        Has<T>(about.SceneObject) || about.Body is { } body && Has<T>(body.SceneObject);

    public static void Tell<T, TNews>(Collider about, TNews news, Action<T, TNews> tell) where T : class
    {
        if (about.IsDestroyed) return;
        var own = about.SceneObject;
        var above = about.Body?.SceneObject;
        TellOn(own, news, tell);
        if (above is not null && !ReferenceEquals(above, own)) TellOn(above, news, tell);
    }

    static bool Has<T>(SceneObject at) where T : class
    {
        foreach (var part in at.components) if (part is T) return true;
        return false;
    }

    static void TellOn<T, TNews>(SceneObject at, TNews news, Action<T, TNews> tell) where T : class
    {
        for (int i = 0; i < at.components.Count; i++)
        {
            var part = at.components[i];
            if (part is not T listener || !part.IsActive) continue;
            try
            {
                tell(listener, news);
            }
            catch (Exception error)
            {
                Log.Unhandled(error, part);
            }
        }
    }
}
