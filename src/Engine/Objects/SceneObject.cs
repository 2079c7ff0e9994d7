namespace Engine;

/// <summary>A named node of the scene graph, with a transform and components. Inactive subtrees get no callbacks.</summary>
public sealed class SceneObject : EngineObject
{
    internal readonly List<Component> components = [];

    bool activeSelf = true;

    /// <summary>Creates an object in the active scene, or in the template that is being built.</summary>
    public SceneObject(string name, Transform? parent = null) : this(name, new Transform(), parent) { }

    /// <summary>Creates an object with a subclass of <see cref="Engine.Transform"/>, for that subclass's factory methods.</summary>
    internal SceneObject(string name, Transform transform, Transform? parent)
    {
        if (parent is { SceneObject: null }) throw new ArgumentException($"The parent of \"{name}\" belongs to no object.", nameof(parent));
        Name = name;
        Transform = transform;
        transform.SceneObject = this;
        components.Add(transform);
        if (parent != null) transform.SetParent(parent, false);
        else if (!Template.IsBeingMade) World.Current.Scenes.Active.Add(this);
    }

    public Transform Transform { get; }

    public IReadOnlyList<Component> Components => components;

    public string Tag { get; set; } = "";

    public int Layer { get; set; }

    /// <summary>The scene that owns this object and destroys it on unload; null for templates.</summary>
    public Scene? Scene => Transform.Root.SceneObject.HomeScene;

    /// <summary>The scene of a root object; null for children, which belong to their root's scene.</summary>
    internal Scene? HomeScene { get; set; }

    /// <summary>Set during destruction, so that nothing reactivates the object.</summary>
    internal bool IsBeingDestroyed { get; set; }

    /// <summary>The object's own active flag; <see cref="IsActive"/> also considers its ancestors.</summary>
    public bool ActiveSelf => activeSelf;

    /// <summary>Whether the object and all its ancestors are active, in a loaded scene.</summary>
    public bool IsActive { get; internal set; }

    /// <summary>The hierarchy path from the root to this object, for messages.</summary>
    public string Path => Transform.Parent == null ? Name : $"{Transform.Parent.SceneObject.Path}/{Name}";

    public void SetActive(bool active)
    {
        if (activeSelf == active) return;
        activeSelf = active;
        Activation.Refresh(this);
    }

    /// <summary>Moves this object's root to the persistent scene, so that it survives scene loads.</summary>
    public void KeepAcrossScenes()
    {
        var root = Transform.Root.SceneObject;
        if (root.HomeScene != null) World.Current.Scenes.Persistent.Add(root);
    }

    public T AddComponent<T>(Action<T>? prepare = null) where T : Component, new()
    {
        var component = new T();
        Attach(component);
        prepare?.Invoke(component);
        Activation.Refresh(component);
        return component;
    }

    public Component AddComponent(Type type)
    {
        var component = (Component)Activator.CreateInstance(type)!;
        Attach(component);
        Activation.Refresh(component);
        return component;
    }

    /// <summary>The first component on this object that is assignable to T, or null.</summary>
    public T? GetComponent<T>() where T : class
    {
        foreach (var component in components) if (component is T found) return found;
        return null;
    }

    public T GetOrAddComponent<T>() where T : Component, new() => GetComponent<T>() ?? AddComponent<T>();

    /// <summary>
    /// The first matching component on this object or its descendants, depth first, or null. Skips inactive objects by default.
    /// </summary>
    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !IsActive) return null;
        if (GetComponent<T>() is { } own) return own;
        foreach (var child in Transform.Children)
            if (child.SceneObject.GetComponentInChildren<T>(includeInactive) is { } found) return found;
        return null;
    }

    public T? GetComponentInParent<T>(bool includeInactive = false) where T : class
    {
        for (var at = Transform; at != null; at = at.Parent)
            if ((includeInactive || at.SceneObject.IsActive) && at.SceneObject.GetComponent<T>() is { } found) return found;
        return null;
    }

    public List<T> GetComponentsInChildren<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        Collect(found, includeInactive);
        return found;
    }

    /// <summary>Appends the matching components of this object and its descendants to a list, without clearing it.</summary>
    public void Collect<T>(List<T> found, bool includeInactive = false) where T : class
    {
        if (!includeInactive && !IsActive) return;
        foreach (var component in components) if (component is T match) found.Add(match);
        foreach (var child in Transform.Children) child.SceneObject.Collect(found, includeInactive);
    }

    public void SetLayer(int layer, bool withChildren = true)
    {
        Layer = layer;
        if (!withChildren) return;
        // By index, which allocates nothing: culling calls this in steady frames.
        for (int i = 0; i < Transform.Children.Count; i++) Transform.Children[i].SceneObject.SetLayer(layer);
    }

    internal void Attach(Component component)
    {
        component.SceneObject = this;
        components.Add(component);
    }

    internal void CopySettings(SceneObject original)
    {
        Tag = original.Tag;
        Layer = original.Layer;
        activeSelf = original.activeSelf;
    }
}
