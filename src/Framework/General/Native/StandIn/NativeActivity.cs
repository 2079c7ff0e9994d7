using Engine.Hosting;
using Engine.Interface;
using static Modules.General.Native.QvActivity;
using static Modules.General.Native.QvAndroidJavaCallback;

namespace Modules.General.Native;

/// <summary>The desktop's native activity class, implemented with the window and the engine's system popups.</summary>
[NativeClassName("com.brindle.QvActivity.QvActivity")]
sealed class NativeActivity : NativeClass
{
    readonly Stack<SystemPopup> popupsWithoutButtons = new();
    CallbackProxy? onVisibilityChanged;

    public NativeActivity()
    {
        Visibility.Changed += isVisible => onVisibilityChanged?.OnCallback(isVisible);
        Add(METHOD_CALLBACK_CHANGE_VISIBLE_STATE, args => { onVisibilityChanged = (CallbackProxy?)args[0]; });
        Add(METHOD_SHOW_POPUP, ShowPopup);
        Add(METHOD_HIDE_POPUP, HidePopupWithoutButtons);
        Add(METHOD_SHOW_TOAST, args => SystemToast.Show((string?)args[0] ?? ""));

        // This library keeps no log of its own, and no store installs the game: there is neither an update nor a referrer.
        Add(METHOD_DEBUG_ENABLE, static _ => { });
        Add(METHOD_PROCESS_REFERRER, static _ => { });
        Add(METHOD_IS_NEED_TO_UPDATE, static _ => false);
        Add(METHOD_IS_REFERRER_INFO_VALID, static _ => false);
        Add(METHOD_GET_REFERRER_SCHEME, static _ => null);
        Add(METHOD_GET_REFERRER_INFO, static _ => null);
        Add(METHOD_GET_REFERRER_STRING, static _ => null);
    }

    /// <summary>
    /// The arguments are the title, the message, isCancelable, the three labels, the three button callbacks and isBoldAcceptButton.
    /// </summary>
    void ShowPopup(object?[] args)
    {
        var labels = (string?[])args[3]!;
        object?[] callbacks = args[4..7];
        bool isCancelable = (bool)args[2]!;
        var popup = SystemPopup.Show((string)args[0]!, (string)args[1]!, labels, OnClosed, isCancelable, (bool)args[7]!);
        if (!isCancelable && labels.All(label => label == null)) popupsWithoutButtons.Push(popup);

        void OnClosed(int buttonIndex)
        {
            if (buttonIndex != SystemPopup.Dismissed) ((CallbackProxy?)callbacks[buttonIndex])?.OnCallback();
        }
    }

    void HidePopupWithoutButtons(object?[] args)
    {
        if (popupsWithoutButtons.TryPop(out var popup)) popup.Close();
    }
}
