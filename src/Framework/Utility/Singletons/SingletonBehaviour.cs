using Engine;
using Modules.General.HelperClasses.InternalSingleton;

namespace Modules.General.HelperClasses;

/// <summary>
/// A component that exists once. <see cref="Instance"/> makes it when nobody placed one. Who overrides the creation hook
/// calls this one first; who overrides the destruction hook calls this one last.
/// </summary>
/// <typeparam name="T">The deriving class itself.</typeparam>
public abstract class SingletonBehaviour<T> : Component, ISingletonBehaviour where T : SingletonBehaviour<T>
{
    /// <summary>Null once the last one was destroyed.</summary>
    public static T Instance => SingletonRegistry<T>.GetSingleton(true)!;

    public static T? InstanceIfExist => SingletonRegistry<T>.GetSingleton(false);

    public static bool HasFoundInstance => SingletonRegistry<T>.HasFoundInstance;

    /// <summary>Whether this one takes part at all.</summary>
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
