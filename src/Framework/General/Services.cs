using System.Runtime.CompilerServices;
using Engine;
using Modules.General.Abstraction;
using Modules.Trellis.Ioc;

namespace Modules.General;

/// <summary>Finds every service of the system by its interface, and registers them.</summary>
public static class Services
{
    static readonly PerWorld<ServiceContainer> container = new(() => new ServiceContainer());
    static readonly PerWorld<Found> found = new(() => new Found());

    public static IServiceContainer Container => container.Value;

    // Each of these keeps its first answer; until there is one, it asks again.
    public static IAdvertisingManager? AdvertisingManager => found.Value.AdvertisingManager ??= GetService<IAdvertisingManager>();
    public static IAbTestService? AbTestService => found.Value.AbTestService ??= GetService<IAbTestService>();
    public static IAdvertisingManagerSettings? AdvertisingManagerSettings =>
        found.Value.AdvertisingManagerSettings ??= GetService<IAdvertisingManagerSettings>();
    public static IStatisticsManager? StatisticsManager => found.Value.StatisticsManager ??= GetService<IStatisticsManager>();
    public static IAtTrackingManager? AtTrackingManager => found.Value.AtTrackingManager ??= GetService<IAtTrackingManager>();
    public static IAnalyticsManager? AnalyticsManager => found.Value.AnalyticsManager ??= GetService<IAnalyticsManager>();
    public static IAnalyticsProcessor? AnalyticsProcessor => found.Value.AnalyticsProcessor ??= GetService<IAnalyticsProcessor>();
    public static IAnalyticsManagerSettings? AnalyticsManagerSettings =>
        found.Value.AnalyticsManagerSettings ??= GetService<IAnalyticsManagerSettings>();
    public static INotificationManager? NotificationManager => found.Value.NotificationManager ??= GetService<INotificationManager>();
    public static IPrivacyManager? PrivacyManager => found.Value.PrivacyManager ??= GetService<IPrivacyManager>();
    public static ISystemPopupService? SystemPopupService => found.Value.SystemPopupService ??= GetService<ISystemPopupService>();
    public static IEventsSamplingService? EventsSamplingService =>
        found.Value.EventsSamplingService ??= GetService<IEventsSamplingService>();

    /// <summary>The sound manager, cached like the others. Null once it is destroyed, so that callers may use "?." on it.</summary>
    public static ISoundManager? SoundManager
    {
        get
        {
            var manager = found.Value.SoundManager ??= GetService<ISoundManager>();
            return manager.IsNullOrDestroyed() ? null : manager;
        }
    }

    /// <summary>The service registered under an interface; null if there is none.</summary>
    public static T? GetService<T>() => container.Value.GetService<T>();

    /// <summary>The same, but fails if there is none.</summary>
    public static T GetRequiredService<T>() => container.Value.GetRequiredService<T>();

    /// <summary>Begins a registration that its caller gives a lifetime.</summary>
    public static IServiceFluentDescriptor<TService> CreateService<TInterface, TService>() where TService : class, TInterface =>
        container.Value.CreateService<TService>().BindTo<TInterface>();

    [OverloadResolutionPriority(1)]
    public static IServiceFluentDescriptor<TService> CreateService<TInterface, TService>(TService instance)
        where TService : class, TInterface =>
        CreateService<TInterface, TService>().SetImplementationInstance(instance);

    /// <summary>The same for an instance that may be of another class; then there is nothing to register.</summary>
    public static IServiceFluentDescriptor<TService>? CreateService<TInterface, TService>(TInterface instance)
        where TService : class, TInterface =>
        instance is TService service ? CreateService<TInterface, TService>(service) : null;

    /// <summary>Registers a class that is made when it is first asked for.</summary>
    public static void CreateServiceSingleton<TInterface, TService>() where TService : class, TInterface =>
        CreateService<TInterface, TService>().AsSingleton();

    [OverloadResolutionPriority(1)]
    public static void CreateServiceSingleton<TInterface, TService>(TService instance) where TService : class, TInterface =>
        CreateService<TInterface, TService>(instance).AsSingleton();

    public static void CreateServiceSingleton<TInterface, TService>(TInterface instance) where TService : class, TInterface =>
        CreateService<TInterface, TService>(instance)?.AsSingleton();

    public static void CreateServiceScoped<TInterface, TService>() where TService : class, TInterface =>
        CreateService<TInterface, TService>().AsScoped();

    /// <summary>Begins the registration of an engine object, such as a resource to copy.</summary>
    public static ISceneFluentDescriptor<T> CreateSceneService<T>() where T : EngineObject => container.Value.CreateSceneService<T>();

    public static ISceneFluentDescriptor<TService> CreateSceneService<TInterface, TService>(TService instance)
        where TService : EngineObject, TInterface =>
        CreateSceneService<TService>().BindTo<TInterface>().SetInstantiateOnDemand(false).SetImplementationInstance(instance)
            .SetUseInstance();

    sealed class Found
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
