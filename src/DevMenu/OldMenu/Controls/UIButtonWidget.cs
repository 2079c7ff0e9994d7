/*
 * Fills a button row with its caption, the button's text and the click handler.
 */
using Engine;
using Engine.Interface;

namespace DevMenu;

public sealed class UIButtonWidget : Component
{
    [Authored] public Label label = null!, text = null!;
    [Authored] public Button button = null!;

    public void Init(string label, string text, Action? onClick)
    {
        this.label.Text = label;
        this.text.Text = text;
        // Adds to the handlers, so Init should run once.
        button.Clicked += onClick;
    }
}
