using Engine;
using Engine.Rendering;

namespace Modules.UiKit;

/// <summary>Actors and other things of the world that stand on a screen or popup.</summary>
public static class StandingThings
{
    const int AboveCanvas = 20;

    /// <summary>Lets a thing be drawn before the canvas that it belongs to. Its size counts in units of that canvas.</summary>
    /// <param name="thing">With all below it.</param>
    /// <param name="canvasOrder">The sorting order of the canvas, where nobody adds it later.</param>
    public static void StandOnScreen(this SceneObject thing, int canvasOrder = 0)
    {
        thing.SetLayer(Layers.Interface);
        foreach (var drawn in thing.GetComponentsInChildren<Renderable>(includeInactive: true)) drawn.SortingOrder += canvasOrder + AboveCanvas;
    }
}
