using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Modules.Trellis.InteropServices.PInvoke;

/// <summary>A callback for native code: a context value, and a function of that value alone.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly unsafe struct VoidCallback(nint ptr, delegate* unmanaged[Cdecl]<nint, void> callback)
{
    public readonly nint ptr = ptr;
    public readonly delegate* unmanaged[Cdecl]<nint, void> callback = callback;

    /// <summary>For a function that needs no wrapper; it gets the context 0.</summary>
    public static VoidCallback ForStaticMethod(delegate* unmanaged[Cdecl]<nint, void> function) => new(0, function);

    public static implicit operator VoidCallback(VoidCallbackWrapperBase wrapper) =>
        (wrapper ?? throw new ArgumentNullException(nameof(wrapper))).GetCallback();
}

public abstract class VoidCallbackWrapperBase(CallbackWrapperOptions options) : CallbackWrapper(options)
{
    /// <summary>Delivers a call to the wrapper behind a context value, if there still is one.</summary>
    public static void Invoke(nint context) => FromIntPtr<VoidCallbackWrapperBase>(context)?.OnInvoke();

    public unsafe VoidCallback GetCallback() => new(ToIntPtr(), &InvokeFromNative);

    protected abstract void OnInvoke();

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void InvokeFromNative(nint context) => Guard(() => Invoke(context));
}

public class VoidCallbackWrapper(Action? callback, CallbackWrapperOptions options = CallbackWrapperOptions.Default)
    : VoidCallbackWrapperBase(options)
{
    protected override void OnInvoke() => callback?.Invoke();
}
