using Engine;
using static Modules.General.Native.QvAndroidButtonOnPopup;

namespace Modules.General.Native;

/// <summary>System popups with no, one or two buttons.</summary>
public static class QvSystemPopupManager
{
    public const string NoSystemPopupManagerText = "QvSystemPopupManager: You need to Initialize() it first!";

    static readonly PerWorld<bool> isInitialized = new(() => false);
    static readonly PerWorld<Dictionary<string, Action>> sendersCallback = new(() => []);

    /// <summary>The entry through which a popup reports the key of the pressed button.</summary>
    public delegate void QvSystemPopupManagerDelegate(string callbackName);

    public static void Initialize() => isInitialized.Value = true;

    /// <summary>Stays until it is hidden.</summary>
    public static void ShowPopupWithoutButtons(string? title, string? message) => Show(title, message, false);

    public static void HidePopupWithoutButtons()
    {
        CheckInitialization();
        QvActivity.HidePopup();
    }

    public static void ShowPopUp(string? title, string? message, string buttonTitle, Action? callback = null) =>
        Show(title, message, true, (buttonTitle, callback, ButtonIndex.Positive));

    public static void ShowPopUpWithTwoButtons(string? title, string? message, string firstButtonTitle, string secondButtonTitle,
        Action? firstButtonCallback = null, Action? secondButtonCallback = null, bool isVerticalLayout = true,
        bool isSecondButtonBold = true) =>
        Show(title, message, isSecondButtonBold, (firstButtonTitle, firstButtonCallback, ButtonIndex.Neutral),
            (secondButtonTitle, secondButtonCallback, ButtonIndex.Positive));

    static void Show(string? title, string? message, bool isBold, params (string Label, Action? Callback, ButtonIndex Index)[] buttons)
    {
        CheckInitialization();
        string[] keys = [.. buttons.Select(button => CheckCallback(button.Callback))];
        QvSystemPopupManagerDelegate onPressed = pressedKey =>
        {
            foreach (string key in keys) if (key != pressedKey) sendersCallback.Value.Remove(key);
            PopUpManagerCallback(pressedKey);
        };
        var nativeButtons = buttons.Zip(keys, (button, key) =>
            new QvAndroidButtonOnPopup { label = button.Label, index = button.Index, clickCallback = () => onPressed(key) });
        QvActivity.ShowPopup(OrEmpty(title), OrEmpty(message), false, [.. nativeButtons], isBold);
    }

    /// <summary>Registers a button's callback and returns its key; empty for no callback.</summary>
    static string CheckCallback(Action? callback)
    {
        if (callback == null) return "";
        string key = Guid.NewGuid().ToString();
        sendersCallback.Value.Add(key, callback);
        return key;
    }

    static void PopUpManagerCallback(string callbackName)
    {
        if (sendersCallback.Value.Remove(callbackName, out var callback)) callback();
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
