using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Modules.Trellis.InteropServices.PInvoke;

/// <summary>A callback for native code: a context value, and a function of that value and a flag (an integer, true unless 0).</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly unsafe struct BooleanCallback(nint ptr, delegate* unmanaged[Cdecl]<nint, int, void> callback)
{
    public readonly nint ptr = ptr;
    public readonly delegate* unmanaged[Cdecl]<nint, int, void> callback = callback;

    /// <summary>For a function that needs no wrapper; it gets the context 0.</summary>
    public static BooleanCallback ForStaticMethod(delegate* unmanaged[Cdecl]<nint, int, void> function) => new(0, function);

    public static implicit operator BooleanCallback(BooleanCallbackWrapperBase wrapper) =>
        (wrapper ?? throw new ArgumentNullException(nameof(wrapper))).GetCallback();
}

public abstract class BooleanCallbackWrapperBase(CallbackWrapperOptions options) : CallbackWrapper(options)
{
    /// <summary>Delivers a call to the wrapper behind a context value, if there still is one.</summary>
    public static void Invoke(nint context, bool value) => FromIntPtr<BooleanCallbackWrapperBase>(context)?.OnInvoke(value);

    public unsafe BooleanCallback GetCallback() => new(ToIntPtr(), &InvokeFromNative);

    protected abstract void OnInvoke(bool value);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void InvokeFromNative(nint context, int value) => Guard(() => Invoke(context, value != 0));
}

public class BooleanCallbackWrapper(Action<bool>? callback, CallbackWrapperOptions options = CallbackWrapperOptions.Default)
    : BooleanCallbackWrapperBase(options)
{
    protected override void OnInvoke(bool value) => callback?.Invoke(value);
}
