using Engine;

namespace Modules.General.Pool;

/// <summary>All pools by name, and the two places in the scene where pooled objects hang.</summary>
public sealed class PoolManager
{
    const string DefaultName = "Pool";

    static readonly PerWorld<PoolManager> instance = new(() => new());

    readonly Dictionary<string, Pool> pools = [];
    Pool? defaultPool;

    PoolManager()
    {
        var home = new SceneObject("PoolManager").Transform;
        WorkAnchor = new SceneObject("Work", home).Transform;
        IdleAnchor = new SceneObject("Idle", home).Transform;
        IdleAnchor.SceneObject.SetActive(false);
    }

    public static PoolManager Instance => instance.Value;

    public Pool Pool => defaultPool ??= MakePool();

    /// <summary>What is in use hangs here, unless its user moved it.</summary>
    public Transform WorkAnchor { get; }

    /// <summary>What waits hangs here, and is hidden by this object being inactive.</summary>
    public Transform IdleAnchor { get; }

    public Pool MakePool(string poolName = DefaultName) =>
        pools.TryGetValue(poolName, out var pool) ? pool : pools[poolName] = new(this);

    public Pool? GetPool(string poolName) => pools.GetValueOrDefault(poolName);

    public void ClearGroup(string poolName, object template, bool clearWorkList = false) =>
        GetPool(poolName)?.ClearGroup(template, clearWorkList);

    public void ClearPoolGroup(string poolName, SceneObject template, bool clearWorkList = false) =>
        ClearGroup(poolName, template, clearWorkList);

    /// <summary>Forgets a pool, unless some of its objects are still in use.</summary>
    public void ClearPool(string poolName, bool clearWorkList = false)
    {
        if (GetPool(poolName)?.Clear(clearWorkList) != false) pools.Remove(poolName);
    }
}
