using static Modules.Trellis.Ioc.ServiceProviderUtilities;

namespace Modules.Trellis.Ioc;

public static class ServiceProviderExtension
{
    /// <summary>The service bound to T last; null if there is none.</summary>
    public static T? GetService<T>(this IServiceProvider provider) => (T?)provider.GetService(typeof(T));

    public static object GetRequiredService(this IServiceProvider provider, Type type) =>
        provider.GetService(type) ?? throw NoServiceError(type);

    public static T GetRequiredService<T>(this IServiceProvider provider) => (T)provider.GetRequiredService(typeof(T));

    /// <summary>All services bound to a type, in the order of registration; null, not an empty list, if there are none.</summary>
    public static object? GetServices(this IServiceProvider provider, Type type) =>
        provider.GetService(typeof(IReadOnlyList<>).MakeGenericType(type));

    public static IReadOnlyList<T>? GetServices<T>(this IServiceProvider provider) => provider.GetService<IReadOnlyList<T>>();

    public static object GetRequiredServices(this IServiceProvider provider, Type type) =>
        provider.GetServices(type) ?? throw NoServiceError(type);

    public static IReadOnlyList<T> GetRequiredServices<T>(this IServiceProvider provider) =>
        provider.GetServices<T>() ?? throw NoServiceError(typeof(T));
}
