using Modules.Trellis.Ioc;

namespace Modules.Trellis;

/// <summary>What the storage service starts with.</summary>
public sealed class StorageServiceConfig
{
    public IDataSourceHub DataSources { get; } = new DataSourceHub();

    public IDataSourceFactory DataSourceFactory { get; set; } = new DataSourceFactory();
}

/// <summary>Gives a host its storage service.</summary>
public sealed class StorageServicePlugin(StorageServiceConfig config) : IAppHostPlugin
{
    /// <summary>First of its layer on the way up, so it saves after the lower layers and its own have heard of a pause.</summary>
    const int LifecycleOrder = -1000;

    public StorageServiceConfig Config => config;

    public AppHostLayer Layer => AppHostLayer.PostInternal;

    public void Setup(IAppHostBuilder builder) { }

    public Task ConfigureAsync(IAppHost host)
    {
        host.ServiceContainer.AddSingletonService<StorageServiceAndroid, IStorageService>(ServiceBindingOptions.Exclusive);
        return Task.CompletedTask;
    }

    public Task RunAsync(IAppHost host)
    {
        var service = (StorageServiceBase)host.ServiceContainer.GetRequiredService<IStorageService>();
        host.AppLifecycleDispatcher.Add(service, Layer, LifecycleOrder);
        return service.RunAsync(Config);
    }
}

public static class StorageServicePluginExtension
{
    public static IAppHostBuilder AddStorageService(this IAppHostBuilder builder) =>
        builder.AddPlugin(new StorageServicePlugin(new StorageServiceConfig()));

    /// <summary>Lets an application add data sources, or replace the factory, before the host runs.</summary>
    public static IAppHostBuilder ConfigureStorageService(this IAppHostBuilder builder, Action<StorageServiceConfig> action)
    {
        action(builder.GetPlugin<StorageServicePlugin>().Config);
        return builder;
    }
}
