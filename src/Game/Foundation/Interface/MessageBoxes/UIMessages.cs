/// <summary>Shows the game's message boxes. Each call gives the box, or none if it has no template.</summary>
public sealed class UIMessages : UIMessagesBase
{
    public UIMessageBoxPiggyBankScreen? ShowUIMessageBoxPiggyBankScreen(
        Func<int> getCoinsInPiggyBankFunction, Func<int> getCoinsFunction, Action? onAddCoins) =>
        Show<UIMessageBoxPiggyBankScreen>(box => box.Init(getCoinsInPiggyBankFunction, getCoinsFunction, onAddCoins));

    public UIMessageBoxRewardForReturnScreen? ShowUIMessageBoxRewardForReturnScreen(Action? onClose) =>
        Show<UIMessageBoxRewardForReturnScreen>(box => box.Init(onClose));

    public UIMessageBoxSkipSublevelScreen? ShowUIMessageBoxSkipSublevelScreen(
        int level, int sublevel, Action? onContinue, Action? onSkip) =>
        Show<UIMessageBoxSkipSublevelScreen>(box => box.Init(level, sublevel, onContinue, onSkip));

    public UIMessageBoxFirstCartoon? ShowUIMessageBoxFirstCartoonScreenScreen(Action? onContinue) =>
        Show<UIMessageBoxFirstCartoon>(box => box.Init(onContinue));

    public UIMessageBoxSecondCartoon? ShowUIMessageBoxSecondCartoonScreenScreen(Action? onContinue) =>
        Show<UIMessageBoxSecondCartoon>(box => box.Init(onContinue));

    public UIMessageBoxTwoButtons? ShowUIMessageBoxTwoButtons(string caption, string text,
        string? button1Text, Action? onButton1ClickAction, string? button2Text, Action? onButton2ClickAction) =>
        Show<UIMessageBoxTwoButtons>(box => box.Init(caption, text, button1Text, onButton1ClickAction, button2Text, onButton2ClickAction));

    public UIMessageBoxesCollection? ShowMessageBoxesCollection() => Show<UIMessageBoxesCollection>(box => box.Init());

    T? Show<T>(Action<T> initialize) where T : UIMessageBox
    {
        if (CreateMessageBox<T>() is not { } box) return null;
        initialize(box);
        AddMessageBoxToStack(box);
        return box;
    }
}
