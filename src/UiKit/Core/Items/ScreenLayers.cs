using Art.Controls;
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit;

/// <summary>What is drawn behind or in front of a screen's own canvas.</summary>
public static class ScreenLayers
{
    const int BackdropOrder = -2;

    /// <summary>
    /// Adds a background on a canvas of its own, just behind the screen's. Large turning rays have the screen's canvas redrawn in
    /// every frame, while this one stays cached.
    /// </summary>
    public static Surface CachedBackdrop(Transform screen, Action<Painter> paint)
    {
        var layer = Kit.Filling(screen, "Background");
        layer.AddComponent<Canvas>(canvas => canvas.OverridesSorting = true);
        SortAboveScreen(layer, BackdropOrder);
        return Kit.Backdrop(layer, paint);
    }

    /// <summary>Puts a renderer or canvas on the UI layer, with a sorting order that follows that of its screen.</summary>
    public static void SortAboveScreen(Component part, int order)
    {
        part.SceneObject.Layer = Layers.Interface;
        RelativeSortingOrder.AddDynamic(part.SceneObject, order);
    }
}
