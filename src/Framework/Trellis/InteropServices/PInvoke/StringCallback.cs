using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Newtonsoft.Json;

namespace Modules.Trellis.InteropServices.PInvoke;

/// <summary>A callback for native code: a context value, and a function of that value and a NUL-terminated UTF-8 text, or null.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly unsafe struct StringCallback(nint ptr, delegate* unmanaged[Cdecl]<nint, nint, void> callback)
{
    public readonly nint ptr = ptr;
    public readonly delegate* unmanaged[Cdecl]<nint, nint, void> callback = callback;

    /// <summary>For a function that needs no wrapper; it gets the context 0.</summary>
    public static StringCallback ForStaticMethod(delegate* unmanaged[Cdecl]<nint, nint, void> function) => new(0, function);

    public static implicit operator StringCallback(StringCallbackWrapperBase wrapper) =>
        (wrapper ?? throw new ArgumentNullException(nameof(wrapper))).GetCallback();
}

public abstract class StringCallbackWrapperBase(CallbackWrapperOptions options) : CallbackWrapper(options)
{
    /// <summary>Delivers a call to the wrapper behind a context value, if there still is one.</summary>
    public static void Invoke(nint context, string? value) => FromIntPtr<StringCallbackWrapperBase>(context)?.OnInvoke(value);

    public unsafe StringCallback GetCallback() => new(ToIntPtr(), &InvokeFromNative);

    protected abstract void OnInvoke(string? value);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void InvokeFromNative(nint context, nint value) => Guard(() => Invoke(context, Marshal.PtrToStringUTF8(value)));
}

public class StringCallbackWrapper(Action<string?>? callback, CallbackWrapperOptions options = CallbackWrapperOptions.Default)
    : StringCallbackWrapperBase(options)
{
    protected override void OnInvoke(string? value) => callback?.Invoke(value);
}

/// <summary>Reads the text as JSON of a T; a null text gives the default.</summary>
public class JsonCallbackWrapper<T>(Action<T?>? callback, CallbackWrapperOptions options = CallbackWrapperOptions.Default)
    : StringCallbackWrapperBase(options)
{
    protected override void OnInvoke(string? value) => callback?.Invoke(value == null ? default : JsonConvert.DeserializeObject<T>(value));
}
