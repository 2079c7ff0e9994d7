using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>A temporary nested canvas that draws a UI element above its screen's dimmer.</summary>
sealed class SortingOverride
{
    Canvas? addedCanvas;
    int frameOfRemoval = -1;

    /// <param name="part">Left as it is if it has a canvas of its own.</param>
    /// <param name="order">Relative to the order of its root canvas.</param>
    public void Raise(SceneObject part, int order)
    {
        // A canvas that was removed in this frame is still found until the frame ends.
        if (part.GetComponent<Canvas>() != null && frameOfRemoval != Time.Frame) return;
        var screen = Canvas.Of(part.Transform)!.Root;
        part.Layer = Layers.Interface;
        addedCanvas = part.AddComponent<Canvas>(canvas =>
        {
            canvas.OverridesSorting = true;
            canvas.SortingLayerName = screen.SortingLayerName;
            canvas.SortingOrder = screen.SortingOrder + order;
        });
    }

    public void Restore()
    {
        if (addedCanvas == null) return;
        addedCanvas.OverridesSorting = false;
        EngineObject.Destroy(addedCanvas);
        addedCanvas = null;
        frameOfRemoval = Time.Frame;
    }
}
