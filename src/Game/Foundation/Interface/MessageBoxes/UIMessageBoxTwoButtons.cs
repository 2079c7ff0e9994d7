/*
 * Fills a box with a caption, a text and up to two buttons, each of which closes the box before it
 * runs its own action.
 */
using Engine;
using Engine.Interface;

/// <summary>A question with one or two answers.</summary>
public sealed class UIMessageBoxTwoButtons : UIMessageBox
{
    [Authored] public Label caption = null!, text = null!;
    [Authored] public Button button1 = null!, button2 = null!;
    [Authored] public Label button1Caption = null!, button2Caption = null!;

    /// <summary>A button whose action is null is hidden.</summary>
    public void Init(string caption, string text, string? button1Text, Action? onButton1ClickAction,
        string? button2Text, Action? onButton2ClickAction)
    {
        this.caption.Text = caption;
        this.text.Text = text;
        Prepare(button1, button1Caption, button1Text, onButton1ClickAction);
        Prepare(button2, button2Caption, button2Text, onButton2ClickAction);
    }

    void Prepare(Button button, Label label, string? buttonText, Action? action)
    {
        label.Text = buttonText ?? "";
        // The action decides, not the text: a button with a text but a null action stays hidden,
        // and one with an action but a null text shows an empty label.
        button.SceneObject.SetActive(action != null);
        button.Clicked += () =>
        {
            Close();
            action?.Invoke();
        };
    }
}
