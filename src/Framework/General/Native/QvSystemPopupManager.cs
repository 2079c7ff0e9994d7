using Engine;
using static Modules.General.Native.QvAndroidButtonOnPopup;

namespace Modules.General.Native;

/// <summary>System popups with no, one or two buttons.</summary>
public static class QvSystemPopupManager
{
    const string NoSystemPopupManagerText = "QvSystemPopupManager: You need to Initialize() it first!";

    static readonly PerWorld<bool> isInitialized = new(() => false);

    public static void Initialize() => isInitialized.Value = true;

    /// <summary>Stays until it is hidden.</summary>
    public static void ShowPopupWithoutButtons(string? title, string? message) => Show(title, message, false);

    public static void HidePopupWithoutButtons()
    {
        CheckInitialization();
        QvActivity.HidePopup();
    }

    public static void ShowPopUp(string? title, string? message, string buttonTitle, Action? callback = null) =>
        Show(title, message, true, Button(buttonTitle, callback, ButtonIndex.Positive));

    public static void ShowPopUpWithTwoButtons(string? title, string? message, string firstButtonTitle, string secondButtonTitle,
        Action? firstButtonCallback = null, Action? secondButtonCallback = null, bool isVerticalLayout = true,
        bool isSecondButtonBold = true) =>
        Show(title, message, isSecondButtonBold, Button(firstButtonTitle, firstButtonCallback, ButtonIndex.Neutral),
            Button(secondButtonTitle, secondButtonCallback, ButtonIndex.Positive));

    static QvAndroidButtonOnPopup Button(string label, Action? callback, ButtonIndex index) =>
        new() { label = label, clickCallback = callback, index = index };

    static void Show(string? title, string? message, bool isBold, params QvAndroidButtonOnPopup[] buttons)
    {
        CheckInitialization();
        QvActivity.ShowPopup(OrEmpty(title), OrEmpty(message), false, buttons, isBold);
    }

    static string OrEmpty(string? text)
    {
        if (text == null) CustomDebug.LogWarning("Provided value is null");
        return text ?? "";
    }

    static void CheckInitialization()
    {
        if (!isInitialized.Value) throw new InvalidOperationException(NoSystemPopupManagerText);
    }
}
