/*
 * Shows a slider with its caption, limits and current value, and passes changes on to a callback.
 */
using Engine;
using Engine.Interface;

namespace DevMenu;

public sealed class UISliderWidget : Component
{
    const string Format = "0.0";

    [Authored] public Slider slider = null!;
    [Authored] public Label labelText = null!, minValue = null!, maxValue = null!, sliderValue = null!;

    public void Init(string label, float value, float minValue, float maxValue, Action<float>? setValue)
    {
        // The range goes first, so that the value meets the new limits.
        slider.SetRange(minValue, maxValue);
        slider.Value = value;
        labelText.Text = label;
        this.minValue.Text = minValue.ToString(Format);
        this.maxValue.Text = maxValue.ToString(Format);
        // Read back from the slider, to show what it really holds.
        sliderValue.Text = slider.Value.ToString(Format);
        // Attached last: the starting value isn't reported.
        slider.Changed += changed =>
        {
            sliderValue.Text = changed.ToString(Format);
            setValue?.Invoke(changed);
        };
    }
}
