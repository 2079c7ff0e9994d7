/*
 * Shows a captioned text field and hands its text to the callback when an edit ends.
 */
using Engine;
using Engine.Interface;

namespace DevMenu;

public sealed class UIInputWidget : Component
{
    [Authored] public Label label = null!;

    /// <summary>The hint in the empty field.</summary>
    [Authored] public Label defaultValue = null!;
    [Authored] public InputField inputField = null!;

    public void Init(string label, string? defaultValue, Action<string>? setValue)
    {
        this.label.Text = label;
        // Without a default the placeholder keeps the text it has in the template.
        if (!string.IsNullOrEmpty(defaultValue)) this.defaultValue.Text = defaultValue;
        inputField.Ended += setValue;
    }
}
