/*
 * Reads a component type's call order and overridden hooks by reflection; Of caches the result per
 * type.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Cached reflection data on which hooks a component class overrides, so that empty ones are never called.</summary>
sealed class TypeHooks
{
    static readonly ConcurrentDictionary<Type, TypeHooks> known = new();

    public readonly int Order;
    public readonly bool Starts, Steps, Frames, LateFrames;

    TypeHooks(Type type)
    {
        Order = type.GetCustomAttribute<CallOrderAttribute>()?.Order ?? 0;
        Starts = Has(nameof(Component.OnStarted));
        Steps = Has(nameof(Component.OnPhysicsStep));
        Frames = Has(nameof(Component.OnFrame));
        LateFrames = Has(nameof(Component.OnLateFrame));

        // GetMethod finds the most derived version, so an override inherited from an intermediate
        // base class also counts.
        bool Has(string hook) => type.GetMethod(hook, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, [])!
            .DeclaringType != typeof(Component);
    }

    /// <summary>
    /// Racing threads may each build an instance, but all receive the one that was stored.
    /// </summary>
    public static TypeHooks Of(Type type) => known.GetOrAdd(type, t => new TypeHooks(t));
}
