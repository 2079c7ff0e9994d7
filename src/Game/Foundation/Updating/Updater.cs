using Modules.General.InitializationQueue;

/// <summary>Called once a frame.</summary>
public interface IUpdatable
{
    void CustomUpdate(float deltaTime);
}

/// <summary>Called once a physics step.</summary>
public interface IFixedUpdatable
{
    void CustomFixedUpdate(float fixedDeltaTime);
}

/// <summary>Called once a frame, after all others.</summary>
public interface ILateUpdatable
{
    void CustomLateUpdate(float deltaTime);
}

/// <summary>The update pump, which passes frames and physics steps to objects that aren't components.</summary>
public interface IUpdater : IUpdatable, IFixedUpdatable, ILateUpdatable
{
    void Register(object obj);
    void Unregister(object obj);
}

[InitQueueService(23, typeof(IUpdater))]
public sealed class Updater : IUpdater
{
    Action<float>? OnUpdate, OnFixedUpdate, OnLateUpdate;

    /// <summary>An object that is registered twice is called twice.</summary>
    public void Register(object obj)
    {
        if (obj is IUpdatable updatable) OnUpdate += updatable.CustomUpdate;
        if (obj is IFixedUpdatable fixedUpdatable) OnFixedUpdate += fixedUpdatable.CustomFixedUpdate;
        if (obj is ILateUpdatable lateUpdatable) OnLateUpdate += lateUpdatable.CustomLateUpdate;
    }

    public void Unregister(object obj)
    {
        if (obj is IUpdatable updatable) OnUpdate -= updatable.CustomUpdate;
        if (obj is IFixedUpdatable fixedUpdatable) OnFixedUpdate -= fixedUpdatable.CustomFixedUpdate;
        if (obj is ILateUpdatable lateUpdatable) OnLateUpdate -= lateUpdatable.CustomLateUpdate;
    }

    public void CustomUpdate(float deltaTime) => OnUpdate?.Invoke(deltaTime);

    public void CustomFixedUpdate(float fixedDeltaTime) => OnFixedUpdate?.Invoke(fixedDeltaTime);

    public void CustomLateUpdate(float deltaTime) => OnLateUpdate?.Invoke(deltaTime);
}
