using Engine;

namespace Modules.General.Native;

/// <summary>
/// Wraps callbacks for the native library, with one overload for each signature of its callback interface. A time below 0 (or NaN)
/// runs the callback at once on the calling thread; from 0 on it runs on the main thread after that many unscaled seconds.
/// </summary>
public static class QvAndroidJavaCallback
{
    public static CallbackProxy ProxyCallback(Action? callback, float time = -1) => Wrap(callback, time);
    public static CallbackProxy ProxyCallback(Action<string>? callback, float time = -1) => Wrap(callback, time);
    public static CallbackProxy ProxyCallback(Action<string, bool>? callback, float time = -1) => Wrap(callback, time);
    public static CallbackProxy ProxyCallback(Action<string, int>? callback, float time = -1) => Wrap(callback, time);
    public static CallbackProxy ProxyCallback(Action<string, string>? callback, float time = -1) => Wrap(callback, time);
    public static CallbackProxy ProxyCallback(Action<string, string, bool, bool>? callback, float time = -1) => Wrap(callback, time);
    public static CallbackProxy ProxyCallback(Action<bool>? callback, float time = -1) => Wrap(callback, time);
    public static CallbackProxy ProxyCallback(Action<int>? callback, float time = -1) => Wrap(callback, time);
    public static CallbackProxy ProxyCallback(Action<string, string, string, int>? callback, float time = -1) => Wrap(callback, time);
    public static CallbackProxy ProxyCallback(Action<string, string, int>? callback, float time = -1) => Wrap(callback, time);
    public static CallbackProxy ProxyCallback(Action<string, string, int, int>? callback, float time = -1) => Wrap(callback, time);
    public static CallbackProxy ProxyCallback(Action<int, bool>? callback, float time = -1) => Wrap(callback, time);
    public static CallbackProxy ProxyCallback(Action<string[]>? callback, float time = -1) => Wrap(callback, time);
    public static CallbackProxy ProxyCallback(Action<int, string, string>? callback, float time = -1) => Wrap(callback, time);
    public static CallbackProxy ProxyCallback(Action<int, string>? callback, float time = -1) => Wrap(callback, time);
    public static CallbackProxy ProxyCallback(Action<int, int, string>? callback, float time = -1) => Wrap(callback, time);
    public static CallbackProxy ProxyCallback(Action<int, int, string, string>? callback, float time = -1) => Wrap(callback, time);
    public static CallbackProxy ProxyCallback(Action<int, int, int, string>? callback, float time = -1) => Wrap(callback, time);
    public static CallbackProxy ProxyCallback(Action<int, int, int, string, string>? callback, float time = -1) => Wrap(callback, time);

    static CallbackProxy Wrap(Delegate? callback, float time)
    {
        CallbackProxy proxy = null!;
        ThreadDispatcher.CheckThreadAttach(() => proxy = new CallbackProxy(callback, time));
        return proxy;
    }

    /// <summary>The object that a native class holds in place of a callback.</summary>
    public sealed class CallbackProxy
    {
        public const string BRINDLE_INTERFACE_CALLBACK = "com.brindle.QvActivity.IBrindleCallback";

        static readonly PerWorld<SceneObject?> dummyObject = new(() => null);

        readonly QvAndroidCallback proxyCallback = new();

        public CallbackProxy(Delegate? callback, float time)
        {
            // Scene objects can be made on the main thread only.
            if (dummyObject.Value == null && MainThread.IsCurrent) dummyObject.Value = new SceneObject("AndroidCallbacksDummy");
            proxyCallback.Setup(callback, time);
        }

        /// <summary>The target under which deferred deliveries are scheduled. It may be null or destroyed.</summary>
        internal static SceneObject? DummyObject => dummyObject.Value;

        public void OnCallback() => proxyCallback.DynamicInvoke([]);
        public void OnCallback(string? first) => proxyCallback.DynamicInvoke([first]);
        public void OnCallback(string? first, bool second) => proxyCallback.DynamicInvoke([first, second]);
        public void OnCallback(string? first, int second) => proxyCallback.DynamicInvoke([first, second]);
        public void OnCallback(string? first, string? second) => proxyCallback.DynamicInvoke([first, second]);
        public void OnCallback(string? first, string? second, bool third, bool fourth) =>
            proxyCallback.DynamicInvoke([first, second, third, fourth]);
        public void OnCallback(bool first) => proxyCallback.DynamicInvoke([first]);
        public void OnCallback(int first) => proxyCallback.DynamicInvoke([first]);
        public void OnCallback(string? first, string? second, string? third, int fourth) =>
            proxyCallback.DynamicInvoke([first, second, third, fourth]);
        public void OnCallback(string? first, string? second, int third) => proxyCallback.DynamicInvoke([first, second, third]);
        public void OnCallback(string? first, string? second, int third, int fourth) =>
            proxyCallback.DynamicInvoke([first, second, third, fourth]);
        public void OnCallback(int first, bool second) => proxyCallback.DynamicInvoke([first, second]);
        public void OnCallback(string?[]? first) => proxyCallback.DynamicInvoke([first]);
        public void OnCallback(int first, string? second, string? third) => proxyCallback.DynamicInvoke([first, second, third]);
        public void OnCallback(int first, string? second) => proxyCallback.DynamicInvoke([first, second]);
        public void OnCallback(int first, int second, string? third) => proxyCallback.DynamicInvoke([first, second, third]);
        public void OnCallback(int first, int second, string? third, string? fourth) =>
            proxyCallback.DynamicInvoke([first, second, third, fourth]);
        public void OnCallback(int first, int second, int third, string? fourth) =>
            proxyCallback.DynamicInvoke([first, second, third, fourth]);
        public void OnCallback(int first, int second, int third, string? fourth, string? fifth) =>
            proxyCallback.DynamicInvoke([first, second, third, fourth, fifth]);
    }
}
