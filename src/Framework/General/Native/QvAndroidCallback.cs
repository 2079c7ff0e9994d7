using System.Reflection;
using System.Runtime.ExceptionServices;

namespace Modules.General.Native;

/// <summary>A callback of any signature, and when the native library's calls reach it.</summary>
public sealed class QvAndroidCallback
{
    float time;

    public Delegate? ProxyCallback { get; private set; }

    /// <param name="t">Unscaled seconds until delivery on the main thread; below 0 or NaN delivers at once, on the calling thread.</param>
    public void Setup(Delegate? callback, float t)
    {
        ProxyCallback = callback;
        time = t;
    }

    /// <summary>Delivers the arguments. Arguments that don't fit throw where the callback would run.</summary>
    public void DynamicInvoke(object?[] args)
    {
        if (ProxyCallback is not { } callback) return;
        if (time >= 0)
        {
            object target = (object?)QvAndroidJavaCallback.CallbackProxy.DummyObject ?? this;
            Scheduler.Instance.CallMethodWithDelay(target, () => Invoke(callback, args), time, isNeedUnscaledDeltaTime: true);
        }
        else
        {
            Invoke(callback, args);
        }
    }

    static void Invoke(Delegate callback, object?[] args)
    {
        try
        {
            callback.DynamicInvoke(args);
        }
        catch (TargetInvocationException wrapper) when (wrapper.InnerException != null)
        {
            ExceptionDispatchInfo.Throw(wrapper.InnerException);
        }
    }
}
