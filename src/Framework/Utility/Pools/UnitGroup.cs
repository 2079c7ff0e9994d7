using Engine;

namespace Modules.General.Pool;

enum PoolUnitStateType { None, Idle, Work }

/// <summary>One pooled object and where it stands.</summary>
sealed class PoolUnit(object target, UnitGroup group)
{
    public object Target => target;

    public PoolUnitStateType State { get; set; } = PoolUnitStateType.Idle;

    public SceneObject? GetTargetGo() => target as SceneObject ?? (target as Component)?.SceneObject;

    public void Restore() => group.RestoreUnit(this);
}

/// <summary>The objects of one template.</summary>
sealed class UnitGroup(Pool pool, object template)
{
    readonly List<PoolUnit> idle = [], work = [];

    public bool RestoreComponents { get; set; }

    public T? TakeUnit<T>() where T : class
    {
        // Whatever was destroyed behind the pool's back while it waited is gone.
        while (idle.Count > 0 && idle[0].Target.IsNullOrDestroyed()) Forget(idle, 0);
        var unit = idle.Count > 0 ? idle.Dequeue() : Make<T>();
        if (unit == null) return null;
        work.Add(unit);
        unit.State = PoolUnitStateType.Work;
        unit.GetTargetGo()?.Transform.SetParent(pool.Manager.WorkAnchor);
        return unit.Target as T;
    }

    public void RestoreUnit(PoolUnit unit)
    {
        if (unit.State != PoolUnitStateType.Work) return;
        work.Remove(unit);
        idle.Enqueue(unit);
        unit.State = PoolUnitStateType.Idle;
        if (unit.GetTargetGo() is not { IsDestroyed: false } body) return;
        if (RestoreComponents)
            foreach (var part in body.Components.ToArray()) (part as IPoolRestorable)?.Restore();
        body.Transform.SetParent(pool.Manager.IdleAnchor);
    }

    /// <summary>True if nothing is in use any more.</summary>
    public bool Clear(bool clearWorkList)
    {
        while (idle.Count > 0) End(idle);
        while (clearWorkList && work.Count > 0) End(work);
        return work.Count == 0;
    }

    PoolUnit? Make<T>() where T : class
    {
        object? target = template is EngineObject original ? Copy(original) : Activator.CreateInstance<T>();
        if (target.IsNullOrDestroyed()) return null;
        var unit = new PoolUnit(target, this);
        pool.CreatedCount++;
        pool.Units[target] = unit;
        return unit;
    }

    static EngineObject? Copy(EngineObject original) => original == null ? null : EngineObject.Instantiate(original);

    void End(List<PoolUnit> units)
    {
        var body = units[^1].GetTargetGo();
        Forget(units, units.Count - 1);
        if (body != null) EngineObject.Destroy(body);
    }

    void Forget(List<PoolUnit> units, int index)
    {
        pool.Units.Remove(units[index].Target);
        pool.CreatedCount--;
        units.RemoveAt(index);
    }
}
