using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit;

/// <summary>Offsets the sorting order of a canvas or renderer from that of the screen or popup that contains it.</summary>
public sealed class RelativeSortingOrder : Component
{
    /// <summary>Whether the enclosing item is looked up on each activation; for objects that move between items.</summary>
    [Authored] public bool isDynamic;

    [Authored] public int order;

    /// <summary>Adds one that <see cref="isDynamic"/> to an object of a template.</summary>
    public static void AddDynamic(SceneObject target, int order) => target.AddComponent<RelativeSortingOrder>(relative =>
    {
        relative.order = order;
        relative.isDynamic = true;
    });

    public void Apply(string layerName, int rootOrder)
    {
        if (GetComponent<Renderable>() is { } renderer)
        {
            renderer.SortingLayerName = layerName;
            renderer.SortingOrder = rootOrder + order;
        }
        else if (GetComponent<Canvas>() is { } canvas)
        {
            canvas.OverridesSorting = true;
            canvas.SortingLayerName = layerName;
            canvas.SortingOrder = rootOrder + order;
        }
    }

    protected override void OnEnabled() => Refresh();

    /// <summary>Looks up the enclosing item again, after a change of parent. Does nothing unless it <see cref="isDynamic"/>.</summary>
    public void Refresh()
    {
        if (!isDynamic) return;
        if (GetComponentInParent<UiScreen>() is { } screen) Apply(screen.SortingLayerName, screen.SortingOrder);
        else if (GetComponentInParent<UiPopup>() is { } popup) Apply(popup.SortingLayerName, popup.SortingOrder);
    }
}
