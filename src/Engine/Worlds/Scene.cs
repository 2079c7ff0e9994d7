namespace Engine;

/// <summary>A set of root objects that come and go together.</summary>
public sealed class Scene(string name)
{
    readonly List<SceneObject> roots = [];

    public string Name => name;

    public IReadOnlyList<SceneObject> Roots => roots;

    public bool IsLoaded { get; internal set; } = true;

    internal void Add(SceneObject root)
    {
        if (root.HomeScene == this) return;
        root.HomeScene?.roots.Remove(root);
        root.HomeScene = this;
        roots.Add(root);
        Activation.Refresh(root);
    }

    internal void Remove(SceneObject root)
    {
        roots.Remove(root);
        root.HomeScene = null;
    }
}
