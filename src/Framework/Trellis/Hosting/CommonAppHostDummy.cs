using Modules.Trellis.Ioc;

namespace Modules.Trellis;

/// <summary>The host for platforms that need no start of their own.</summary>
public class CommonAppHostDummy(IServiceContainer serviceContainer, IEventAggregator eventAggregator,
    AppLifecycleDispatcher appLifecycleDispatcher, AppHostPluginsHub plugins)
    : CommonAppHost(serviceContainer, eventAggregator, appLifecycleDispatcher, plugins)
{
    protected override Task RunAsyncImpl() => Task.CompletedTask;
}
