using Engine;
using Engine.Rendering;
using Modules.General.HelperClasses;
using Modules.UiKit.FlowKit.Tessel.Pool;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>
/// The scene's source of pooled effects, by name. Effects that have died out return to their pool by themselves. The game's own
/// effects are particles in its templates.
/// </summary>
public class EffectManager : SingletonBehaviour<EffectManager>, IUpdatable
{
    const float CheckDelay = 5;

    readonly List<(int Order, Particles System)> sortingList = [];

    /// <summary>Null until the first <see cref="Initialize"/>.</summary>
    public IPoolHelper<string, EffectHandler>? PoolHelper { get; set; }

    public IEffectAliveHandler? AliveHandler { get; private set; }

    /// <summary>Adds templates by name. Known names keep theirs. The first dictionary is kept and changed, not copied.</summary>
    public void Initialize(Dictionary<string, SceneObject> itemDatabase)
    {
        if (PoolHelper == null) PoolHelper = new CommonPoolHelperEx<string, EffectHandler>(itemDatabase);
        else PoolHelper.AddAssets(itemDatabase);
        AliveHandler = new EffectAliveHandler(PoolHelper, new(CheckDelay)).TakeOver(AliveHandler);
    }

    public virtual void CustomUpdate(float deltaTime) => AliveHandler?.CustomUpdate(deltaTime);

    /// <summary>Forgets the names that start with the prefix.</summary>
    public void ClearByPrefix(string prefix) => PoolHelper?.ClearByPrefix(prefix);

    /// <summary>As <see cref="IEffectService.CreateSystem"/>, but an effect without a parent hangs below this manager.</summary>
    public EffectHandler? CreateSystem(string? effectName, bool isLooped, Vector3 position = default, Quaternion rotation = default,
        Transform? parent = null, TransformMode transformMode = TransformMode.World, bool shouldOverrideLoops = false) =>
        EffectSpawning.Create(PoolHelper, AliveHandler, effectName, isLooped, position, rotation, parent == null ? Transform : parent,
            transformMode, shouldOverrideLoops);

    /// <inheritdoc cref="IEffectService.PlaySystemOnce"/>
    public EffectHandler? PlaySystemOnce(string? name, Vector3 position = default, Quaternion rotation = default, Transform? parent = null,
        TransformMode transformMode = TransformMode.World) =>
        EffectSpawning.PlayOnce(CreateSystem(name, false, position, rotation, parent, transformMode));

    /// <summary>Plays an effect once on a sorting layer, with its systems sorted upwards from <paramref name="order"/>.</summary>
    public void PlaySystemOnce(string? name, Vector3 position, Quaternion rotation, int sortingLayerID, int order, Transform? parent = null,
        TransformMode transformMode = TransformMode.World)
    {
        if (CreateSystem(name, false, position, rotation, parent, transformMode) is not { } effect) return;
        SortSystem(effect, sortingLayerID, order);
        EffectSpawning.PlayOnce(effect);
    }

    /// <inheritdoc cref="IEffectService.ReturnHandlerToPool"/>
    public void ReturnHandlerToPool(EffectHandler? handler) => EffectSpawning.Return(PoolHelper, handler);

    /// <summary>Gives the enabled systems consecutive sorting orders from <paramref name="order"/> on, in their present order.</summary>
    public void SortSystem(EffectHandler system, int order) => Sort(system.ParticleSystems, order);

    public void SortSystem(EffectHandler system, int sortingLayerID, int order)
    {
        SortSystem(system, order);
        SetLayer(system, sortingLayerID);
    }

    /// <summary>The same for a particle system and those below it.</summary>
    public void SortSystem(Particles system, int order) => Sort(HierarchyOf(system), order);

    public void SortSystem(Particles system, int sortingLayerID, int order)
    {
        SortSystem(system, order);
        SetLayer(system, sortingLayerID);
    }

    /// <summary>Puts the enabled systems on a sorting layer. An invalid id changes nothing.</summary>
    public void SetLayer(EffectHandler? system, int sortingLayerID)
    {
        if (system != null) SetLayer(system.ParticleSystems, sortingLayerID);
    }

    public void SetLayer(Particles? system, int sortingLayerID)
    {
        if (system != null) SetLayer(HierarchyOf(system), sortingLayerID);
    }

    public void SetLoop(Particles system, bool loop)
    {
        foreach (var one in HierarchyOf(system)) one.IsLooping = loop;
    }

    // Unscaled: popups play their effects while the game is paused.
    protected override void OnFrame() => CustomUpdate(Time.UnscaledDelta);

    static List<Particles> HierarchyOf(Particles system) => system.GetComponentsInChildren<Particles>(includeInactive: true);

    static void SetLayer(IReadOnlyList<Particles> systems, int sortingLayerID)
    {
        if (!SortingLayers.IsValid(sortingLayerID)) return;
        for (int i = 0; i < systems.Count; i++)
            if (systems[i] != null && systems[i].Enabled) systems[i].SortingLayer = sortingLayerID;
    }

    void Sort(IReadOnlyList<Particles> systems, int order)
    {
        for (int i = 0; i < systems.Count; i++)
        {
            if (systems[i] != null && systems[i].Enabled) sortingList.Add((systems[i].SortingOrder, systems[i]));
        }
        sortingList.Sort(static (a, b) => a.Order.CompareTo(b.Order));
        for (int i = 0; i < sortingList.Count; i++) sortingList[i].System.SortingOrder = order + i;
        sortingList.Clear();
    }
}
