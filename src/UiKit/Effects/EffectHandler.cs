using Engine;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>All particles of one effect together. It stands on the root of the effect's template.</summary>
public sealed class EffectHandler : Component
{
    List<Particles>? particleSystems;

    public bool InPool { get; internal set; }

    /// <summary>Something still comes out or lives.</summary>
    public bool IsAlive => ParticleSystems.Exists(static system => system.IsAlive());

    public bool IsPaused => ParticleSystems.TrueForAll(static system => system.IsPaused);

    /// <summary>That new particles are born with.</summary>
    public Color Color
    {
        get => ParticleSystems.Count > 0 ? ParticleSystems[0].StartColor : Color.Clear;
        set
        {
            foreach (var system in ParticleSystems) (system.StartColor, system.OtherColor) = (value, null);
        }
    }

    /// <summary>The name that it was made by.</summary>
    internal string EffectName { get; set; } = "";

    List<Particles> ParticleSystems => particleSystems ??= GetComponentsInChildren<Particles>(includeInactive: true);

    public void Play(bool isPlayWithChildrens = true, bool withClear = true)
    {
        if (withClear) Clear();
        foreach (var system in ParticleSystems) system.Play(isPlayWithChildrens);
    }

    public void Pause()
    {
        foreach (var system in ParticleSystems) system.Pause();
    }

    public void Clear()
    {
        foreach (var system in ParticleSystems) system.Clear();
    }

    public void Stop()
    {
        foreach (var system in ParticleSystems) system.Stop();
    }

    public void SetLoop(bool loop)
    {
        foreach (var system in ParticleSystems) system.IsLooping = loop;
    }

    public void SetSortingOrder(int value)
    {
        foreach (var system in ParticleSystems) system.SortingOrder = value;
    }

    public void AddSortingOrder(int signedValue)
    {
        foreach (var system in ParticleSystems) system.SortingOrder += signedValue;
    }
}
