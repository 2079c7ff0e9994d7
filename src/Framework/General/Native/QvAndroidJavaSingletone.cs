using Engine;

namespace Modules.General.Native;

/// <summary>Static calls on the native library's class that is named after T. Errors of the native side reach the caller.</summary>
public static class QvAndroidJavaSingletone<T>
{
    static readonly PerWorld<string> className = new(() => "");
    static readonly PerWorld<NativeClass> instance = new(Resolve);

    /// <summary>The class handle, resolved at the first use.</summary>
    public static NativeClass Instance => instance.Value;

    /// <summary>Sets another class name than T's own. It has no effect after the first call.</summary>
    public static void RegisterClassName(string name) => className.Value = name;

    public static void CallStatic(string methodName, params object?[] args) =>
        ThreadDispatcher.CheckThreadAttach(() => Instance.Call(methodName, args));

    /// <exception cref="InvalidCastException">The method returned another type.</exception>
    public static TReturnType? CallStatic<TReturnType>(string methodName, params object?[] args)
    {
        TReturnType? result = default;
        ThreadDispatcher.CheckThreadAttach(() => result = Instance.Call<TReturnType>(methodName, args));
        return result;
    }

    static NativeClass Resolve()
    {
        string name = string.IsNullOrEmpty(className.Value) ? typeof(T).Name : className.Value;
        NativeClass found = null!;
        ThreadDispatcher.CheckThreadAttach(() => found = NativeClass.Find($"com.brindle.{name}.{name}"));
        return found;
    }
}
