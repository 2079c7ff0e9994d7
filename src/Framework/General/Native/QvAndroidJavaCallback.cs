using Engine;

namespace Modules.General.Native;

public static class QvAndroidJavaCallback
{
    /// <summary>
    /// Wraps a callback of any signature for the native library. Below 0 it runs at once, or as soon as the main thread
    /// can take it; from 0 on it runs after that many seconds, whether or not game time stands still.
    /// </summary>
    public static CallbackProxy ProxyCallback(Delegate? callback, float time = -1) => new(callback, time);
}

/// <summary>What the native library holds of a callback. Calls may come from any thread; they reach the main thread.</summary>
public sealed class CallbackProxy(Delegate? callback, float time)
{
    public void OnCallback(params object?[] args)
    {
        if (callback == null) return;
        if (time >= 0) Scheduler.Instance.CallMethodWithDelay(this, Call, time, isNeedUnscaledDeltaTime: true);
        else if (MainThread.IsCurrent) Call();
        else MainThread.Post(Call);

        void Call() => callback.DynamicInvoke(args);
    }
}
