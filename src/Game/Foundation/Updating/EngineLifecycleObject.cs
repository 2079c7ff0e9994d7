using Engine;

/// <summary>Drives the <see cref="IUpdater"/>, through every change of scene.</summary>
public sealed class EngineLifecycleObject : Component
{
    static readonly PerWorld<EngineLifecycleObject?> instance = new(() => null);

    public static void CreateInstance()
    {
        if (instance.Value != null) return;
        instance.Value = new SceneObject(nameof(EngineLifecycleObject)).AddComponent<EngineLifecycleObject>();
        instance.Value.SceneObject.KeepAcrossScenes();
    }

    protected override void OnFrame() => CachedServices.Updater?.CustomUpdate(Time.Delta);

    protected override void OnPhysicsStep() => CachedServices.Updater?.CustomFixedUpdate(Time.PhysicsStep);

    protected override void OnLateFrame() => CachedServices.Updater?.CustomLateUpdate(Time.Delta);
}
