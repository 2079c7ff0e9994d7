using Art.Controls;
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>What lies over what in a screen that mixes flat and solid things. All count from the screen's own order.</summary>
public static class Layering
{
    public const int Scenery = 1, Controls = 4, Actors = 5, Sparkles = 7, Header = 8, HeaderModels = 9, Fade = 12;

    /// <summary>A canvas that fills its parent and draws at an order of its own.</summary>
    public static RectTransform Sheet(Transform parent, string name, int order) => Kit.Filling(parent, name).Raised(order);

    /// <summary>Lets a part of the interface draw at an order of its own.</summary>
    public static RectTransform Raised(this RectTransform part, int order)
    {
        part.SceneObject.Layer = Layers.Interface;
        part.AddComponent<Canvas>(canvas =>
        {
            canvas.OverridesSorting = true;
            canvas.SortingOrder = order;
        });
        part.AddComponent<RelativeSortingOrder>(relative => (relative.order, relative.isDynamic) = (order, true));
        return part;
    }

    /// <summary>Puts a model or an effect among the canvases; its parts keep their order among themselves.</summary>
    public static T Lifted<T>(this T thing, int order = Sparkles) where T : Component
    {
        thing.SceneObject.SetLayer(Layers.Interface);
        foreach (var part in thing.GetComponentsInChildren<Renderable>(includeInactive: true))
        {
            part.SortingOrder += order;
            part.AddComponent<RelativeSortingOrder>(relative =>
            {
                relative.order = part.SortingOrder;
                relative.isDynamic = true;
            });
        }
        return thing;
    }
}
