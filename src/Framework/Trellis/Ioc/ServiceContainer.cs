/*
 * Gives access to dependency injection by passing each call to one ServiceProviderEngine, which
 * holds the registrations, the root scope and the locks. The constructor checks the options before
 * it creates the engine. GetService on the container resolves in the root scope; CreateScope gives
 * a separate one.
 */
namespace Modules.Trellis.Ioc;

/// <summary>The dependency injection container. Thread-safe.</summary>
public sealed class ServiceContainer : IServiceContainer
{
    /// <summary>The <see cref="Count"/> of a new container, which registers itself under three interfaces.</summary>
    public const int BuiltInCount = 3;

    readonly ServiceProviderEngine engine;

    public ServiceContainer(ServiceContainerOptions? options = null)
    {
        options ??= ServiceContainerOptions.Default;
        // Refuses undefined enum values too, such as a number cast to the enum.
        if (options.Mode != ServiceContainerMode.RuntimeMultiThread) throw new NotSupportedException(nameof(options.Mode));
        engine = new ServiceProviderEngine(options);
    }

    public int Count => engine.Count;
    public void AddService(IServiceDescriptor descriptor) => engine.AddService(descriptor);
    public bool RemoveService(IServiceDescriptor descriptor) => engine.RemoveService(descriptor);
    public object? GetService(Type type) => engine.GetService(type);
    public IServiceScope CreateScope() => engine.CreateScope();
    public void Dispose() => engine.Dispose();
}
