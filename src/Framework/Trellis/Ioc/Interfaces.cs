namespace Modules.Trellis.Ioc;

/// <summary>Holds services by the interfaces that they are bound to.</summary>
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

/// <summary>Scoped services live once in each scope and end with it.</summary>
public interface IServiceScope : IServiceProvider, IDisposable
{
    IServiceContainer ServiceContainer { get; }
}

/// <summary>What a registration says.</summary>
public interface IServiceDescriptor
{
    ServiceLifetime Lifetime { get; }
    Type? ImplementationType { get; }
    ServiceBinding[] Bindings { get; }
    object? ImplementationInstance { get; }
    Func<IServiceProvider, object?>? ImplementationFactory { get; }
}
