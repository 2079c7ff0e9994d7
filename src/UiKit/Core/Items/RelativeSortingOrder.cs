using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit;

/// <summary>Keeps a canvas or renderer inside a screen or popup at a distance from that item's own order.</summary>
public sealed class RelativeSortingOrder : Component
{
    /// <summary>Looks up the item above whenever it becomes active; for what is moved between items.</summary>
    [Authored] public bool isDynamic;

    [Authored] public int order;

    public void Apply(string layerName, int rootOrder)
    {
        if (GetComponent<Renderable>() is { } drawn)
        {
            drawn.SortingLayerName = layerName;
            drawn.SortingOrder = rootOrder + order;
        }
        else if (GetComponent<Canvas>() is { } canvas)
        {
            canvas.OverridesSorting = true;
            canvas.SortingLayerName = layerName;
            canvas.SortingOrder = rootOrder + order;
        }
    }

    protected override void OnEnabled() => Refresh();

    /// <summary>Looks up the item above again, after a change of parent. Does nothing unless it <see cref="isDynamic"/>.</summary>
    public void Refresh()
    {
        if (!isDynamic) return;
        if (GetComponentInParent<UiScreen>() is { } screen) Apply(screen.SortingLayerName, screen.SortingOrder);
        else if (GetComponentInParent<UiPopup>() is { } popup) Apply(popup.SortingLayerName, popup.SortingOrder);
    }
}
