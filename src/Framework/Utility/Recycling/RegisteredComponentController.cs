/*
 * Files each component under several types, so that a query for a class is one dictionary lookup
 * and finds instances of derived classes too. Components enter from their creation hook and leave
 * from their destruction hook, and both walk the same chain of types. Queries return new arrays,
 * which stay unchanged while components come and go.
 */
using Engine;

namespace Modules.General.HelperClasses;

/// <summary>Lists the live instances of <see cref="RegisteredComponent"/> classes, in no fixed order, without a scene search.</summary>
public static class RegisteredComponentController
{
    static readonly PerWorld<Dictionary<Type, HashSet<RegisteredComponent>>> instanceContainers = new(() => []);

    public static T[] GetAllOfType<T>() where T : RegisteredComponent => [.. InstancesOf(typeof(T)).Cast<T>()];

    public static RegisteredComponent[] GetAllOfType(Type type) => [.. InstancesOf(type)];

    public static int InstanceCountOfType<T>() where T : RegisteredComponent => InstancesOf(typeof(T)).Count;

    internal static void Register(RegisteredComponent component)
    {
        foreach (var type in TypesOf(component))
        {
            if (!InstancesOf(type).Add(component))
                CustomDebug.LogError("RegisteredComponentController error: Tried to register same instance twice");
        }
    }

    internal static void Unregister(RegisteredComponent component)
    {
        foreach (var type in TypesOf(component))
        {
            if (!InstancesOf(type).Remove(component))
                CustomDebug.LogError("RegisteredComponentController error: Tried to unregister unknown instance");
        }
    }

    /// <summary>
    /// A type without instances gets an empty set, which is stored and filled later.
    /// </summary>
    static HashSet<RegisteredComponent> InstancesOf(Type type)
    {
        var containers = instanceContainers.Value;
        return containers.TryGetValue(type, out var instances) ? instances : containers[type] = [];
    }

    /// <summary>
    /// The end type is left out: for B derived from A, with the default end, this yields B, then A,
    /// but not RegisteredComponent.
    /// </summary>
    static IEnumerable<Type> TypesOf(RegisteredComponent component)
    {
        var end = component.GetRegisteredComponentBaseClassType();
        for (var type = component.GetType(); type != null && type != end; type = type.BaseType) yield return type;
    }
}
