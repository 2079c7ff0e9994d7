using Engine;
using Modules.General.HelperClasses.InternalSingleton;

namespace Modules.General.HelperClasses;

/// <summary>
/// Base of singleton components. <see cref="Instance"/> creates one on demand. Overrides call the base first in the creation hook, and last
/// in the destruction hook.
/// </summary>
/// <typeparam name="T">The deriving class itself.</typeparam>
public abstract class SingletonBehaviour<T> : Component, ISingletonBehaviour where T : SingletonBehaviour<T>
{
    /// <summary>The registered instance, created on demand. Null once the last instance has been destroyed.</summary>
    public static T Instance => SingletonRegistry<T>.GetSingleton(true)!;

    public static T? InstanceIfExist => SingletonRegistry<T>.GetSingleton(false);

    public static bool HasFoundInstance => SingletonRegistry<T>.HasFoundInstance;

    /// <summary>Whether this component registers as the singleton.</summary>
    public virtual bool IsSingletonObject => true;

    protected override void OnCreated()
    {
        if (IsSingletonObject) SingletonRegistry<T>.InternalAwake((T)this);
    }

    protected override void OnDestroyed()
    {
        if (IsSingletonObject) SingletonRegistry<T>.InternalDestroy();
    }
}
