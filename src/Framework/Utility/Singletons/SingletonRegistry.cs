using Engine;

namespace Modules.General.HelperClasses.InternalSingleton;

public interface ISingletonBehaviour
{
    bool IsSingletonObject { get; }
}

/// <summary>
/// The registry of one singleton type. Once the last instance has been destroyed none is created again, so that a request during shutdown
/// can't resurrect it.
/// </summary>
public static class SingletonRegistry<T> where T : Component
{
    sealed class State
    {
        public T? Instance;
        public int InstanceCount;
        public bool WasDestroyed;
    }

    static readonly PerWorld<State> state = new(() => new());

    public static bool HasFoundInstance => state.Value.Instance != null;

    public static Transform AutocreateRoot => AutoSingletons.Root;

    public static void InternalAwake(T instance)
    {
        var registry = state.Value;
        if (++registry.InstanceCount > 1) CustomDebug.LogWarning($"More than one awake of SingletonBehaviour {typeof(T).Name}");
        else registry.Instance = instance;
    }

    public static void InternalDestroy()
    {
        var registry = state.Value;
        if (registry.InstanceCount <= 0)
        {
            CustomDebug.LogWarning($"More than one destroy of SingletonBehaviour {typeof(T).Name}");
            return;
        }
        if (--registry.InstanceCount > 0) return;
        registry.WasDestroyed = true;
        registry.Instance = null;
    }

    public static T? GetSingleton(bool autoCreate)
    {
        var registry = state.Value;
        if (registry.Instance != null) return registry.Instance;
        return registry.Instance = autoCreate && !registry.WasDestroyed ? Create() : null;
    }

    static T? Create()
    {
        var holder = new SceneObject(typeof(T).Name, AutocreateRoot);
        holder.AddComponent(typeof(T));
        CustomDebug.LogWarning($"Create singleton : {typeof(T).Name}");
        var component = holder.GetComponent<T>();
        if (component == null) CustomDebug.LogError($"Auto created object does not have component {typeof(T).Name}");
        return component;
    }
}
