using Engine;

namespace Modules.General.HelperClasses;

/// <summary>On a template's root: <see cref="ObjectPoolController"/> recycles its copies instead of destroying them.</summary>
public sealed class PoolableObject : Component
{
    /// <summary>Copies beyond this many are made and destroyed as usual.</summary>
    [Authored] public int maxPoolSize = 10;

    /// <summary>The copies that <see cref="ObjectPoolController.Preload"/> makes in advance.</summary>
    [Authored] public int preloadCount;

    /// <summary>The copies and the pool's holder survive scene loads.</summary>
    [Authored] public bool doNotDestroyOnLoad;

    /// <summary>A parked copy's components get their destruction hook, and a reused one's the creation and start hooks again.</summary>
    [Authored] public bool resendLifecycleHooks = true;

    /// <summary>Sends "OnPoolableObjectActivated" and "OnPoolableObjectDeactivated" to the copy's components.</summary>
    [Authored] public bool sendPoolableActivateDeactivateMessages;

    internal ObjectPoolController.ObjectPool? MyPool { get; set; }
    internal bool IsAvailableForPooling { get; set; }
    internal bool CreatedWithPoolController { get; set; }

    /// <summary>The next destruction hook comes from the pool, and the object lives on.</summary>
    internal bool IsBeingRecycled { get; set; }

    internal bool WasStartedByEngine { get; private set; }
    internal int SerialNumber { get; set; }
    internal int UsageCount { get; set; }

    /// <summary>Made by <see cref="ObjectPoolController.Preload"/>.</summary>
    public bool WasPreloaded { get; internal set; }

    /// <summary>Counts all pooled copies of all templates, from 1.</summary>
    public int GetSerialNumber() => SerialNumber;

    /// <summary>How often this copy was handed out.</summary>
    public int GetUsageCount() => UsageCount;

    /// <summary>Whether it is parked.</summary>
    public bool IsDeactivated() => IsAvailableForPooling;

    /// <summary>Parks every copy of its pool.</summary>
    /// <returns>How many were in use; 0 without a pool.</returns>
    public int DeactivateAllPoolableObjectsOfMyKind() => MyPool?.SetAllAvailable() ?? 0;

    /// <summary>Null without a pool.</summary>
    public PoolableObject[]? GetAllPoolableObjectsOfMyKind(bool includeInactiveObjects) => MyPool?.GetAllObjects(includeInactiveObjects);

    protected override void OnStarted() => WasStartedByEngine = true;

    protected override void OnDestroyed()
    {
        if (!IsBeingRecycled)
        {
            MyPool?.Remove(this);
            SceneObject.BroadcastMessage("OnPoolableInstanceDestroy");
        }
        IsBeingRecycled = false;
    }
}
