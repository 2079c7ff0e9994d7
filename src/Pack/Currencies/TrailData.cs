using Engine;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>Where a currency trail is drawn. A null value leaves that setting as the trail's template has it.</summary>
[Authored]
public sealed class TrailData
{
    public int? trailLayer, trailSortingLayer, trailSortingOrder;

    internal void ApplyTo(SceneObject trail)
    {
        if (trailLayer is { } layer) trail.SetLayerRecursively(layer);
        foreach (var renderer in trail.GetComponentsInChildren<Renderable>(includeInactive: true))
        {
            renderer.SortingLayer = trailSortingLayer ?? renderer.SortingLayer;
            renderer.SortingOrder = trailSortingOrder ?? renderer.SortingOrder;
        }
    }
}
