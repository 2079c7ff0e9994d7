using Engine;

namespace Modules.UiKit.Builder;

/// <summary>Where an item's effects are spawned, and which family of <see cref="BuilderVfxData"/> they come from.</summary>
[Authored]
public sealed class ItemGroupVfxAnchor
{
    public Transform anchor = null!;
    public string shape = "";

    public Transform Anchor => anchor;
    public string Shape => shape;

    /// <summary>The values that <see cref="shape"/> may take.</summary>
    public string[] AllFxList() => BuilderVfxData.Instance.VfxKeys;
}
