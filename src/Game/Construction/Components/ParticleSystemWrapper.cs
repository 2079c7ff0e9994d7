using Engine;
using Engine.Rendering;

namespace Gameplay;

/// <summary>A poolable effect of several particle systems. Its owner registers it with the <see cref="IUpdater"/>.</summary>
public sealed class ParticleSystemWrapper : Component, IUpdatable, ILateUpdatable
{
    static readonly PerWorld<Callbacks> callbacks = new(() => new());

    [Authored] public Particles rootSystem = null!;

    /// <summary>Set it to have the effect destroyed in its next late update.</summary>
    public bool shouldDestroy;

    List<Particles> systems = [];
    Action<ParticleSystemWrapper>? finishCallback;

    // Called for every wrapper, so that one manager can keep track of all of them.
    public static ref Action<ParticleSystemWrapper>? OnStaticInitialize => ref callbacks.Value.Initialize;
    public static ref Action<ParticleSystemWrapper>? OnStaticDestroy => ref callbacks.Value.Destroy;
    public static ref Action<ParticleSystemWrapper>? OnStaticStop => ref callbacks.Value.Stop;

    /// <summary>Whether any system was playing or had particles at the last update.</summary>
    public bool IsAlive { get; private set; }

    /// <param name="finishCallback">Called whenever the effect is stopped.</param>
    public void Initialize(Action<ParticleSystemWrapper>? finishCallback)
    {
        shouldDestroy = false;
        OnStaticInitialize?.Invoke(this);
        this.finishCallback = finishCallback;
    }

    public void Play() => rootSystem.Play();

    public void Pause() => rootSystem.Pause();

    public void Clear() => rootSystem.Clear();

    public void Stop()
    {
        OnStaticStop?.Invoke(this);
        finishCallback?.Invoke(this);
        rootSystem.Stop();
    }

    /// <summary>Ends the effect, and returns its object to the pool or destroys it.</summary>
    public void Destroy()
    {
        shouldDestroy = false;
        OnStaticDestroy?.Invoke(this);
        Clear();
        Stop();
        PoolableObjectHelper.Restore(SceneObject);
    }

    public void CustomUpdate(float deltaTime) => IsAlive = systems.Exists(static system => system.IsAlive(withChildren: false));

    public void CustomLateUpdate(float deltaTime)
    {
        if (shouldDestroy) Destroy();
    }

    protected override void OnCreated() => systems = rootSystem.GetComponentsInChildren<Particles>(includeInactive: true);

    sealed class Callbacks
    {
        public Action<ParticleSystemWrapper>? Initialize, Destroy, Stop;
    }
}
