using Art.Controls;
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The draw order within a screen that mixes UI, 3D models and particles. All orders are relative to the screen's own.</summary>
public static class SortingOrders
{
    public const int Scenery = 1, Controls = 4, Actors = 5, Effects = 7, Header = 8, HeaderModels = 9, Dimmer = 12;

    /// <summary>A nested canvas that fills its parent and has its own sorting order.</summary>
    public static RectTransform AddCanvas(Transform parent, string name, int order) => Kit.Filling(parent, name).WithOwnCanvas(order);

    /// <summary>Gives a UI element a nested canvas with its own sorting order.</summary>
    public static RectTransform WithOwnCanvas(this RectTransform element, int order)
    {
        element.AddComponent<Canvas>(canvas =>
        {
            canvas.OverridesSorting = true;
            canvas.SortingOrder = order;
        });
        ScreenLayers.SortAboveScreen(element, order);
        return element;
    }

    /// <summary>Sorts a model or a particle system among the canvases. Its renderers keep their order among themselves.</summary>
    public static T SortedAt<T>(this T root, int order) where T : Component
    {
        root.SceneObject.SetLayer(Layers.Interface);
        foreach (var renderer in root.GetComponentsInChildren<Renderable>(includeInactive: true))
        {
            renderer.SortingOrder += order;
            ScreenLayers.SortAboveScreen(renderer, renderer.SortingOrder);
        }
        return root;
    }

    /// <summary>Sorts a particle system at <see cref="Effects"/>.</summary>
    public static Particles AboveControls(this Particles effect) => effect.SortedAt(Effects);
}
