using Engine;
using Engine.Interface;

namespace Tests;

/// <summary>Helpers that operate UI controls in tests.</summary>
static class ControlExtensions
{
    /// <summary>Sends a click event without hit testing. A control that is hidden or disabled ignores it.</summary>
    public static void SendClick(this IPointerClick control) => control.OnPointerClick(EventSystem.MakeEvent());

    /// <summary>Sends two clicks within one frame, which must never pay twice.</summary>
    public static void SendDoubleClick(this IPointerClick control)
    {
        control.SendClick();
        control.SendClick();
    }

    /// <summary>The screen position of a UI element's centre, in pixels.</summary>
    public static Vector2 ScreenCenter(this Component element) => (Canvas.Of(element.Transform)?.Camera ?? Canvas.SharedCamera)
        .WorldToScreen(((RectTransform)element.Transform).WorldCenter).AsVector2();
}
