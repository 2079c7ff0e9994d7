using System.Runtime.CompilerServices;
using Engine;
using Modules.General.Abstraction;
using Modules.Trellis.Ioc;

namespace Modules.General;

/// <summary>The service locator over the application's one container.</summary>
public static class Services
{
    static readonly PerWorld<ServiceContainer> container = new(() => new ServiceContainer());
    static readonly PerWorld<ServiceCache> cache = new(() => new ServiceCache());

    public static IServiceContainer Container => container.Value;

    // Each getter caches its first non-null answer.
    public static IAdvertisingManager? AdvertisingManager => cache.Value.AdvertisingManager ??= GetService<IAdvertisingManager>();
    public static IAbTestService? AbTestService => cache.Value.AbTestService ??= GetService<IAbTestService>();
    public static IAdvertisingManagerSettings? AdvertisingManagerSettings =>
        cache.Value.AdvertisingManagerSettings ??= GetService<IAdvertisingManagerSettings>();
    public static IStatisticsManager? StatisticsManager => cache.Value.StatisticsManager ??= GetService<IStatisticsManager>();
    public static IAtTrackingManager? AtTrackingManager => cache.Value.AtTrackingManager ??= GetService<IAtTrackingManager>();
    public static IAnalyticsManager? AnalyticsManager => cache.Value.AnalyticsManager ??= GetService<IAnalyticsManager>();
    public static IAnalyticsProcessor? AnalyticsProcessor => cache.Value.AnalyticsProcessor ??= GetService<IAnalyticsProcessor>();
    public static IAnalyticsManagerSettings? AnalyticsManagerSettings =>
        cache.Value.AnalyticsManagerSettings ??= GetService<IAnalyticsManagerSettings>();
    public static INotificationManager? NotificationManager => cache.Value.NotificationManager ??= GetService<INotificationManager>();
    public static IPrivacyManager? PrivacyManager => cache.Value.PrivacyManager ??= GetService<IPrivacyManager>();
    public static ISystemPopupService? SystemPopupService => cache.Value.SystemPopupService ??= GetService<ISystemPopupService>();
    public static IEventsSamplingService? EventsSamplingService =>
        cache.Value.EventsSamplingService ??= GetService<IEventsSamplingService>();

    /// <summary>The sound manager, cached like the others. Null once it is destroyed, so that callers may use "?." on it.</summary>
    public static ISoundManager? SoundManager
    {
        get
        {
            var manager = cache.Value.SoundManager ??= GetService<ISoundManager>();
            return manager.IsNullOrDestroyed() ? null : manager;
        }
    }

    /// <summary>The service registered under an interface; null if there is none.</summary>
    public static T? GetService<T>() => container.Value.GetService<T>();

    /// <summary>The service registered under an interface.</summary>
    /// <exception cref="InvalidOperationException">There is none.</exception>
    public static T GetRequiredService<T>() => container.Value.GetRequiredService<T>();

    /// <summary>A registration builder, bound to the interface. The caller sets a lifetime and applies it.</summary>
    public static IServiceFluentDescriptor<TService> CreateService<TInterface, TService>() where TService : class, TInterface =>
        container.Value.CreateService<TService>().BindTo<TInterface>();

    [OverloadResolutionPriority(1)]
    public static IServiceFluentDescriptor<TService> CreateService<TInterface, TService>(TService instance)
        where TService : class, TInterface =>
        CreateService<TInterface, TService>().SetImplementationInstance(instance);

    /// <summary>A registration builder for the instance; null if it is not a <typeparamref name="TService"/>.</summary>
    public static IServiceFluentDescriptor<TService>? CreateService<TInterface, TService>(TInterface instance)
        where TService : class, TInterface =>
        instance is TService service ? CreateService<TInterface, TService>(service) : null;

    /// <summary>Registers a singleton that is constructed at its first request.</summary>
    public static void CreateServiceSingleton<TInterface, TService>() where TService : class, TInterface =>
        CreateService<TInterface, TService>().AsSingleton();

    [OverloadResolutionPriority(1)]
    public static void CreateServiceSingleton<TInterface, TService>(TService instance) where TService : class, TInterface =>
        CreateService<TInterface, TService>(instance).AsSingleton();

    public static void CreateServiceSingleton<TInterface, TService>(TInterface instance) where TService : class, TInterface =>
        CreateService<TInterface, TService>(instance)?.AsSingleton();

    public static void CreateServiceScoped<TInterface, TService>() where TService : class, TInterface =>
        CreateService<TInterface, TService>().AsScoped();

    /// <summary>A registration builder for an engine object, such as a resource to instantiate.</summary>
    public static ISceneFluentDescriptor<T> CreateSceneService<T>() where T : EngineObject => container.Value.CreateSceneService<T>();

    public static ISceneFluentDescriptor<TService> CreateSceneService<TInterface, TService>(TService instance)
        where TService : EngineObject, TInterface =>
        CreateSceneService<TService>().BindTo<TInterface>().SetInstantiateOnDemand(false).SetImplementationInstance(instance)
            .SetUseInstance();

    sealed class ServiceCache
    {
        public IAdvertisingManager? AdvertisingManager;
        public IAbTestService? AbTestService;
        public IAdvertisingManagerSettings? AdvertisingManagerSettings;
        public ISoundManager? SoundManager;
        public IStatisticsManager? StatisticsManager;
        public IAtTrackingManager? AtTrackingManager;
        public IAnalyticsManager? AnalyticsManager;
        public IAnalyticsProcessor? AnalyticsProcessor;
        public IAnalyticsManagerSettings? AnalyticsManagerSettings;
        public INotificationManager? NotificationManager;
        public IPrivacyManager? PrivacyManager;
        public ISystemPopupService? SystemPopupService;
        public IEventsSamplingService? EventsSamplingService;
    }
}
