using Engine;

namespace Modules.General.HelperClasses;

/// <summary>A reference to a component of a pooled object that turns null once that object has been parked or reused.</summary>
public sealed class PoolableReference<T> where T : Component
{
    PoolableObject? pooledObject;
    int initialUsageCount;
    T? component;

    public PoolableReference() { }

    public PoolableReference(T? component) => Set(component);

    public PoolableReference(PoolableReference<T> other)
    {
        pooledObject = other.pooledObject;
        initialUsageCount = other.initialUsageCount;
        component = other.component;
    }

    public void Reset()
    {
        pooledObject = null;
        initialUsageCount = 0;
        component = null;
    }

    /// <param name="allowNonePoolable">Takes a component of an ordinary object without logging an error.</param>
    public void Set(T? component, bool allowNonePoolable = false)
    {
        Reset();
        if (component == null) return;
        this.component = component;
        pooledObject = component.GetComponent<PoolableObject>();
        if (pooledObject != null) initialUsageCount = pooledObject.GetUsageCount();
        else if (!allowNonePoolable) CustomDebug.LogError("Object for PoolableReference must be poolable");
    }

    public T? Get()
    {
        bool isRecycled = pooledObject != null && (pooledObject.GetUsageCount() != initialUsageCount || pooledObject.IsDeactivated());
        if (component == null || isRecycled) Reset();
        return component;
    }
}
