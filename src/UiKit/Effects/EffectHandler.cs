using Engine;
using Engine.Rendering;
using Modules.UiKit.FlowKit.Tessel.Pool;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>
/// The particle systems and trails of one pooled effect, on the root of its template. Destroyed entries of its lists are skipped.
/// To hold on to one after it was handed out, use a <see cref="KeptEffect"/>.
/// </summary>
public class EffectHandler : Component, IPoolCallback
{
    [Authored] List<Particles> particleSystems = [];
    [Authored] List<TrailRenderer> trailsRenderers = [];

    readonly List<RendererInfo> particlesRenderers = [];
    readonly List<EmissionInfo> emissions = [];
    List<RelativeSortingOrder>? relativeOrders;

    /// <summary>Raised when the effect goes back into its pool.</summary>
    public event Action<EffectHandler>? OnPushed;

    /// <summary>A flag for callers; the pool doesn't read it.</summary>
    public bool ShouldReturnToPoolOnFinish { get; set; }

    public bool InPool { get; private set; }

    public IReadOnlyList<Particles> ParticleSystems => particleSystems;

    public IReadOnlyList<TrailRenderer> TrailsRenderers => trailsRenderers;

    /// <summary>Every system is paused; true if there are none.</summary>
    public bool IsPaused => !Any(static system => !system.IsPaused);

    public bool IsPlaying => Any(static system => system.IsPlaying && !system.IsPaused);

    /// <summary>Every system is stopped; true if there are none.</summary>
    public bool IsStopped => !Any(static system => system.IsPlaying || system.IsPaused);

    /// <summary>Some system still emits or has live particles.</summary>
    public bool IsAlive => Any(static system => system.IsAlive());

    /// <summary>The start colour of new particles; transparent black without a system.</summary>
    public Color Color
    {
        get => particleSystems is [var first, ..] && first != null ? first.StartColor : default;
        set => VisitAllParticleSystems(system =>
        {
            system.StartColor = value;
            system.OtherColor = null;
        });
    }

    public void Play(bool isPlayWithChildrens = true, bool withClear = true)
    {
        if (withClear) Clear();
        VisitAllParticleSystems(isPlayWithChildrens ? static system => system.Play() : static system => system.Play(withChildren: false));
        ActivateTrails();
    }

    /// <summary>Ends the emission; live particles finish.</summary>
    public void Stop()
    {
        VisitAllParticleSystems(static system => system.Stop());
        VisitAllTrailsRenderers(static trail => trail.SceneObject.SetActive(false));
    }

    public void Clear()
    {
        VisitAllParticleSystems(static system => system.Clear());
        VisitAllTrailsRenderers(static trail => trail.Clear());
    }

    public void Pause() => VisitAllParticleSystems(static system => system.Pause());

    /// <summary>Fast-forwards and pauses there.</summary>
    /// <param name="time">In seconds.</param>
    /// <param name="isWithChildrens">Whether child systems take part.</param>
    /// <param name="isNeedRestart">Whether the time counts from the effect's start.</param>
    /// <param name="isFixedTimeStep">Whether the time is cut down to whole physics steps.</param>
    public void Simulate(float time, bool isWithChildrens = true, bool isNeedRestart = true, bool isFixedTimeStep = false)
    {
        float seconds = isFixedTimeStep ? MathF.Floor(time / Time.PhysicsStep) * Time.PhysicsStep : time;
        VisitAllParticleSystems(system => system.Simulate(seconds, isWithChildrens, isNeedRestart));
        ActivateTrails();
    }

    public void SetSortingOrder(int value)
    {
        foreach (var info in CachedRenderers()) info.renderer.SortingOrder = value;
    }

    public void AddSortingOrder(int signedValue)
    {
        foreach (var info in CachedRenderers()) info.renderer.SortingOrder += signedValue;
    }

    public void RemoveSortingOrder(int signedValue) => AddSortingOrder(-signedValue);

