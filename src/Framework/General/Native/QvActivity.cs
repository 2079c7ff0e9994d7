using Engine;

namespace Modules.General.Native;

/// <summary>The facade of the native library's activity: system popups, toasts, referrer data and visibility changes.</summary>
public sealed class QvActivity
{
    public const string METHOD_DEBUG_ENABLE = "QvActivitySetDebugEnable";
    public const string METHOD_CALLBACK_CHANGE_VISIBLE_STATE = "QvActivitySetCallbackChangeVisibleState";
    public const string METHOD_SHOW_TOAST = "QvActivityShowToast";
    public const string METHOD_SHOW_POPUP = "QvActivityShowPopup";
    public const string METHOD_IS_NEED_TO_UPDATE = "QvActivityIsNeedToUpdate";
    public const string METHOD_PROCESS_REFERRER = "QvActivityProcessReferrer";
    public const string METHOD_IS_REFERRER_INFO_VALID = "QvActivityGetIsReferrerInfoValid";
    public const string METHOD_GET_REFERRER_SCHEME = "QvActivityGetReferrerScheme";
    public const string METHOD_GET_REFERRER_INFO = "QvActivityGetReferrerInfo";
    public const string METHOD_GET_REFERRER_STRING = "QvActivityGetReferrerString";
    internal const string METHOD_HIDE_POPUP = "QvActivityHidePopup";

    static readonly PerWorld<Action<bool>?> callbackChangeVisibleState = new(() => null);

    QvActivity() { }

    /// <summary>
    /// Raised with false as soon as the game is hidden, and with true at the scheduler's next step after it is visible again.
    /// </summary>
    public static event Action<bool>? OnChangeVisibleState
    {
        add
        {
            if (callbackChangeVisibleState.Value == null)
                Call(METHOD_CALLBACK_CHANGE_VISIBLE_STATE, QvAndroidJavaCallback.ProxyCallback(InvokeOnChangeVisibleState));
            callbackChangeVisibleState.Value += value;
        }
        remove => callbackChangeVisibleState.Value -= value;
    }

    public static bool IsNeedUpdate => Call<bool>(METHOD_IS_NEED_TO_UPDATE);

    public static bool IsReferrerInfoValid => Call<bool>(METHOD_IS_REFERRER_INFO_VALID);

    public static string? ReferrerScheme => Call<string>(METHOD_GET_REFERRER_SCHEME);

    public static string? ReferrerInfo => Call<string>(METHOD_GET_REFERRER_INFO);

    public static string? ReferrerString => Call<string>(METHOD_GET_REFERRER_STRING);

    public static void ProcessReferrer() => Call(METHOD_PROCESS_REFERRER);

    public static void SetDebugEnable(bool isEnabled) => Call(METHOD_DEBUG_ENABLE, isEnabled);

    public static void ShowToast(string text) => Call(METHOD_SHOW_TOAST, text);

    /// <summary>
    /// Shows a system popup with up to three buttons; of two with one index the later counts. A popup without buttons that isn't cancelable
    /// stays until it is hidden.
    /// </summary>
    public static void ShowPopup(string title, string message, bool isCancelable, QvAndroidButtonOnPopup[]? buttons,
        bool isBoldAcceptButton = true)
    {
        CustomDebug.Log($"ShowPopup {title}: {message}");
        var indices = Enum.GetValues<QvAndroidButtonOnPopup.ButtonIndex>();
        string?[] labels = new string?[indices.Length];
        var callbacks = new QvAndroidJavaCallback.CallbackProxy?[indices.Length];
        foreach (var button in buttons ?? [])
        {
            if (!indices.Contains(button.index)) continue;
            labels[(int)button.index] = button.label;
            callbacks[(int)button.index] = QvAndroidJavaCallback.ProxyCallback(button.clickCallback);
        }
        Call(METHOD_SHOW_POPUP, title, message, isCancelable, labels, callbacks[0], callbacks[1], callbacks[2], isBoldAcceptButton);
    }

    /// <summary>Closes the newest popup that the player has no way to close.</summary>
    internal static void HidePopup() => Call(METHOD_HIDE_POPUP);

    static void Call(string method, params object?[] args) => QvAndroidJavaSingletone<QvActivity>.CallStatic(method, args);

    static T? Call<T>(string method) => QvAndroidJavaSingletone<QvActivity>.CallStatic<T>(method);

    static void InvokeOnChangeVisibleState(bool isVisible)
    {
        if (callbackChangeVisibleState.Value == null) return;
        if (!isVisible) callbackChangeVisibleState.Value(false);
        else Scheduler.Instance.CallMethodWithDelay(Scheduler.Instance, () => callbackChangeVisibleState.Value?.Invoke(true), 0);
    }
}

/// <summary>One button of a system popup.</summary>
public struct QvAndroidButtonOnPopup
{
    public string label;
    public Action? clickCallback;
    public ButtonIndex index;

    public enum ButtonIndex { Positive = 0, Negative = 1, Neutral = 2 }
}
