using Modules.Trellis.Ioc;

namespace Modules.Trellis;

/// <summary>Assembles an application host. Its container and event aggregator can be replaced until they are in use.</summary>
public class CommonAppHostBuilder : IAppHostBuilder
{
    readonly AppLifecycleDispatcher appLifecycleDispatcher = new();
    readonly AppHostPluginsHub plugins = new();

    IServiceContainer? serviceContainer;
    IEventAggregator? eventAggregator;

    public IServiceContainer ServiceContainer => serviceContainer ??= new ServiceContainer();

    public IEventAggregator EventAggregator => eventAggregator ??= new EventAggregator();

    public IAppHostBuilder SetServiceContainer(IServiceContainer container)
    {
        if (ServiceContainer.Count > Ioc.ServiceContainer.BuiltInCount) throw AlreadyInUse(nameof(ServiceContainer));
        serviceContainer = container;
        return this;
    }

    /// <exception cref="InvalidOperationException">The present aggregator has subscribers already.</exception>
    public IAppHostBuilder SetEventAggregator(IEventAggregator aggregator)
    {
        if (EventAggregator.SubscribersCount > 0) throw AlreadyInUse(nameof(EventAggregator));
        eventAggregator = aggregator;
        return this;
    }

    public IAppHostBuilder AddAppLifecycleHandler(IAppLifecycleHandler? handler)
    {
        if (handler != null) appLifecycleDispatcher.Add(handler);
        return this;
    }

    public IAppHostBuilder AddPlugin(IAppHostPlugin? plugin)
    {
        plugins.AddPlugin(plugin);
        plugin?.Setup(this);
        return this;
    }

    public T GetPlugin<T>() where T : IAppHostPlugin => plugins.GetPlugin<T>();

    public IAppHost Build() => new CommonAppHostAndroid(ServiceContainer, EventAggregator, appLifecycleDispatcher, plugins);

    static InvalidOperationException AlreadyInUse(string part) => new(
        $"Failed to change a {part} implementation because current implementation is already in use. "
        + $"To avoid this issue you should call Set{part} on top before any other methods of IAppHostBuilder.");
}
