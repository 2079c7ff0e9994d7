using Modules.Trellis.Ioc;

namespace Modules.Trellis;

/// <summary>Owns an application's services and plugins, and tells them of launch, resume, pause and quit. Main thread only.</summary>
public interface IAppHost
{
    IServiceContainer ServiceContainer { get; }
    IEventAggregator EventAggregator { get; }
    IAppLifecycleDispatcher AppLifecycleDispatcher { get; }

    /// <summary>Throws until a plugin has registered one.</summary>
    IStorageService StorageService { get; }

    /// <summary>Starts the plugins layer by layer, then announces the launch.</summary>
    Task RunAsync();
}

public interface IAppHostBuilder
{
    IServiceContainer ServiceContainer { get; }

    /// <exception cref="InvalidOperationException">The present container holds registrations already.</exception>
    IAppHostBuilder SetServiceContainer(IServiceContainer container);

    IAppHostBuilder AddAppLifecycleHandler(IAppLifecycleHandler? handler);

    /// <exception cref="InvalidOperationException">A plugin of the same class was added before.</exception>
    IAppHostBuilder AddPlugin(IAppHostPlugin? plugin);

    /// <exception cref="KeyNotFoundException">No plugin is of exactly this class.</exception>
    T GetPlugin<T>() where T : IAppHostPlugin;

    IAppHost Build();
}

/// <summary>A part of an application. All plugins of a layer are configured, then all run, before the next layer begins.</summary>
public interface IAppHostPlugin
{
    AppHostLayer Layer { get; }

    /// <summary>Called once, when the plugin is added to a builder.</summary>
    void Setup(IAppHostBuilder builder);

    Task ConfigureAsync(IAppHost host);
    Task RunAsync(IAppHost host);
}

/// <summary>The plugins of one layer, in the order in which they were added.</summary>
public interface IAppHostPluginsHubChunk : IEnumerable<IAppHostPlugin>
{
    AppHostLayer Layer { get; }
    int Count { get; }

    /// <summary>The plugin of exactly that class, or null.</summary>
    IAppHostPlugin? Get(Type? type);

    /// <inheritdoc cref="Get(Type)"/>
    T? Get<T>() where T : IAppHostPlugin;
}
