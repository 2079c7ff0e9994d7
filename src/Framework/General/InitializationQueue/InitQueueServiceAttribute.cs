using System.Reflection;

namespace Modules.General.InitializationQueue;

/// <summary>Marks a class that the queue may start. Smaller orders start first; subclasses keep their base's place.</summary>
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

    /// <summary>The interface under which the started service is found.</summary>
    public Type? BindTo { get; }

    /// <summary>Tells readers what the service needs; only the order decides when it starts.</summary>
    public Type[] Dependencies { get; }

    internal static InitQueueServiceAttribute Of(Type service) => service.GetCustomAttribute<InitQueueServiceAttribute>()
        ?? throw new ArgumentException($"Type {service.Name} must implement by InitQueueServiceAttribute attribute!");
}
