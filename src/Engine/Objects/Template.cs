namespace Engine;

/// <summary>
/// Screens, actors and rooms are built once by code as templates: object trees outside every scene, which get no calls.
/// <see cref="EngineObject.Instantiate{T}(T, Transform, bool, Action{T})"/> makes living copies of them.
/// Wire events in OnCreated, not in the builder: a lambda of the builder would hold on to the template's objects.
/// </summary>
public static class Template
{
    [ThreadStatic] static int making;

    internal static bool IsBeingMade => making > 0;

    public static SceneObject Make(string name, Action<SceneObject> build) => Make(() =>
    {
        var root = new SceneObject(name);
        build(root);
        return root;
    });

    /// <summary>For builders that need a root with a transform of their own kind.</summary>
    public static SceneObject Make(Func<SceneObject> build)
    {
        making++;
        try
        {
            return build();
        }
        finally
        {
            making--;
        }
    }
}
