/*
 * Each method builds a tween from a getter and a setter of one property, and ties it to its
 * element with WithTarget.
 */
namespace Engine.Interface;

/// <summary>Tweens for UI elements. Durations are in seconds.</summary>
public static class InterfaceTweens
{
    public static Tween AnchoredMoveTo(this RectTransform it, Vector2 position, float seconds) =>
        Tween.Value(() => it.AnchoredPosition, value => it.AnchoredPosition = value, position, seconds).WithTarget(it);

    public static Tween FadeTo(this CanvasGroup it, float alpha, float seconds) =>
        Tween.Value(() => it.Alpha, value => it.Alpha = value, alpha, seconds).WithTarget(it);

    /// <summary>
    /// Sets only the alpha of Color, so its RGB may change meanwhile; a Label repaints at each step
    /// that changes it.
    /// </summary>
    public static Tween FadeTo(this Graphic it, float alpha, float seconds) =>
        Tween.Value(() => it.Alpha, value => it.Alpha = value, alpha, seconds).WithTarget(it);

    /// <summary>
    /// Writes alpha too, so a FadeTo running on the same graphic would compete with it.
    /// </summary>
    public static Tween ColorTo(this Graphic it, Color color, float seconds) =>
        Tween.Value(() => it.Color, value => it.Color = (Color)value, color, seconds).WithTarget(it);

    /// <summary>
    /// The Fill setter clamps to 0 to 1 and repaints the image whenever the value changes.
    /// </summary>
    public static Tween FillTo(this Image it, float fill, float seconds) =>
        Tween.Value(() => it.Fill, value => it.Fill = value, fill, seconds).WithTarget(it);
}
