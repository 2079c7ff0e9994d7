/*
 * Starts and finishes fluent registrations. The CreateService overloads make a builder tied to the
 * container and may preset its type or instance; the As methods set the lifetime and call Apply,
 * which ends the chain because they return nothing. A chain that leaves out its last call
 * therefore registers nothing.
 */
namespace Modules.Trellis.Ioc;

/// <summary>Entry points of the fluent builders. Nothing is registered until the builder is applied.</summary>
public static class ServiceFluentDescriptorExtensions
{
    public static IServiceFluentDescriptor CreateService(this IServiceContainer container) => new ServiceFluentDescriptor(container);

    public static IServiceFluentDescriptor CreateService(this IServiceContainer container, Type implementationType) =>
        container.CreateService().SetImplementationType(implementationType);

    /// <summary>
    /// Chosen for values typed as object. An instance with a more specific static class type goes
    /// to the generic overload, and a Type goes to the one above.
    /// </summary>
    public static IServiceFluentDescriptor CreateService(this IServiceContainer container, object implementationInstance) =>
        container.CreateService().SetImplementationInstance(implementationInstance);

    public static IServiceFluentDescriptor<T> CreateService<T>(this IServiceContainer container) where T : class =>
        new ServiceFluentDescriptor<T>(container);

    public static IServiceFluentDescriptor<T> CreateService<T>(this IServiceContainer container, T implementationInstance)
        where T : class =>
        container.CreateService<T>().SetImplementationInstance(implementationInstance);
}

/// <summary>Shortcuts that set a lifetime and apply the builder.</summary>
public static class FluentGeneralExtensions
{
    /// <summary>
    /// T is the builder's own interface, so SetLifetime returns something that still has Apply. The
    /// lifetime given here replaces one set earlier in the chain.
    /// </summary>
    public static void AsTransient<T>(this IFluentGeneral<T> descriptor) where T : IFluentGeneral<T> =>
        descriptor.SetLifetime(ServiceLifetime.Transient).Apply();

    public static void AsScoped<T>(this IFluentGeneral<T> descriptor) where T : IFluentGeneral<T> =>
        descriptor.SetLifetime(ServiceLifetime.Scoped).Apply();

    public static void AsSingleton<T>(this IFluentGeneral<T> descriptor) where T : IFluentGeneral<T> =>
        descriptor.SetLifetime(ServiceLifetime.Singleton).Apply();
}
