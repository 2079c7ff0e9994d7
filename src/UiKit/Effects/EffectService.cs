/*
 * Hands out pooled effects whose templates come from the asset links in the settings. Initialize
 * builds the name table, the pool and the alive handler, and has to run first: until then,
 * creating an effect only logs and returns null. Creation and return are delegated to
 * EffectSpawning, while a scheduled update lets the alive handler collect finished effects.
 */
using Engine;
using Modules.General;
using Modules.General.HelperClasses;
using Modules.UiKit.FlowKit.Tessel.Pool;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>Pooled effects over asset links. A template is loaded when its effect is first asked for.</summary>
public class EffectService : IEffectService
{
    const float CheckDelay = 3;

    Dictionary<string, AssetLink> cachedParticleSystems = [];

    /// <summary>Null until <see cref="Initialize"/>.</summary>
    public IPoolHelper<string, EffectHandler>? PoolHelper { get; private set; }

    public IEffectAliveHandler? AliveHandler { get; private set; }

    public virtual void Initialize(IEffectSettings effectSettings)
    {
        // Scheduled on the first call only, so this test must precede the assignment of
        // AliveHandler below. The lambda reads the property on each run and so follows a handler
        // that a later Initialize puts in place.
        if (AliveHandler == null) Scheduler.Instance.ScheduleMethod(this, () => AliveHandler!.CustomUpdate(Time.UnscaledDelta));
        cachedParticleSystems = ConvertToDictionary(effectSettings.EffectAssetLinks);
        PoolHelper = new CommonPoolHelper<string, EffectHandler>(cachedParticleSystems);
        AliveHandler = new EffectAliveHandler(PoolHelper, new(CheckDelay)).TakeOver(AliveHandler);
    }

    /// <summary>
    /// The false for isLooped is not applied, because shouldOverrideLoops keeps its default: the
    /// template's own loop setting stays, and the alive handler watches the effect.
    /// </summary>
    public virtual EffectHandler? PlaySystemOnce(string? name, Vector3 position = default, Quaternion rotation = default,
        Transform? parent = null, TransformMode transformMode = TransformMode.World) =>
        EffectSpawning.PlayOnce(CreateSystem(name, false, position, rotation, parent, transformMode));

    public virtual EffectHandler? CreateSystem(string? effectName, bool isLooped, Vector3 position = default, Quaternion rotation = default,
        Transform? parent = null, TransformMode transformMode = TransformMode.World, bool shouldOverrideLoops = false) =>
        EffectSpawning.Create(
            PoolHelper, AliveHandler, effectName, isLooped, position, rotation, parent, transformMode, shouldOverrideLoops);

    public void ReturnHandlerToPool(EffectHandler? handler) => EffectSpawning.Return(PoolHelper, handler);

    /// <summary>The first link of a name wins. Links that lead nowhere are logged and skipped.</summary>
    protected virtual Dictionary<string, AssetLink> ConvertToDictionary(List<AssetLink> links)
    {
        var byName = new Dictionary<string, AssetLink>();
        foreach (var link in links)
        {
            if (link.IsAssetExists) byName.TryAdd(link.Name, link);
            else CustomDebug.Log($"Check particles system {link.Name}");
        }
        return byName;
    }
}
