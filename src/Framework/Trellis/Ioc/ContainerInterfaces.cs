namespace Modules.Trellis.Ioc;

/// <summary>A dependency injection container: services by the abstractions that they are bound to.</summary>
public interface IServiceContainer : IServiceProvider, IServiceScopeFactory, IDisposable
{
    int Count { get; }
    void AddService(IServiceDescriptor descriptor);
    bool RemoveService(IServiceDescriptor descriptor);
}

public interface IServiceScopeFactory
{
    IServiceScope CreateScope();
}

/// <summary>A scope, which has its own instance of each scoped service and disposes those with itself.</summary>
public interface IServiceScope : IServiceProvider, IDisposable
{
    IServiceContainer ServiceContainer { get; }
}

/// <summary>The description of a registration.</summary>
public interface IServiceDescriptor
{
    ServiceLifetime Lifetime { get; }
    Type? ImplementationType { get; }
    ServiceBinding[] Bindings { get; }
    object? ImplementationInstance { get; }
    Func<IServiceProvider, object?>? ImplementationFactory { get; }
}
