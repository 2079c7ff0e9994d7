using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>Blurs what is behind the canvas, in proportion to the alpha of the graphic on the same object.</summary>
public sealed class BackgroundBlur : Component
{
    Canvas? canvas;

    protected override void OnEnabled()
    {
        canvas = Canvas.Of(Transform);
        canvas?.Dimmer = GetComponent<Graphic>();
    }

    protected override void OnDisabled() => canvas?.Dimmer = null;
}
