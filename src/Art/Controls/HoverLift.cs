using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>The hover effect of cards and images that have no <see cref="BlockFace"/>: they rise a little under the mouse.</summary>
public sealed class HoverLift : Component, IPointerEnter, IPointerExit
{
    const float Rise = 9;

    /// <summary>The rectangle that moves. This object itself stays in place, so that the pointer doesn't lose it.</summary>
    [Authored] public RectTransform Lifted = null!;

    bool isHovered;
    float fraction;

    public void OnPointerEnter(PointerEvent e) => isHovered = !Pointers.Get(e.PointerId).IsTouch;

    public void OnPointerExit(PointerEvent e) => isHovered = false;

    protected override void OnFrame() => Show(Motion.Hover(fraction, isHovered));

    protected override void OnDisabled()
    {
        isHovered = false;
        Show(0);
    }

    void Show(float next)
    {
        if (next == fraction) return;
        Lifted.AnchoredPosition += new Vector2(0, (next - fraction) * Rise);
        fraction = next;
    }
}
