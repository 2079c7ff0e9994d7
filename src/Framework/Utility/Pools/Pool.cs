using System.Runtime.CompilerServices;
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

/// <summary>Objects to use again, in a group for each template: scene objects, components, or plain objects.</summary>
public sealed class Pool(PoolManager poolManager)
{
    readonly Dictionary<int, UnitGroup> groups = [];
    bool restoreComponentsByDefault = true;

    /// <summary>How many objects of this pool there are, in use or waiting.</summary>
    public int CreatedCount { get; internal set; }

    internal PoolManager Manager => poolManager;

    /// <summary>Every object that this pool made.</summary>
    internal Dictionary<object, PoolUnit> Units { get; } = new(ReferenceEqualityComparer.Instance);

    public SceneObject? TakeObject(SceneObject template) => TakeObject<SceneObject>(template);

    /// <summary>The object that has waited longest, or a new one.</summary>
    public T? TakeObject<T>(T template) where T : class => GetUnitGroup(template).TakeUnit<T>();

    /// <summary>Takes an object back. False for one that isn't from here: that stays the caller's.</summary>
    public bool Restore(object? target)
    {
        if (target is null || !Units.TryGetValue(target, out var unit)) return false;
        unit.Restore();
        return true;
    }

    /// <summary>Whether components are told when their object comes back.</summary>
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

    /// <summary>Destroys what waits, and on demand what is in use. True if nothing is left.</summary>
    public bool Clear(bool clearWorkList = false)
    {
        foreach (var (key, group) in groups.ToArray()) if (group.Clear(clearWorkList)) groups.Remove(key);
        return groups.Count == 0;
    }

    UnitGroup GetUnitGroup(object template)
    {
        int key = KeyOf(template);
        if (groups.TryGetValue(key, out var group)) return group;
        return groups[key] = new(this, template) { RestoreComponents = restoreComponentsByDefault };
    }

    static int KeyOf(object template) => template is EngineObject thing ? thing.InstanceId : RuntimeHelpers.GetHashCode(template);
}
