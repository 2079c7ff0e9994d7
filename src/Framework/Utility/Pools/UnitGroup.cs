using Engine;

namespace Modules.General.Pool;

enum PoolUnitStateType { None, Idle, Work }

/// <summary>One pooled instance and its state.</summary>
sealed class PoolUnit(object target, UnitGroup group)
{
    public object Target => target;

    public PoolUnitStateType State { get; set; } = PoolUnitStateType.Idle;

    public SceneObject? GetTargetGo() => target as SceneObject ?? (target as Component)?.SceneObject;

    public void Restore() => group.RestoreUnit(this);
}

/// <summary>The pooled instances of one template.</summary>
sealed class UnitGroup(Pool pool)
{
    readonly List<PoolUnit> idleList = [];
    readonly List<PoolUnit> workList = [];

    /// <summary>Null for a group of plain objects.</summary>
    EngineObject? template;

    public bool RestoreComponents { get; set; }

    /// <summary>Sets the scene object or component to instantiate, once. Any other object leaves the group without a template.</summary>
    public void SetTemplate(object? original)
    {
        if (template != null) Log.Error("You can't reset the template!");
        else if (original is SceneObject or Component) template = (EngineObject)original;
    }

    public T? TakeUnit<T>() where T : class
    {
        // Idle instances may have been destroyed from outside, as by a scene load.
        while (idleList.Count > 0 && idleList[0].Target.IsNullOrDestroyed()) RemoveUnit(idleList, 0);
        var unit = idleList.Count > 0 ? idleList.Dequeue() : CreateUnit<T>();
        if (unit == null) return null;
        workList.Add(unit);
        unit.State = PoolUnitStateType.Work;
        unit.GetTargetGo()?.Transform.SetParent(pool.Manager.WorkAnchor);
        return unit.Target as T;
    }

    public void RestoreUnit(PoolUnit unit)
    {
        if (unit.State != PoolUnitStateType.Work) return;
        workList.Remove(unit);
        idleList.Enqueue(unit);
        unit.State = PoolUnitStateType.Idle;
        if (unit.GetTargetGo() is not { IsDestroyed: false } sceneObject) return;
        if (RestoreComponents)
            foreach (var component in sceneObject.Components.ToArray()) (component as IPoolRestorable)?.Restore();
        sceneObject.Transform.SetParent(pool.Manager.IdleAnchor);
    }

    /// <summary>Destroys the idle instances, and optionally those in use. True if none is left.</summary>
    public bool Clear(bool clearWorkList)
    {
        while (idleList.Count > 0) DestroyLast(idleList);
        while (clearWorkList && workList.Count > 0) DestroyLast(workList);
        return workList.Count == 0;
    }

    PoolUnit? CreateUnit<T>() where T : class
    {
        if (template is { IsDestroyed: true }) return null;
        object target = template == null ? Activator.CreateInstance<T>() : EngineObject.Instantiate(template);
        var unit = new PoolUnit(target, this);
        pool.CreatedCount++;
        pool.Units[target] = unit;
        return unit;
    }

    void DestroyLast(List<PoolUnit> units)
    {
        var sceneObject = units[^1].GetTargetGo();
        RemoveUnit(units, units.Count - 1);
        if (sceneObject != null) EngineObject.Destroy(sceneObject);
    }

    void RemoveUnit(List<PoolUnit> units, int index)
    {
        pool.Units.Remove(units[index].Target);
        pool.CreatedCount--;
        units.RemoveAt(index);
    }
}
