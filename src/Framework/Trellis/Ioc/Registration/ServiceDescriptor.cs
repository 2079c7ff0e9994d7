/*
 * Holds registrations as fixed values, for code that doesn't use the fluent builders. Each class
 * has one constructor for a type with an optional factory and one for a finished instance, which
 * is always a singleton. Nothing is checked here; ServiceEntity reads the properties when the
 * descriptor is added.
 */
namespace Modules.Trellis.Ioc;

/// <summary>A plain registration.</summary>
public class ServiceDescriptor : IServiceDescriptor
{
    public ServiceDescriptor(ServiceLifetime lifetime, Type implementationType, ServiceBinding[] bindings,
        Func<IServiceProvider, object?>? implementationFactory = null)
    {
        Lifetime = lifetime;
        ImplementationType = implementationType;
        Bindings = bindings;
        ImplementationFactory = implementationFactory;
    }

    /// <summary>
    /// Registers under the runtime type of the instance: a Derived passed as a Base is registered
    /// as Derived. The instance must not be null, since GetType is called on it.
    /// </summary>
    public ServiceDescriptor(object implementationInstance, ServiceBinding[] bindings)
        : this(ServiceLifetime.Singleton, implementationInstance.GetType(), bindings) => ImplementationInstance = implementationInstance;

    public ServiceLifetime Lifetime { get; }
    public Type? ImplementationType { get; }
    public ServiceBinding[] Bindings { get; }
    public object? ImplementationInstance { get; }
    public Func<IServiceProvider, object?>? ImplementationFactory { get; }
}

/// <summary>A plain registration of a class that is known at compile time.</summary>
public sealed class ServiceDescriptor<TImplementation> : IServiceDescriptor where TImplementation : class
{
    public ServiceDescriptor(ServiceLifetime lifetime, ServiceBinding[] bindings,
        Func<IServiceProvider, TImplementation?>? implementationFactory = null)
    {
        Lifetime = lifetime;
        Bindings = bindings;
        ImplementationFactory = implementationFactory;
    }

    /// <summary>
    /// Unlike the untyped class, this registers under the compile-time type: a Derived given to
    /// ServiceDescriptor&lt;Base&gt; is registered as Base.
    /// </summary>
    public ServiceDescriptor(TImplementation implementationInstance, ServiceBinding[] bindings)
        : this(ServiceLifetime.Singleton, bindings) => ImplementationInstance = implementationInstance;

    public ServiceLifetime Lifetime { get; }
    public Type ImplementationType => typeof(TImplementation);
    public ServiceBinding[] Bindings { get; }
    public TImplementation? ImplementationInstance { get; }
    public Func<IServiceProvider, TImplementation?>? ImplementationFactory { get; }

    /// <summary>
    /// The interface wants object-typed members, so these forward the typed ones. The factory
    /// converts without a wrapper because TImplementation is a class, so it stays the same delegate
    /// when ServiceEntity.EqualsTo compares it.
    /// </summary>
    object? IServiceDescriptor.ImplementationInstance => ImplementationInstance;
    Func<IServiceProvider, object?>? IServiceDescriptor.ImplementationFactory => ImplementationFactory;
}
