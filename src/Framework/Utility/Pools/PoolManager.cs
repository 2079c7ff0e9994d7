using System.Diagnostics.CodeAnalysis;
using Engine;

namespace Modules.General.Pool;

/// <summary>The pools by name, and the two scene objects that pooled instances are parented to. The game doesn't pool its objects.</summary>
public sealed class PoolManager
{
    const string DefaultName = "Pool";

    static readonly PerWorld<PoolManager> instance = new(() => new());

    readonly Dictionary<string, Pool> pools = [];
    Pool? defaultPool;
    Transform workAnchor;
    Transform idleAnchor;

    PoolManager() => CreateAnchors();

    public static PoolManager Instance => instance.Value;

    public Pool Pool => defaultPool ??= MakePool();

    /// <summary>The parent of instances in use, unless their user moves them.</summary>
    public Transform WorkAnchor
    {
        get
        {
            if (workAnchor == null) CreateAnchors();
            return workAnchor;
        }
    }

    /// <summary>The inactive parent that hides idle instances.</summary>
    public Transform IdleAnchor
    {
        get
        {
            if (idleAnchor == null) CreateAnchors();
            return idleAnchor;
        }
    }

    public Pool MakePool(string poolName = DefaultName) =>
        pools.TryGetValue(poolName, out var pool) ? pool : pools[poolName] = new(this);

    public Pool? GetPool(string poolName) => pools.GetValueOrDefault(poolName);

    public void ClearGroup(string poolName, object template, bool clearWorkList = false) =>
        GetPool(poolName)?.ClearGroup(template, clearWorkList);

    public void ClearPoolGroup(string poolName, SceneObject template, bool clearWorkList = false) =>
        ClearGroup(poolName, template, clearWorkList);

    /// <summary>Clears a pool and removes it, unless some of its instances are still in use.</summary>
    public void ClearPool(string poolName, bool clearWorkList = false)
    {
        if (GetPool(poolName)?.Clear(clearWorkList) != false) pools.Remove(poolName);
    }

    /// <summary>The anchors are destroyed with their scene, and created again in the next one that needs them.</summary>
    [MemberNotNull(nameof(workAnchor), nameof(idleAnchor))]
    void CreateAnchors()
    {
        var root = new SceneObject(nameof(PoolManager)).Transform;
        workAnchor = new SceneObject("Work", root).Transform;
        idleAnchor = new SceneObject("Idle", root).Transform;
        idleAnchor.SceneObject.SetActive(false);
    }
}
