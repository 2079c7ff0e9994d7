/// <summary>The game's message stack. Each show method returns the box, or null if it has no template.</summary>
public sealed class UIMessages : UIMessagesBase
{
    /// <summary>
    /// Show runs this lambda on the new box before stacking it, so Init is done when the box is
    /// made visible. Without a template the lambda never runs and onContinue isn't called, so the
    /// caller must act on the null.
    /// </summary>
    public UIMessageBoxFirstCartoon? ShowUIMessageBoxFirstCartoonScreenScreen(Action? onContinue) =>
        Show<UIMessageBoxFirstCartoon>(box => box.Init(onContinue));

    public UIMessageBoxSecondCartoon? ShowUIMessageBoxSecondCartoonScreenScreen(Action? onContinue) =>
        Show<UIMessageBoxSecondCartoon>(box => box.Init(onContinue));

    /// <summary>
    /// Passing null as an action hides that button, which makes a box with one answer.
    /// </summary>
    public UIMessageBoxTwoButtons? ShowUIMessageBoxTwoButtons(string caption, string text,
        string? button1Text, Action? onButton1ClickAction, string? button2Text, Action? onButton2ClickAction) =>
        Show<UIMessageBoxTwoButtons>(box => box.Init(caption, text, button1Text, onButton1ClickAction, button2Text, onButton2ClickAction));

    public UIMessageBoxesCollection? ShowMessageBoxesCollection() => Show<UIMessageBoxesCollection>(box => box.Init());
}
