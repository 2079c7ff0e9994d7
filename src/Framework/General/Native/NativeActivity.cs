using Engine.Hosting;
using Engine.Interface;

namespace Modules.General.Native;

/// <summary>What the phone's activity would do, done by the window and the engine's own popups.</summary>
sealed class NativeActivity : NativeClass
{
    SystemPopup? last;

    public NativeActivity()
    {
        Add("QvActivitySetCallbackChangeVisibleState", args =>
            Visibility.Changed += isVisible => ((CallbackProxy)args[0]!).OnCallback(isVisible));
        Add("QvActivityShowPopup", ShowPopup);
        Add("QvActivityHidePopup", _ => last?.Close());
    }

    /// <summary>
    /// Title, message, whether it can be cancelled, three labels, the callbacks of their buttons, whether the first is bold.
    /// </summary>
    void ShowPopup(object?[] args)
    {
        object?[] callbacks = args[4..7];
        last = SystemPopup.Show((string)args[0]!, (string)args[1]!, (string?[])args[3]!, Answer, (bool)args[2]!, (bool)args[7]!);

        void Answer(int place)
        {
            if (place != SystemPopup.Dismissed) ((CallbackProxy?)callbacks[place])?.OnCallback();
        }
    }
}
