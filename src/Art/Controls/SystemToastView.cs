/*
 * Shows a message in a pill that Build creates empty and Show resizes to the measured text before
 * popping it in.
 */
using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>A dark pill near the bottom of the screen, as large as its text.</summary>
public sealed class SystemToastView : Component, ISystemToastView
{
    const float LongestLine = 560, Padding = 22, AboveBottom = 190;

    [Authored] public RectTransform Pill { get; set; } = null!;

    [Authored] public Label Text { get; set; } = null!;

    internal static SceneObject Build()
    {
        var root = RectTransform.Make("Toast").Fill();
        var pill = Kit.Panel(Kit.DesignFrame(root), static paint => paint.Box(paint.Area, Padding, Palette.Night), name: "Pill");
        // Lets presses reach the controls beneath the pill.
        pill.IsHitTestable = false;
        pill.Rect.At(Anchors.Bottom, 0, AboveBottom);
        var text = Kit.Text(pill.Transform, "", TextStyles.Body.In(Palette.Cream));
        text.Rect.Fill(Padding);
        text.Wraps = true;
        return root.AddComponent<SystemToastView>(view =>
        {
            view.Pill = pill.Rect;
            view.Text = text;
        }).SceneObject;
    }

    public void Show(string text)
    {
        Text.Text = text;
        // The label fills the pill less its padding, so the pill must outgrow the text: 300 by 40
        // becomes 366 by 84.
        Pill.SizeDelta = Text.Measure(LongestLine) + new Vector2(3 * Padding, 2 * Padding);
        Pill.PopIn();
    }
}
