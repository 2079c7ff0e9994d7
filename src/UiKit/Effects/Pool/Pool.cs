using Engine;

namespace Modules.UiKit.FlowKit.Tessel.Pool;

/// <summary>The settings of one pool.</summary>
/// <param name="RootTransform">The anchor under which idle instances wait.</param>
/// <param name="PreInstantiatedElementsCount">How many instances are created up front.</param>
/// <param name="IsAutoExtended">Whether an empty pool creates another instance.</param>
public sealed record PoolData(Transform RootTransform, int PreInstantiatedElementsCount, bool IsAutoExtended);

/// <summary>A pool of clones of one template. The instance that was pushed last is popped first.</summary>
public abstract class Pool<T>(T originalPrefab, PoolData poolData) where T : EngineObject
{
    protected readonly T originalPrefab = originalPrefab;
    protected readonly Stack<T> inPool = [];

    /// <summary>The ids of the instances that are in use.</summary>
    readonly HashSet<int> outOfPool = [];

    /// <summary>Raised after every pop and push.</summary>
    public event Action? OnSomething;

    /// <summary>The number of idle instances.</summary>
    public int Count => inPool.Count;

    public PoolData Data => poolData;

    public virtual void Initialize()
    {
        for (int i = 0; i < poolData.PreInstantiatedElementsCount; i++) PushObject(CreateObject(), isFromPool: true);
    }

    /// <summary>Whether it is the template.</summary>
    public bool CanHandlePop(T? obj) => obj != null && obj.InstanceId == originalPrefab.InstanceId;

    /// <summary>Whether it was handed out by this pool and not yet returned.</summary>
    public bool CanHandlePush(T? obj) => obj != null && outOfPool.Contains(obj.InstanceId);

    public bool InPool(T obj) => inPool.Contains(obj);

    /// <param name="obj">The instance.</param>
    /// <param name="isFromPool">True for an instance that the pool has just created.</param>
    public void PushObject(T obj, bool isFromPool = false)
    {
        bool wasOut = outOfPool.Remove(obj.InstanceId);
        if (wasOut && isFromPool) PoolManager.Log("Recently created object is already marked such a one which is out of pool.");
        if (!wasOut && !isFromPool) PoolManager.Log("Try push unknwon object. It wasn't in pool and it is not created from pool.");

        if (InPool(obj)) PoolManager.Log("Try push a object, which is in pool now.");
        else inPool.Push(obj);
        HandlePushedObject(obj);
        OnSomething?.Invoke();
    }

    /// <summary>Null if the pool is empty and may not grow.</summary>
    public T? PopObject()
    {
        if (TakeIdleOrNew() is not { } obj)
        {
            PoolManager.Log("Cannot pop object from pool.");
            return null;
        }
        outOfPool.Add(obj.InstanceId);
        HandlePoppedObject(obj);
        OnSomething?.Invoke();
        return obj;
    }

    protected abstract T CreateObject();

    protected abstract void HandlePushedObject(T obj);

    protected abstract void HandlePoppedObject(T obj);

    T? TakeIdleOrNew()
    {
        while (inPool.TryPop(out var idle))
            if (!idle.IsDestroyed) return idle;
        return poolData.IsAutoExtended ? CreateObject() : null;
    }
}
