/*
 * Starts the analytics back-ends and passes events and user properties on to them.
 * InitializeService takes the back-ends from the container's settings, and Initialize gives each
 * one the device id before the base class starts them. When the base class's list of available
 * services changes, a snapshot of it is rebuilt, and sends and lookups read that snapshot. A send
 * passes the sampling check first, then a wrapper that logs a back-end's exception instead of
 * letting it reach the caller.
 */
using System.Collections.Immutable;
using System.Collections.Specialized;
using Engine;
using Modules.General;
using Modules.General.Abstraction;
using Modules.General.HelperClasses;
using Modules.General.InitializationQueue;
using Modules.General.ServicesInitialization;
using Modules.Trellis.Ioc;

namespace Modules.Analytics;

/// <summary>
/// The fan-out of analytics: it starts the back-ends, and hands each event to those that came up, unless sampling drops it. A back-end
/// that fails or stays silent is left out, and the game starts without it.
/// </summary>
[InitQueueService(1, typeof(IAnalyticsProcessor))]
public sealed class AnalyticsProcessor : ServicesInitializer, IAnalyticsProcessor, IInitializableService
{
    /// <summary>In the order of arrival, one of each class. Replaced whole, since back-ends may report from any thread.</summary>
    ImmutableArray<IAnalyticsService> availableAnalyticsServices = [];

    protected override float? ReportTimeLimit => TimedRequest.LibrarySeconds;

    public void InitializeService(IServiceContainer container, Action? onCompleteCallback,
        Action<IInitializableService, InitializationStatus>? onErrorCallback)
    {
        if (container.GetService<IAnalyticsManagerSettings>() is not { } settings)
        {
            onErrorCallback?.Invoke(this, InitializationStatus.Failed);
            return;
        }
        // Subscribed before the start, so that an outcome reported during Initialize is not
        // missed.
        OnInitialized += Report;
        Initialize(settings.Services);

        void Report(InitializationStatus status)
        {
            // Removes itself first, so that a later initialization does not call these callbacks
            // again.
            OnInitialized -= Report;
            // None counts as completed. Other outcomes are passed on as Warning, so Failed is kept
            // for missing settings.
            if (status is InitializationStatus.Success or InitializationStatus.None) onCompleteCallback?.Invoke();
            else onErrorCallback?.Invoke(this, InitializationStatus.Warning);
        }
    }

    /// <summary>
    /// The start waits in the callback for the device id, so this may return before any back-end
    /// has started.
    /// </summary>
    public void Initialize(IAnalyticsService[] analyticsServices) =>
        TimedRequest.Send<string>(DeviceInfo.RequestDeviceId, TimedRequest.LibrarySeconds, "", deviceId =>
        {
            foreach (var service in analyticsServices) SetDeviceId(service, deviceId);
            base.Initialize([.. analyticsServices]);
        });

    /// <summary>The available back-end of a class; null, with an error in the log, if there is none.</summary>
    public T? GetService<T>() where T : class
    {
        // Find compares the exact class, so asking for an interface or a base class gives null.
        var service = Find(typeof(T));
        if (service == null) CustomDebug.LogErrorFormat("Service with type {0} is empty", typeof(T));
        return (T?)service;
    }

    public void SendEvent(string eventName, Dictionary<string, string>? parameters = null)
    {
        foreach (var service in availableAnalyticsServices)
            if (IsEventSendingAvailable(service.GetType(), eventName)) Send(service, eventName, parameters);
    }

    public void SendEvent(Type type, string eventName, Dictionary<string, string>? parameters = null)
    {
        // Sampling comes before the lookup, so a blocked event for a missing back-end logs no
        // error.
        if (!IsEventSendingAvailable(type, eventName)) return;
        if (Find(type) is { } service) Send(service, eventName, parameters);
        else CustomDebug.LogErrorFormat("Can't send event to service with type {0}. Service is not available", type);
    }

    public void SetUserProperty(string name, string value)
    {
        // Property names are checked against the same block list as event names.
        foreach (var service in availableAnalyticsServices)
            if (IsEventSendingAvailable(service.GetType(), name)) Set(service, name, value);
    }

    public void SetUserProperty(Type type, string name, string value)
    {
        if (!IsEventSendingAvailable(type, name)) return;
        if (Find(type) is { } service) Set(service, name, value);
        else CustomDebug.LogErrorFormat("Can't set property in service with type {0}. Service is not available", type);
    }

    /// <summary>
    /// Session tracking begins only here because it sends its first events at once.
    /// </summary>
    protected override void AfterInitializationCallback(InitializationStatus initializationStatus) =>
        CommonGameAnalyticsTracker.Initialize();

    protected override void AvailableServices_OnCollectionChanged(object? sender, NotifyCollectionChangedEventArgs change) =>
        availableAnalyticsServices = [.. availableServices.Cast<IAnalyticsService>().DistinctBy(service => service.GetType())];

    /// <summary>
    /// Sending is allowed without a sampling service, or while blocking is off for the class;
    /// otherwise the list decides. If only one class has "level_start" in its list, that class
    /// misses the event and the others still get it.
    /// </summary>
    static bool IsEventSendingAvailable(Type type, string eventName) =>
        Services.EventsSamplingService is not { } sampling || !sampling.IsBlockingEventsEnabledForModule(type.FullName!)
        || !sampling.FindBlockedEventsListForModule(type.FullName!).Contains(eventName);

    /// <summary>The id may come late, when an exception would leave the initialization queue waiting for ever.</summary>
    static void SetDeviceId(IAnalyticsService service, string deviceId)
    {
        try
        {
            service.SetDeviceId(deviceId);
        }
        catch (Exception error)
        {
            LogFailure(service, error);
        }
    }

    /// <summary>
    /// Caught for each back-end, so that one that throws does not keep the event from those after
    /// it in the loop. Work that a back-end queues for another thread fails outside this catch.
    /// </summary>
    static void Send(IAnalyticsService service, string eventName, Dictionary<string, string>? parameters)
    {
        try
        {
            service.SendEvent(eventName, parameters);
        }
        catch (Exception error)
        {
            LogFailure(service, error);
        }
    }

    static void Set(IAnalyticsService service, string name, string value)
    {
        try
        {
            service.SetUserProperty(name, value);
        }
        catch (Exception error)
        {
            LogFailure(service, error);
        }
    }

    static void LogFailure(IAnalyticsService service, Exception error) => Log.Warning($"{service.GetType().Name} failed: {error.Message}");

    IAnalyticsService? Find(Type type)
    {
        foreach (var service in availableAnalyticsServices) if (service.GetType() == type) return service;
        return null;
    }
}
