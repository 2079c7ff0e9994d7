using Engine;

namespace Modules.Trellis.InteropServices.PInvoke;

[Flags]
public enum CallbackWrapperOptions
{
    /// <summary>The wrapper serves any number of calls, until it is disposed.</summary>
    None = 0,

    /// <summary>The wrapper serves one call.</summary>
    Transient = 1,

    Default = Transient,
}

/// <summary>
/// Base of the objects that native code calls back through a context value and a function pointer. Calls run on the thread that makes
/// them. From <see cref="ToIntPtr"/> until its release, a handle keeps the wrapper alive.
/// </summary>
public abstract class CallbackWrapper(CallbackWrapperOptions options) : IDisposable
{
    // Of the process, not of a world: native code may call at any time. Unlike a GCHandle's, a value is never issued twice, so a late
    // call can't reach another wrapper.
    static readonly Dictionary<nint, CallbackWrapper> handleTable = [];
    static readonly Lock gate = new();
    static nint lastHandle;

    nint handle;

    public CallbackWrapperOptions Options => options;

    public bool IsTransient => Options.HasFlag(CallbackWrapperOptions.Transient);

    /// <summary>
    /// The wrapper behind a context value; null if the value was never issued or has been released. A transient wrapper's handle is
    /// released by this call, and so is that of a wrapper that is not a T.
    /// </summary>
    public static T? FromIntPtr<T>(nint value) where T : CallbackWrapper
    {
        lock (gate)
        {
            if (!handleTable.TryGetValue(value, out var wrapper)) return null;
            if (wrapper is not T || wrapper.IsTransient) wrapper.Release();
            return wrapper as T;
        }
    }

    /// <summary>The context value for native code; the same one until the handle is released.</summary>
    public nint ToIntPtr()
    {
        lock (gate)
        {
            if (handle != 0) return handle;
            handle = ++lastHandle;
            handleTable.Add(handle, this);
            return handle;
        }
    }

    public void Dispose()
    {
        lock (gate) Release();
        GC.SuppressFinalize(this);
    }

    /// <summary>Runs a call from native code. An exception is logged, as it would end the process if it crossed native frames.</summary>
    private protected static void Guard(Action delivery)
    {
        try
        {
            delivery();
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    void Release()
    {
        handleTable.Remove(handle);
        handle = 0;
    }
}
