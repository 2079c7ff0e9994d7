using Engine;

namespace Modules.UiKit.FlowKit.Tessel.Pool;

/// <summary>The base of the housekeeping that a <see cref="PoolManager"/> may carry.</summary>
[Authored]
public class PoolManagerComponentTemplate
{
    /// <summary>Null until the manager has started.</summary>
    protected PoolManager? poolManager;

    public virtual void Initialize(PoolManager manager) => poolManager = manager;

    /// <summary>Called when the manager is destroyed.</summary>
    public virtual void Deinitialize() { }
}

/// <summary>Housekeeping that runs once a period.</summary>
public abstract class PeriodicPoolManagerComponent(float seconds) : PoolManagerComponentTemplate, IUpdatable
{
    readonly float initialTime = seconds;
    protected float watchedTime;

    public void CustomUpdate(float deltaTime)
    {
        if (initialTime > watchedTime)
        {
            watchedTime += deltaTime;
            return;
        }
        watchedTime = 0;
        if (poolManager != null) OnPeriodEnded(poolManager.Pools);
    }

    protected abstract void OnPeriodEnded(IReadOnlyList<ComponentPool> pools);
}

/// <summary>Destroys one idle instance of every pool after each period without a pop or a push.</summary>
public class PoolManagerComponentLifeTime(float seconds) : PeriodicPoolManagerComponent(seconds)
{
    public override void Initialize(PoolManager manager)
    {
        base.Initialize(manager);
        foreach (var pool in manager.Pools) Watch(pool);
        manager.PoolCreated += Watch;
    }

    public override void Deinitialize()
    {
        if (poolManager is null) return;
        poolManager.PoolCreated -= Watch;
        foreach (var pool in poolManager.Pools) pool.OnSomething -= Refresh;
    }

    /// <summary>Restarts the period.</summary>
    public void Refresh() => watchedTime = 0;

    protected override void OnPeriodEnded(IReadOnlyList<ComponentPool> pools)
    {
        for (int i = 0; i < pools.Count; i++) pools[i].RemoveFirst();
    }

    void Watch(ComponentPool pool) => pool.OnSomething += Refresh;
}

/// <summary>Orders the anchors by their number of idle instances, the fullest first: an aid for reading the scene tree.</summary>
public class PoolManagerComponentSorter(float seconds) : PeriodicPoolManagerComponent(seconds)
{
    protected override void OnPeriodEnded(IReadOnlyList<ComponentPool> pools)
    {
        foreach (var (index, pool) in pools.OrderByDescending(static pool => pool.Count).Index())
            pool.Data.RootTransform.SiblingIndex = index;
    }
}
