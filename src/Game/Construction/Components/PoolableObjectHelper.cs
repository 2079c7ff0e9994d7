using Engine;
using Modules.General.Pool;

namespace Gameplay;

/// <summary>Disposes of objects that may or may not have come from the default pool.</summary>
public static class PoolableObjectHelper
{
    /// <summary>Returns an object to the pool and tells its <see cref="IDestroyable"/>; one that the pool refuses is destroyed.</summary>
    public static void Restore(SceneObject g)
    {
        if (PoolManager.Instance.Pool.Restore(g)) g.GetComponent<IDestroyable>()?.CustomDestroy();
        else EngineObject.Destroy(g);
    }
}
