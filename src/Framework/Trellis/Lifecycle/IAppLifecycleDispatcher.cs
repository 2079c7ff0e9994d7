using System.Diagnostics.CodeAnalysis;

namespace Modules.Trellis;

/// <summary>The lifecycle handlers of a host, each at most once. Changes made while they are being called wait until all were.</summary>
public interface IAppLifecycleDispatcher
{
    int Count { get; }

    /// <summary>Does nothing if the descriptor's handler is registered already.</summary>
    void Add(IAppLifecycleHandlerDescriptor descriptor);

    void Remove(IAppLifecycleHandlerDescriptor descriptor);
    void Remove(IAppLifecycleHandler handler);
    bool Contains(IAppLifecycleHandlerDescriptor descriptor);
    bool Contains(IAppLifecycleHandler handler);
    bool TryGetDescriptor(IAppLifecycleHandler handler, [NotNullWhen(true)] out IAppLifecycleHandlerDescriptor? descriptor);
}

/// <summary>Each form returns its new descriptor, also where the dispatcher ignored it.</summary>
public static class AppLifecycleDispatcherExtensions
{
    public static IAppLifecycleHandlerDescriptor Add(this IAppLifecycleDispatcher dispatcher, IAppLifecycleHandler handler,
        int order = 0) => dispatcher.Add(handler, AppHostLayer.Application, order);

    public static IAppLifecycleHandlerDescriptor Add(this IAppLifecycleDispatcher dispatcher, IAppLifecycleHandler handler,
        AppHostLayer layer, int order = 0)
    {
        var descriptor = new AppLifecycleHandlerDescriptor(handler, layer, order);
        dispatcher.Add(descriptor);
        return descriptor;
    }
}
