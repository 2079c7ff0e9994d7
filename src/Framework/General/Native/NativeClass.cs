using Engine;

namespace Modules.General.Native;

/// <summary>
/// A class of the platform's native library, which the modules call by names. On this platform the library is code of
/// ours: it answers what a desktop can answer, and does nothing for the rest.
/// </summary>
public class NativeClass
{
    static readonly PerWorld<Dictionary<string, NativeClass>> known = new(() => new()
    {
        ["com.brindle.QvActivity.QvActivity"] = new NativeActivity(),
        ["com.brindle.QvNetworkReachability.QvNetworkReachability"] = new NativeReachability(),
    });

    readonly Dictionary<string, Func<object?[], object?>> methods = [];

    public static NativeClass Find(string fullName) => known.Value.TryGetValue(fullName, out var found) ? found : new NativeClass();

    /// <summary>Nothing comes back from a method that this platform lacks.</summary>
    public object? Call(string method, object?[] args) => methods.GetValueOrDefault(method)?.Invoke(args);

    protected void Add(string method, Func<object?[], object?> body) => methods.Add(method, body);

    protected void Add(string method, Action<object?[]> body) => methods.Add(method, args =>
    {
        body(args);
        return null;
    });
}
