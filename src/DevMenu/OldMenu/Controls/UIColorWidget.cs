/*
 * Joins a colour picker and an alpha slider, so that a change of either is written to the other.
 * Init gives both their starting values before it attaches the handlers that join them.
 */
using Engine;
using Engine.Interface;
using UaMenu.Constants;

namespace DevMenu;

public sealed class UIColorWidget : Component
{
    [Authored] public ColorPicker colorPicker = null!;
    [Authored] public Label label = null!;
    [Authored] public UISliderWidget alphaSlider = null!;

    /// <summary>Setting it adds a listener to the picker.</summary>
    public Action<Color>? OnColorChanged { set => colorPicker.Changed += value; }

    public Color CurrentColor { set => colorPicker.Color = value; }

    public string Label { set => label.Text = value; }

    public void Init(string label, Color currentColor, Action<Color>? onChange = null)
    {
        Label = label;
        CurrentColor = currentColor;
        // Attached after the colour is set, so the starting colour is not reported.
        OnColorChanged = onChange;
        alphaSlider.Init(Labels.AlphaChannel, currentColor.A, 0, 1, OnChangeAlpha);
        OnColorChanged = color => alphaSlider.slider.Value = color.A;
    }

    void OnChangeAlpha(float alpha) => colorPicker.Alpha = alpha;
}
