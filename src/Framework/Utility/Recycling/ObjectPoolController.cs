using Engine;

namespace Modules.General.HelperClasses;

/// <summary>
/// Instantiates and destroys scene objects, recycling the copies of templates that carry a <see cref="PoolableObject"/>. The older sound
/// system uses it; it has nothing to do with <see cref="Pool.PoolManager"/>. Main thread only.
/// </summary>
public static partial class ObjectPoolController
{
    static readonly PerWorld<State> state = new(() => new State());

    /// <summary>True inside <see cref="Preload"/>, so that creation hooks can tell that their object won't be used yet.</summary>
    public static bool isDuringPreload => state.Value.IsDuringPreload;

    /// <summary>A copy in the template's own pose.</summary>
    public static SceneObject Instantiate(SceneObject template) =>
        Instantiate(template, template.Transform.Position, template.Transform.Rotation);

    public static SceneObject Instantiate(SceneObject template, Vector3 position, Quaternion quaternion) =>
        PoolOf(template)?.GetPooledInstance(position, quaternion) ?? InstantiateWithoutPool(template, position, quaternion);

    /// <inheritdoc cref="InstantiateWithoutPool(SceneObject, Vector3, Quaternion)"/>
    public static SceneObject InstantiateWithoutPool(SceneObject template) =>
        InstantiateWithoutPool(template, template.Transform.Position, template.Transform.Rotation);

    /// <summary>A copy that is never recycled.</summary>
    public static SceneObject InstantiateWithoutPool(SceneObject template, Vector3 position, Quaternion quaternion)
    {
        var instance = EngineObject.Instantiate(template, position, quaternion);
        if (instance.GetComponent<PoolableObject>() is not { } poolable) return instance;
        if (poolable.doNotDestroyOnLoad) instance.KeepAcrossScenes();
        poolable.CreatedWithPoolController = true;
        EngineObject.Destroy(poolable);
        return instance;
    }

    /// <summary>Parks a pooled object. Any other is destroyed, after its pooled descendants have been parked.</summary>
    public static void Destroy(SceneObject? obj)
    {
        if (obj == null) return;
        var poolable = obj.GetComponent<PoolableObject>();
        if (poolable?.MyPool is { } pool)
        {
            pool.Park(poolable);
            return;
        }
        if (poolable == null) DestroyChildren(obj);
        else if (!poolable.CreatedWithPoolController)
            CustomDebug.LogWarning($"Poolable object {obj.Name} not created with ObjectPoolController");
        EngineObject.Destroy(obj);
    }

    /// <summary>Fills the template's pool up to its <see cref="PoolableObject.preloadCount"/>.</summary>
    public static void Preload(SceneObject template)
    {
        if (PoolOf(template) is not { } pool)
        {
            CustomDebug.LogWarning($"Can not preload {template.Name} because it is not poolable");
            return;
        }
        state.Value.IsDuringPreload = true;
        try
        {
            pool.Preload();
        }
        finally
        {
            state.Value.IsDuringPreload = false;
        }
    }

    /// <summary>Null for a template that isn't poolable.</summary>
    static ObjectPool? PoolOf(SceneObject template)
    {
        if (template.GetComponent<PoolableObject>() is not { } poolable) return null;
        var pools = state.Value.Pools;
        return pools.TryGetValue(template, out var pool) ? pool : pools[template] = new ObjectPool(poolable);
    }

    static void DestroyChildren(SceneObject parent)
    {
        foreach (var child in parent.Transform.Children.ToArray())
        {
            child.SetParent(null);
            Destroy(child.SceneObject);
        }
    }

    sealed class State
    {
        public readonly Dictionary<SceneObject, ObjectPool> Pools = [];
        public int LastSerialNumber;
        public bool IsDuringPreload;
    }
}
