using System.Collections.Concurrent;
using System.Reflection;
using Engine;

namespace Modules.General.Native;

/// <summary>
/// A class of the platform's native library, whose static methods the modules call by name. On a desktop that library is our own code:
/// derive from this class, mark it with <see cref="NativeClassNameAttribute"/>, and it is found by itself. Each world has one instance
/// of each class. Call callback proxies on the main thread only: the callers' handlers use the engine.
/// </summary>
public abstract class NativeClass
{
    static readonly PerWorld<ConcurrentDictionary<string, Lazy<NativeClass>>> instances = new(() => new());

    readonly Dictionary<string, Func<object?[], object?>> methods = [];

    /// <exception cref="TypeLoadException">No class has this name.</exception>
    public static NativeClass Find(string fullName) => instances.Value.GetOrAdd(fullName, static name =>
    {
        var type = TypeRegistry.AllOf<NativeClass>()
            .FirstOrDefault(type => type.GetCustomAttribute<NativeClassNameAttribute>()?.FullName == name)
            ?? throw new TypeLoadException($"The native library has no class \"{name}\".");
        return new(() => (NativeClass)Activator.CreateInstance(type, nonPublic: true)!);
    }).Value;

    /// <summary>Puts another implementation under a name, for this world. Callers that hold a handle keep the old one.</summary>
    public static void Replace(string fullName, NativeClass implementation) => instances.Value[fullName] = new(implementation);

    /// <exception cref="MissingMethodException">The class has no such method.</exception>
    public object? Call(string method, params object?[] args) =>
        methods.TryGetValue(method, out var body) ? body(args) : throw new MissingMethodException(GetType().Name, method);

    /// <exception cref="InvalidCastException">The method returned another type.</exception>
    public T? Call<T>(string method, params object?[] args) => Call(method, args) switch
    {
        T result => result,
        null when default(T) is null => default,
        var other => throw new InvalidCastException($"\"{method}\" returned {other?.GetType().Name ?? "null"}, not {typeof(T).Name}."),
    };

    protected void Add(string method, Func<object?[], object?> body) => methods.Add(method, body);

    protected void Add(string method, Action<object?[]> body) => methods.Add(method, args =>
    {
        body(args);
        return null;
    });
}

/// <summary>The fully qualified name under which the modules look for a <see cref="NativeClass"/>.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class NativeClassNameAttribute(string fullName) : Attribute
{
    public string FullName => fullName;
}
