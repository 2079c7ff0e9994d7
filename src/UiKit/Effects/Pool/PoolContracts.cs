using Engine;

namespace Modules.UiKit.FlowKit.Tessel.Pool;

public interface IPoolableObject
{
    /// <summary>True while the object is idle in its pool.</summary>
    bool InPool { get; }
}

/// <summary>A pooled component that is told when it leaves and enters its pool.</summary>
public interface IPoolCallback : IPoolableObject
{
    void OnPop();

    void OnPush();
}

public interface IInitializable
{
    void Initialize();
}

public interface IUpdatable
{
    /// <param name="deltaTime">Seconds since the last call.</param>
    void CustomUpdate(float deltaTime);
}

public interface IPool<T> : IInitializable
{
    /// <summary>Whether it is this pool's template or one of its instances.</summary>
    bool CanHandle(T? component);

    void Push(T? component);

    T? Pop();
}

public interface IPoolManager
{
    /// <summary>The pool of a template or of an instance. Null if there is none and <paramref name="autoCreate"/> is false.</summary>
    ComponentPool? GetComponentPool(Component? component, bool autoCreate = true, int preInstantiateCount = 1);
}

/// <summary>Hands out pooled instances by key.</summary>
public interface IPoolHelper<TKey, TComponent> where TKey : notnull
{
    /// <summary>Null if the key has no usable template.</summary>
    TComponent? PopObject(TKey key);

    /// <summary>Returns an instance to its pool. One that no pool knows is destroyed.</summary>
    void PushObject(TComponent component);

    /// <summary>Forgets the keys whose text starts with the prefix. Their instances stay with the pool manager.</summary>
    void ClearByPrefix(string prefix);

    /// <summary>Adds templates. Known keys keep theirs.</summary>
    void AddAssets(Dictionary<TKey, SceneObject> assets);
}