    public void ChangeSortingLayer(string layerName)
    {
        foreach (var info in CachedRenderers()) info.renderer.SortingLayerName = layerName;
    }

    public void SetLoop(bool loop) =>
        VisitAllParticleSystems(loop ? static system => system.IsLooping = true : static system => system.IsLooping = false);

    /// <summary>Adds seconds to the start delay of every system.</summary>
    public void AddFxsDelay(float value) => VisitAllParticleSystems(system => system.StartDelay += value);

    /// <summary>Collects the systems and trails that are switched on, here and below. A template's builder calls it last.</summary>
    public void FillAllFields()
    {
        particleSystems = CollectSwitchedOn<Particles>();
        trailsRenderers = CollectSwitchedOn<TrailRenderer>();
    }

    public void OnPop()
    {
        InPool = false;
        if (emissions.Count == 0) VisitAllParticleSystems(system => emissions.Add(new EmissionInfo(system)));
    }

    public void OnPush()
    {
        foreach (var info in emissions) info.Restore();
        foreach (var info in particlesRenderers)
        {
            info.renderer.SortingOrder = info.initialSortingOrder;
            info.renderer.SortingLayerName = info.initialSortingLayerName;
        }
        Stop();
        Clear();
        InPool = true;
        OnPushed?.Invoke(this);
    }

    public virtual void VisitAllParticleSystems(Action<Particles> visitor)
    {
        foreach (var system in particleSystems) if (system != null) visitor(system);
    }

    public virtual void VisitAllTrailsRenderers(Action<TrailRenderer> visitor)
    {
        foreach (var trail in trailsRenderers) if (trail != null) visitor(trail);
    }

    /// <summary>A pool activates an effect before it has a parent, which is too early to find the screen that it lies on.</summary>
    internal void RefreshRelativeOrders()
    {
        relativeOrders ??= GetComponentsInChildren<RelativeSortingOrder>(includeInactive: true);
        foreach (var order in relativeOrders) order.Refresh();
    }

    protected virtual void FillCacheRenderer()
    {
        VisitAllParticleSystems(system => particlesRenderers.Add(new RendererInfo(system)));
        VisitAllTrailsRenderers(trail => particlesRenderers.Add(new RendererInfo(trail)));
    }

    List<RendererInfo> CachedRenderers()
    {
        if (particlesRenderers.Count == 0) FillCacheRenderer();
        return particlesRenderers;
    }

    void ActivateTrails() => VisitAllTrailsRenderers(static trail => trail.SceneObject.SetActive(true));

    bool Any(Predicate<Particles> holds)
    {
        foreach (var system in particleSystems) if (system != null && holds(system)) return true;
        return false;
    }

    // Nothing in a template is active, so each object's own switch decides.
    List<T> CollectSwitchedOn<T>() where T : Component =>
        GetComponentsInChildren<T>(includeInactive: true).FindAll(static part => part.SceneObject.ActiveSelf);

    /// <summary>
    /// A particle system with the settings of its template, which it gets back in the pool. Otherwise an effect that had been looped
    /// would never end for its next user.
    /// </summary>
    sealed class EmissionInfo(Particles system)
    {
        readonly bool isLooping = system.IsLooping;
        readonly float startDelay = system.StartDelay;
        readonly Color startColor = system.StartColor;
        readonly Color? otherColor = system.OtherColor;

        public void Restore()
        {
            if (system == null) return;
            system.IsLooping = isLooping;
            system.StartDelay = startDelay;
            system.StartColor = startColor;
            system.OtherColor = otherColor;
        }
    }

    /// <summary>A renderer with the sorting that it gets back in the pool.</summary>
    public sealed class RendererInfo(Renderable renderer)
    {
        public readonly Renderable renderer = renderer;
        public readonly int initialSortingOrder = renderer.SortingOrder;
        public readonly string initialSortingLayerName = renderer.SortingLayerName;
    }
}
