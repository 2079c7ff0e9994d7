using Engine;
using Modules.Trellis.Ioc;

namespace Modules.Trellis;

/// <summary>
/// The platform-independent application host. On the way up (launch, resume) the lifecycle handlers are told before the host's own
/// events; on the way down (pause, quit) the events come first, and the handlers follow in reverse order.
/// </summary>
public abstract class CommonAppHost : IAppHost
{
    const string ObjectName = "TrellisAppHost";

    readonly AppLifecycleDispatcher appLifecycleDispatcher;
    readonly AppHostPluginsHub plugins;

    CommonAppHostBehaviour? appHostBehaviour;
    IStorageService? storageService;
    bool isLaunched;
    bool isPaused = true;

    protected CommonAppHost(IServiceContainer serviceContainer, IEventAggregator eventAggregator,
        AppLifecycleDispatcher appLifecycleDispatcher, AppHostPluginsHub plugins)
    {
        ServiceContainer = serviceContainer;
        EventAggregator = eventAggregator;
        this.appLifecycleDispatcher = appLifecycleDispatcher;
        this.plugins = plugins;
        serviceContainer.AddService(new ServiceDescriptor(this, [new(typeof(IAppHost), ServiceBindingOptions.Exclusive)]));
    }

    public event Action? AppLaunch;
    public event Action? AppResume;
    public event Action? AppPause;
    public event Action? AppQuit;

    public virtual IServiceContainer ServiceContainer { get; }

    public virtual IEventAggregator EventAggregator { get; }

    public virtual IAppLifecycleDispatcher AppLifecycleDispatcher => appLifecycleDispatcher;

    public virtual IStorageService StorageService => storageService ??= ServiceContainer.GetRequiredService<IStorageService>();

    /// <summary>Starts the plugins and announces the launch. After a failure the host is detached, so that another may run.</summary>
    public virtual async Task RunAsync()
    {
        AppHost.AttachAppHost(this);
        try
        {
            var holder = new SceneObject(ObjectName);
            holder.KeepAcrossScenes();
            appHostBehaviour = holder.AddComponent<CommonAppHostBehaviour>(behaviour => behaviour.appHost = this);
            await RunAsyncImpl();
            foreach (var chunk in plugins)
            {
                foreach (var plugin in chunk) await plugin.ConfigureAsync(this);
                foreach (var plugin in chunk) await plugin.RunAsync(this);
            }
            ProcessAppLaunch();
        }
        catch
        {
            Detach();
            throw;
        }
    }

    /// <summary>Announces the launch, and at once a resume, since a host starts paused.</summary>
    public void ProcessAppLaunch()
    {
        if (isLaunched) return;
        isLaunched = true;
        appLifecycleDispatcher.EnumerateForward(static handler => handler.OnAppLaunch());
        OnAppLaunch();
        ProcessAppResume();
    }

    public void ProcessAppResume()
    {
        if (!isLaunched || !isPaused) return;
        isPaused = false;
        appLifecycleDispatcher.EnumerateForward(static handler => handler.OnAppResume());
        OnAppResume();
    }

    public void ProcessAppPause()
    {
        if (!isLaunched || isPaused) return;
        isPaused = true;
        OnAppPause();
        appLifecycleDispatcher.EnumerateBackward(static handler => handler.OnAppPause());
    }

    /// <summary>Pauses, announces the quit and detaches the host, whatever fails on the way.</summary>
    /// <exception cref="AggregateException">All that failed, in order.</exception>
    public void ProcessAppQuit()
    {
        if (!isLaunched) return;
        var errors = new List<Exception>();
        errors.Collect(ProcessAppPause);
        errors.Collect(OnAppQuit);
        appLifecycleDispatcher.EnumerateBackwardSafely(static handler => handler.OnAppQuit(), errors);
        Detach();
        if (errors.Count > 0) throw new AggregateException(errors);
    }

    /// <summary>Called every frame. The host has nothing to do there.</summary>
    public void ProcessUpdate() { }

    /// <summary>The platform's own start, before any plugin's.</summary>
    protected abstract Task RunAsyncImpl();

    protected virtual void OnAppLaunch() => AppLaunch?.Invoke();
    protected virtual void OnAppResume() => AppResume?.Invoke();
    protected virtual void OnAppPause() => AppPause?.Invoke();
    protected virtual void OnAppQuit() => AppQuit?.Invoke();

    void Detach()
    {
        isLaunched = false;
        isPaused = true;
        AppHost.DetachAppHost(this);
        if (appHostBehaviour == null) return;
        appHostBehaviour.appHost = null;
        EngineObject.Destroy(appHostBehaviour.SceneObject);
    }
}
