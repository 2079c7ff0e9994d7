using System.Reflection;

namespace Modules.General.InitializationQueue;

/// <summary>Marks a service of the initialization queue. Smaller orders start first; subclasses inherit the attribute.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class InitQueueServiceAttribute : Attribute
{
    public InitQueueServiceAttribute(int order) : this(order, null) { }

    public InitQueueServiceAttribute(int order, Type? bindTo, params Type?[] dependencies)
    {
        Order = order;
        BindTo = bindTo;
        Dependencies = [.. dependencies.OfType<Type>()];
    }

    public int Order { get; }

    /// <summary>The interface under which the started service is registered; null for no registration.</summary>
    public Type? BindTo { get; }

    /// <summary>The interfaces that the service needs, as documentation: only <see cref="Order"/> decides when it starts.</summary>
    public Type[] Dependencies { get; }

    internal static InitQueueServiceAttribute Of(Type service) => service.GetCustomAttribute<InitQueueServiceAttribute>()
        ?? throw new ArgumentException($"Type {service.Name} must implement by InitQueueServiceAttribute attribute!");
}
