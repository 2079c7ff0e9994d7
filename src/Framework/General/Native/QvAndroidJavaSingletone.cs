using Engine;

namespace Modules.General.Native;

/// <summary>Calls the class of the native library that is named after T.</summary>
public static class QvAndroidJavaSingletone<T>
{
    static readonly PerWorld<string> className = new(() => "");
    static readonly PerWorld<NativeClass> instance = new(Find);

    /// <summary>Gives another name than T's own; it must come before the first call.</summary>
    public static void RegisterClassName(string name) => className.Value = name;

    public static void CallStatic(string methodName, params object?[] args) => instance.Value.Call(methodName, args);

    public static TReturnType? CallStatic<TReturnType>(string methodName, params object?[] args) =>
        instance.Value.Call(methodName, args) is TReturnType result ? result : default;

    static NativeClass Find()
    {
        string name = className.Value.Length > 0 ? className.Value : typeof(T).Name;
        return NativeClass.Find($"com.brindle.{name}.{name}");
    }
}
