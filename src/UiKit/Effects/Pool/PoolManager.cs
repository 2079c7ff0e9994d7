using Engine;
using Modules.General.HelperClasses;

namespace Modules.UiKit.FlowKit.Tessel.Pool;

/// <summary>
/// The owner of the <see cref="EffectManager"/>'s component pools. It is created on first use, unless one was placed in a scene.
/// </summary>
public sealed class PoolManager : SingletonBehaviour<PoolManager>, IPoolManager
{
    /// <summary>The world position of the anchors: far from every camera.</summary>
    public static readonly Vector3 PoolPosition = new(0, -20000, 0);

    [Authored] public bool isDebuggingMode;

    /// <summary>Optional housekeeping, updated every frame in this order.</summary>
    [Authored] public List<PoolManagerComponentTemplate>? components;

    readonly List<ComponentPool> componentPool = [];

    public event Action<ComponentPool>? PoolCreated;

    /// <summary>Null once the manager was destroyed, at the end of the program.</summary>
    public static new IPoolManager? Instance => SingletonBehaviour<PoolManager>.Instance;

    public static bool IsDebugging => InstanceIfExist is { isDebuggingMode: true };

    /// <summary>In the order of their creation.</summary>
    public IReadOnlyList<ComponentPool> Pools => componentPool;

    /// <summary>Logs only in debugging mode.</summary>
    public static void Log(string message)
    {
        if (IsDebugging) CustomDebug.Log(message);
    }

    public ComponentPool? GetComponentPool(Component? component, bool autoCreate = true, int preInstantiateCount = 1)
    {
        if (component == null)
        {
            Log("Prefab is NULL.");
            return null;
        }
        foreach (var pool in componentPool)
            if (pool.CanHandle(component)) return pool;
        return autoCreate ? CreateComponentPool(component, preInstantiateCount) : null;
    }

    protected override void OnStarted()
    {
        components ??= [];
        foreach (var component in components) component.Initialize(this);
    }

    protected override void OnFrame()
    {
        foreach (var component in components!) (component as IUpdatable)?.CustomUpdate(Time.Delta);
    }

    protected override void OnDestroyed()
    {
        foreach (var component in components ?? []) component.Deinitialize();
        base.OnDestroyed();
    }

    ComponentPool CreateComponentPool(Component template, int count)
    {
        var anchor = new SceneObject($"Pool of {template.Name}", Transform).Transform;
        anchor.Position = PoolPosition;
        var pool = new ComponentPool(template, new PoolData(anchor, count, IsAutoExtended: true));
        pool.Initialize();
        componentPool.Add(pool);
        PoolCreated?.Invoke(pool);
        return pool;
    }
}
