using Engine;

namespace Modules.General.Pool;

/// <summary>A component that resets itself when its object goes back to the pool.</summary>
public interface IPoolRestorable
{
    void Restore();
}

/// <summary>A component that prepares itself for being used again.</summary>
public interface IPoolRespawnable
{
    void Respawn();
}

/// <summary>An object pool with a group for each template. It pools scene objects, components and plain objects.</summary>
public sealed class Pool(PoolManager poolManager)
{
    readonly Dictionary<int, UnitGroup> groups = [];
    bool restoreComponentsByDefault = true;

    /// <summary>The number of live instances, in use or idle.</summary>
    public int CreatedCount { get; internal set; }

    internal PoolManager Manager => poolManager;

    /// <summary>Every instance that this pool created.</summary>
    internal Dictionary<object, PoolUnit> Units { get; } = new(ReferenceEqualityComparer.Instance);

    public SceneObject? TakeObject(SceneObject template) => TakeObject<SceneObject>(template);

    /// <summary>The instance that has been idle longest, or a new one; null if the template was destroyed.</summary>
    public T? TakeObject<T>(T template) where T : class => GetUnitGroup(template).TakeUnit<T>();

    /// <summary>Returns an instance to the pool. False if the pool didn't create it; then the caller must destroy it.</summary>
    public bool Restore(object? target)
    {
        if (target is null || !Units.TryGetValue(target, out var unit)) return false;
        unit.Restore();
        return true;
    }

    /// <summary>Sets whether <see cref="IPoolRestorable.Restore"/> is called on returned instances.</summary>
    public void SetRestoreComponentsByDefault(bool value, bool applyForAlreadyCreatedGroups = true)
    {
        restoreComponentsByDefault = value;
        if (!applyForAlreadyCreatedGroups) return;
        foreach (var group in groups.Values) group.RestoreComponents = value;
    }

    public void SetRestoreComponentsForObject<T>(T template, bool value) where T : class =>
        GetUnitGroup(template).RestoreComponents = value;

    public void ClearGroup(object template, bool clearWorkList = false)
    {
        int key = KeyOf(template);
        if (groups.TryGetValue(key, out var group) && group.Clear(clearWorkList)) groups.Remove(key);
    }

    /// <summary>Destroys the idle instances, and optionally those in use. True if none is left.</summary>
    public bool Clear(bool clearWorkList = false)
    {
        foreach (var (key, group) in groups.ToArray()) if (group.Clear(clearWorkList)) groups.Remove(key);
        return groups.Count == 0;
    }

    UnitGroup GetUnitGroup(object template)
    {
        int key = KeyOf(template);
        if (groups.TryGetValue(key, out var group)) return group;
        group = new UnitGroup(this) { RestoreComponents = restoreComponentsByDefault };
        group.SetTemplate(template);
        groups.Add(key, group);
        return group;
    }

    static int KeyOf(object template) => template is EngineObject engineObject ? engineObject.InstanceId : template.GetHashCode();
}
