using Modules.General.Native;
using Modules.Trellis.Ioc;

namespace Modules.Trellis;

/// <summary>The host that also starts its counterpart in the native library.</summary>
public class CommonAppHostAndroid(IServiceContainer serviceContainer, IEventAggregator eventAggregator,
    AppLifecycleDispatcher appLifecycleDispatcher, AppHostPluginsHub plugins)
    : CommonAppHost(serviceContainer, eventAggregator, appLifecycleDispatcher, plugins)
{
    const string ClassName = "org.trellis.foundation.apphost.AppHost";
    const string RunMethodName = "run";

    protected override Task RunAsyncImpl()
    {
        NativeClass.Find(ClassName).Call(RunMethodName);
        return Task.CompletedTask;
    }

    /// <summary>On a desktop the native side has nothing to start.</summary>
    [NativeClassName(ClassName)]
    sealed class NativeAppHost : NativeClass
    {
        public NativeAppHost() => Add(RunMethodName, static _ => { });
    }
}
