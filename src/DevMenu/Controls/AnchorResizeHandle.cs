using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace DevMenu.Controls;

/// <summary>A handle that makes the lower edge of a panel follow the pointer.</summary>
public sealed class AnchorResizeHandle : Component, IDrag
{
    [Authored] public RectTransform RectTransform = null!;

    RectTransform ownRectTransform = null!;

    public void OnDrag(PointerEvent e)
    {
        // The pointer may leave the window; the handle and the panel's top bar must stay within reach.
        float highest = RectTransform.AnchorMax.Y - (Theme.BarHeight + ownRectTransform.Height) / Canvas.ScreenSize.Y;
        RectTransform.AnchorMin = RectTransform.AnchorMin with { Y = Math.Clamp(e.Position.Y / Screen.Height, 0, highest) };
    }

    protected override void OnCreated() => ownRectTransform = (RectTransform)Transform;
}
