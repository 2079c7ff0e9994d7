using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>A static background graphic: sheets, frames, grooves, glows.</summary>
public sealed class Surface : Graphic
{
    [Authored] Action<Painter>? paintCallback;

    /// <summary>The paint callback. It must be stateless, since all instances of a template share it.</summary>
    public Action<Painter>? PaintCallback
    {
        get => paintCallback;
        set
        {
            paintCallback = value;
            Repaint();
        }
    }

    protected override void Paint(Painter painter) => paintCallback?.Invoke(painter);
}
