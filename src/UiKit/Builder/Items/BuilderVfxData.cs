using Engine;
using Modules.General.HelperClasses;

namespace Modules.UiKit.Builder;

public enum ItemGroupVfxType
{
    None = 0,

    /// <summary>Marks the plot while the player chooses.</summary>
    Spot = 1,

    /// <summary>A variant was chosen for preview.</summary>
    Switch = 2,

    /// <summary>The item was unlocked.</summary>
    Get = 3,
}

/// <summary>The effect templates of plots, by the plot's shape and the occasion.</summary>
public sealed class BuilderVfxData : ScriptableSingleton<BuilderVfxData>
{
    [Authored] Dictionary<string, Dictionary<ItemGroupVfxType, SceneObject>> vfx = [];

    public string[] VfxKeys => [.. vfx.Keys];

    /// <summary>The template; null for an unknown shape, or a type that the shape lacks.</summary>
    public SceneObject? Get(string key, ItemGroupVfxType type) => vfx.GetValueOrDefault(key)?.GetValueOrDefault(type);

    /// <summary>Spawns an effect below an anchor; null if there is no such template.</summary>
    public SceneObject? GetInstantiated(ItemGroupVfxAnchor anchor, ItemGroupVfxType type) =>
        Get(anchor.Shape, type) is { } template ? Instantiate(template, anchor.Anchor) : null;
}
