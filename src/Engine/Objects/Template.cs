namespace Engine;

/// <summary>
/// Templates (prefabs): object hierarchies that code builds once, outside every scene, and that get no callbacks.
/// <see cref="EngineObject.Instantiate{T}(T, Transform, bool, Action{T})"/> creates live instances of them. Subscribe to events
/// in OnCreated, not in the builder: a lambda in the builder would capture the template's objects.
/// </summary>
public static class Template
{
    [ThreadStatic] static int buildDepth;

    internal static bool IsBeingMade => buildDepth > 0;

    public static SceneObject Make(string name, Action<SceneObject> build) => Make(() =>
    {
        var root = new SceneObject(name);
        build(root);
        return root;
    });

    /// <summary>
    /// Compiles the code that copies a template's components on a worker thread. Otherwise its first instantiation does that.
    /// </summary>
    public static void PrepareCopying(SceneObject template)
    {
        Type[] types = [.. template.GetComponentsInChildren<Component>(includeInactive: true).Select(part => part.GetType()).Distinct()];
        Task.Run(() => Cloner.WarmUp([.. types.Where(type => !type.IsAssignableTo(typeof(Transform)))]));
    }

    /// <summary>Builds a template whose builder creates the root object itself, such as one with a rect transform.</summary>
    public static SceneObject Make(Func<SceneObject> build)
    {
        buildDepth++;
        try
        {
            return build();
        }
        finally
        {
            buildDepth--;
        }
    }
}
