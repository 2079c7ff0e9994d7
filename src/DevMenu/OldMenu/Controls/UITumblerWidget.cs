/*
 * Flips a stored state at each click, shows it by two indicators and the background colour, then
 * reports it.
 */
using Engine;
using Engine.Interface;

namespace DevMenu;

public sealed class UITumblerWidget : Component
{
    [Authored] public Button button = null!;
    [Authored] public Image background = null!;
    [Authored] public Label label = null!;
    [Authored] public SceneObject onIndicator = null!, offIndicator = null!;
    [Authored] public Color onColor, offColor;

    bool isEnabled;

    public void Init(string label, bool isEnabled, Action<bool>? onChange)
    {
        this.label.Text = label;
        // Set directly, so the starting state is not reported.
        SetState(isEnabled);
        button.Clicked += () =>
        {
            // Reads the field: the parameter of the same name would keep its starting value.
            SetState(!this.isEnabled);
            onChange?.Invoke(this.isEnabled);
        };
    }

    void SetState(bool isOn)
    {
        isEnabled = isOn;
        onIndicator.SetActive(isOn);
        offIndicator.SetActive(!isOn);
        background.Color = isOn ? onColor : offColor;
    }
}
