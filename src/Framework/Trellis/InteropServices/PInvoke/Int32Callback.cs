using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Modules.Trellis.InteropServices.PInvoke;

/// <summary>A callback for native code: a context value, and a function of that value and an integer.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly unsafe struct Int32Callback(nint ptr, delegate* unmanaged[Cdecl]<nint, int, void> callback)
{
    public readonly nint ptr = ptr;
    public readonly delegate* unmanaged[Cdecl]<nint, int, void> callback = callback;

    /// <summary>For a function that needs no wrapper; it gets the context 0.</summary>
    public static Int32Callback ForStaticMethod(delegate* unmanaged[Cdecl]<nint, int, void> function) => new(0, function);

    public static implicit operator Int32Callback(Int32CallbackWrapperBase wrapper) =>
        (wrapper ?? throw new ArgumentNullException(nameof(wrapper))).GetCallback();
}

public abstract class Int32CallbackWrapperBase(CallbackWrapperOptions options) : CallbackWrapper(options)
{
    /// <summary>Delivers a call to the wrapper behind a context value, if there still is one.</summary>
    public static void Invoke(nint context, int value) => FromIntPtr<Int32CallbackWrapperBase>(context)?.OnInvoke(value);

    public unsafe Int32Callback GetCallback() => new(ToIntPtr(), &InvokeFromNative);

    protected abstract void OnInvoke(int value);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void InvokeFromNative(nint context, int value) => Guard(() => Invoke(context, value));
}

public class Int32CallbackWrapper(Action<int>? callback, CallbackWrapperOptions options = CallbackWrapperOptions.Default)
    : Int32CallbackWrapperBase(options)
{
    protected override void OnInvoke(int value) => callback?.Invoke(value);
}
