using Engine;
using Modules.General.HelperClasses;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>How a new effect is placed.</summary>
public enum TransformMode { None = 0, Local = 1, World = 2 }

/// <summary>An effect's template and its name.</summary>
public interface IFxItem
{
    string FxKey { get; }
    SceneObject FxAsset { get; }
}

/// <summary>Hands out effects by name, and takes them back when they have died out.</summary>
public sealed class EffectManager : SingletonBehaviour<EffectManager>
{
    const float CheckDelay = 5;

    readonly Dictionary<string, SceneObject> templates = [];
    readonly Dictionary<string, Stack<EffectHandler>> pool = [];

    /// <summary>Those that come back by themselves.</summary>
    readonly List<EffectHandler> bound = [];

    float checkTime;

    /// <summary>Names that are known already keep their template.</summary>
    public void Initialize(IReadOnlyDictionary<string, SceneObject> itemDatabase)
    {
        foreach (var (name, template) in itemDatabase) templates.TryAdd(name, template);
    }

    /// <param name="effectName">Nothing is made without one.</param>
    /// <param name="isLooped">Goes on until it is returned; only counts with the last parameter.</param>
    /// <param name="position">Where, as the mode says.</param>
    /// <param name="rotation">The same.</param>
    /// <param name="parent">This manager, if there is none.</param>
    /// <param name="transformMode">What the place counts from.</param>
    /// <param name="shouldOverrideLoops">Whether the effect's own loops give way.</param>
    public EffectHandler? CreateSystem(string? effectName, bool isLooped, Vector3 position, Quaternion rotation, Transform? parent = null,
        TransformMode transformMode = TransformMode.World, bool shouldOverrideLoops = false)
    {
        if (string.IsNullOrEmpty(effectName)) return null;
        if (Take(effectName, parent ?? Transform) is not { } effect)
        {
            CustomDebug.Log($"No EffectHandler on effect with name {effectName}");
            return null;
        }
        if (shouldOverrideLoops) effect.SetLoop(isLooped);
        if (transformMode == TransformMode.World)
        {
            effect.Transform.Position = position;
            effect.Transform.Rotation = rotation;
        }
        if (transformMode == TransformMode.Local)
        {
            effect.Transform.LocalPosition = position;
            effect.Transform.LocalRotation = rotation;
        }
        if (!shouldOverrideLoops || !isLooped) bound.Add(effect);
        return effect;
    }

    public EffectHandler? PlaySystemOnce(string name, Vector3 position, Quaternion rotation, Transform? parent = null,
        TransformMode transformMode = TransformMode.World)
    {
        var effect = CreateSystem(name, false, position, rotation, parent, transformMode);
        if (effect == null) return null;
        effect.Transform.LocalScale = Vector3.One;
        effect.Play();
        return effect;
    }

    public void ReturnHandlerToPool(EffectHandler? handler)
    {
        if (handler == null || handler.InPool) return;
        bound.Remove(handler);
        handler.Stop();
        handler.InPool = true;
        handler.SceneObject.SetActive(false);
        handler.Transform.SetParent(Transform);
        if (!pool.TryGetValue(handler.EffectName, out var waiting)) pool[handler.EffectName] = waiting = [];
        waiting.Push(handler);
    }

    /// <summary>Forgets effects that nobody will ask for any more.</summary>
    public void ClearByPrefix(string prefix)
    {
        foreach (string name in templates.Keys.Where(name => name.StartsWith(prefix, StringComparison.Ordinal)).ToArray())
        {
            templates.Remove(name);
            if (!pool.Remove(name, out var waiting)) continue;
            foreach (var effect in waiting) if (effect != null) Destroy(effect.SceneObject);
        }
    }

    protected override void OnFrame()
    {
        checkTime += Time.Delta;
        if (checkTime < CheckDelay) return;
        checkTime = 0;
        for (int i = bound.Count - 1; i >= 0; i--)
        {
            if (bound[i] == null) bound.RemoveAt(i);
            else if (!bound[i].IsAlive) ReturnHandlerToPool(bound[i]);
        }
    }

    /// <summary>It becomes active below its parent, from which it takes its place in the drawing order.</summary>
    EffectHandler? Take(string name, Transform parent)
    {
        // Those that hung below a screen may have ended with it.
        while (pool.TryGetValue(name, out var waiting) && waiting.TryPop(out var effect))
        {
            if (effect == null) continue;
            effect.InPool = false;
            effect.Transform.SetParent(parent);
            effect.SceneObject.SetActive(true);
            return effect;
        }
        if (!templates.TryGetValue(name, out var template) || template.GetComponent<EffectHandler>() == null) return null;
        var made = Instantiate(template, parent, keepWorldPose: true).GetComponent<EffectHandler>()!;
        made.EffectName = name;
        return made;
    }
}
