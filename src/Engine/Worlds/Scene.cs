namespace Engine;

/// <summary>A set of root objects that are loaded and unloaded together.</summary>
public sealed class Scene(string name)
{
    readonly List<SceneObject> roots = [];

    public string Name => name;

    public IReadOnlyList<SceneObject> Roots => roots;

    /// <summary>Whether the scene is loaded. Before loading and after unloading its objects are inactive.</summary>
    public bool IsLoaded { get; private set; }

    internal Scene Load()
    {
        IsLoaded = true;
        for (int i = 0; i < roots.Count; i++) Activation.Refresh(roots[i]);
        return this;
    }

    internal void Unload()
    {
        IsLoaded = false;
        while (roots.Count > 0) DestroyQueue.DestroyNow(roots[^1]);
    }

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
