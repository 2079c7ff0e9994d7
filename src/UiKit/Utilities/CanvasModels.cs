using Engine;
using Engine.Rendering;

namespace Modules.UiKit;

/// <summary>Extensions for 3D models that are shown on a screen or popup.</summary>
public static class CanvasModels
{
    const int OrderAboveCanvas = 20;

    /// <summary>Moves a model to the UI layer and sorts its renderers in front of its canvas. Its size counts in canvas units.</summary>
    /// <param name="model">The root of the model.</param>
    /// <param name="canvasOrder">The sorting order of the canvas; 0 if the caller adds it later.</param>
    public static void DrawOverCanvas(this SceneObject model, int canvasOrder = 0)
    {
        model.SetLayer(Layers.Interface);
        foreach (var renderer in model.GetComponentsInChildren<Renderable>(includeInactive: true))
            renderer.SortingOrder += canvasOrder + OrderAboveCanvas;
    }
}
