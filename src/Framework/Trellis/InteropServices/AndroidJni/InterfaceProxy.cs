using System.Reflection;

namespace Modules.Trellis.InteropServices.AndroidJni;

/// <summary>
/// An object that stands for a named interface of the native library. The library's classes call <see cref="Invoke"/>, which runs the
/// public method of that name on the calling thread.
/// </summary>
public abstract class InterfaceProxy(string interfaceName)
{
    /// <summary>The package of the framework's own callback interfaces.</summary>
    protected const string CallbacksPackage = "org.trellis.foundation.callbacks.";

    public string InterfaceName => interfaceName;

    /// <exception cref="MissingMethodException">No method has that name and takes these arguments.</exception>
    public object? Invoke(string methodName, params object?[] args) => GetType().InvokeMember(methodName,
        BindingFlags.InvokeMethod | BindingFlags.Public | BindingFlags.Instance | BindingFlags.DoNotWrapExceptions, null, this, args);
}
