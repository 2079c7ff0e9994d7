using Engine.Hosting;

namespace Modules.General.Native;

/// <summary>What the phone's activity would do, done by the window.</summary>
sealed class NativeActivity : NativeClass
{
    public NativeActivity()
    {
        Add("QvActivitySetCallbackChangeVisibleState", args => Visibility.Changed += isVisible => ((CallbackProxy)args[0]!).OnCallback(isVisible));
    }
}
