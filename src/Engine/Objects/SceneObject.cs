namespace Engine;

/// <summary>A named node of the world's tree with a transform and components. Inactive subtrees get no calls.</summary>
public sealed class SceneObject : EngineObject
{
    internal readonly List<Component> components = [];

    bool activeSelf = true;

    /// <summary>Makes an object in the active scene, or in the template that is being made.</summary>
    public SceneObject(string name, Transform? parent = null) : this(name, new Transform(), parent) { }

    /// <summary>With a transform of another kind; see the makers of that kind.</summary>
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

    /// <summary>The scene that this object lives and ends with; none for templates.</summary>
    public Scene? Scene => Transform.Root.SceneObject.HomeScene;

    /// <summary>Set for roots only; what hangs below them goes along.</summary>
    internal Scene? HomeScene { get; set; }

    /// <summary>It is being destroyed, so nothing switches it on again.</summary>
    internal bool IsBeingDestroyed { get; set; }

    /// <summary>Its own switch; see <see cref="IsActive"/> for whether it really is active.</summary>
    public bool ActiveSelf => activeSelf;

    /// <summary>Switched on, with everything above it, in a living scene.</summary>
    public bool IsActive { get; internal set; }

    /// <summary>Names from the root down to this object, for messages.</summary>
    public string Path => Transform.Parent == null ? Name : $"{Transform.Parent.SceneObject.Path}/{Name}";

    public void SetActive(bool active)
    {
        if (activeSelf == active) return;
        activeSelf = active;
        Activation.Refresh(this);
    }

    /// <summary>Keeps this object, with the root above it, when scenes change.</summary>
    public void KeepAcrossScenes()
    {
        var root = Transform.Root.SceneObject;
        if (root.HomeScene != null) World.Current.Scenes.Persistent.Add(root);
    }

    public T AddComponent<T>(Action<T>? prepare = null) where T : Component, new()
    {
        var part = new T();
        Attach(part);
        prepare?.Invoke(part);
        Activation.Refresh(part);
        return part;
    }

    public Component AddComponent(Type type)
    {
        var part = (Component)Activator.CreateInstance(type)!;
        Attach(part);
        Activation.Refresh(part);
        return part;
    }

    /// <summary>First component of a class, base class or interface on this object.</summary>
    public T? GetComponent<T>() where T : class
    {
        foreach (var part in components) if (part is T found) return found;
        return null;
    }

    public T GetOrAddComponent<T>() where T : Component, new() => GetComponent<T>() ?? AddComponent<T>();

    /// <summary>First component on this object or below, depth first; inactive objects are passed over unless asked for.</summary>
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

    /// <summary>The same into a list of the caller's, which stays as it is otherwise.</summary>
    public void Collect<T>(List<T> found, bool includeInactive = false) where T : class
    {
        if (!includeInactive && !IsActive) return;
        foreach (var part in components) if (part is T match) found.Add(match);
        foreach (var child in Transform.Children) child.SceneObject.Collect(found, includeInactive);
    }

    public void SetLayer(int layer, bool withChildren = true)
    {
        Layer = layer;
        if (!withChildren) return;
        // By index, which allocates nothing: culling calls this in steady frames.
        for (int i = 0; i < Transform.Children.Count; i++) Transform.Children[i].SceneObject.SetLayer(layer);
    }

    internal void Attach(Component part)
    {
        part.SceneObject = this;
        components.Add(part);
    }

    internal void CopySettings(SceneObject original)
    {
        Tag = original.Tag;
        Layer = original.Layer;
        activeSelf = original.activeSelf;
    }
}
