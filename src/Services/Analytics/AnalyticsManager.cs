using Engine;
using Modules.General;
using Modules.General.Abstraction;
using Modules.General.InitializationQueue;

namespace Modules.Analytics;

/// <summary>
/// The entry for all analytics events and user properties. Until the processor is registered they are cached, also across runs; the
/// cache goes out ahead of the first one that is sent after that.
/// </summary>
[InitQueueService(-999, typeof(IAnalyticsManager))]
public sealed class AnalyticsManager : IAnalyticsManager
{
    public const string EventCacheKey = "analytics_event_cache", PropertyCacheKey = "analytics_property_cache";

    readonly OfflineCache<CachedEvent> cachedEvents = new(EventCacheKey);
    readonly OfflineCache<CachedUserProperty> cachedUserProperties = new(PropertyCacheKey);

    /// <summary>The registered manager; null before the queue has started it.</summary>
    public static IAnalyticsManager? Instance => Services.AnalyticsManager;

    public void SendEvent(string eventName, Dictionary<string, string>? parameters = null) => Send(null, eventName, parameters);

    public void SendEvent(Type type, string eventName, Dictionary<string, string>? parameters = null) => Send(type, eventName, parameters);

    public void SendEvent(Type[]? types, string eventName, Dictionary<string, string>? parameters = null)
    {
        foreach (var type in types ?? []) Send(type, eventName, parameters);
    }

    public void SetUserProperty(string name, string value) => Set(null, name, value);

    public void SetUserProperty(Type type, string name, string value) => Set(type, name, value);

    public void SetUserProperty(Type[]? types, string name, string value)
    {
        foreach (var type in types ?? []) Set(type, name, value);
    }

    /// <summary>Null for a class that this build no longer has; its records are dropped rather than sent to all.</summary>
    static Type? FindBackEnd(string name) => TypeRegistry.Find<IAnalyticsService>(name);

    void Send(Type? type, string eventName, Dictionary<string, string>? parameters)
    {
        if (CustomDebug.Enable) CustomDebug.Log($"[Analytics] Event {new AnalyticsEvent(eventName, parameters)}");
        if (Services.AnalyticsProcessor is not { } processor)
        {
            cachedEvents.Add(new() { type = type?.FullName, eventName = eventName, parameters = parameters?.ToDictionary()! });
            return;
        }
        ProcessEvents(processor);
        if (type == null) processor.SendEvent(eventName, parameters);
        else processor.SendEvent(type, eventName, parameters);
    }

    void Set(Type? type, string name, string value)
    {
        CustomDebug.LogFormat("[Analytics] User property '{0}' = '{1}'", name, value);
        if (Services.AnalyticsProcessor is not { } processor)
        {
            cachedUserProperties.Add(new() { type = type?.FullName, name = name, value = value });
            return;
        }
        ProcessUserProperties(processor);
        if (type == null) processor.SetUserProperty(name, value);
        else processor.SetUserProperty(type, name, value);
    }

    void ProcessEvents(IAnalyticsProcessor processor)
    {
        foreach (var cached in cachedEvents.TakeAll())
        {
            if (cached.type == null) processor.SendEvent(cached.eventName, cached.parameters!);
            else if (FindBackEnd(cached.type) is { } type) processor.SendEvent(type, cached.eventName, cached.parameters!);
        }
    }

    void ProcessUserProperties(IAnalyticsProcessor processor)
    {
        foreach (var cached in cachedUserProperties.TakeAll())
        {
            if (cached.type == null) processor.SetUserProperty(cached.name, cached.value);
            else if (FindBackEnd(cached.type) is { } type) processor.SetUserProperty(type, cached.name, cached.value);
        }
    }

    sealed class CachedEvent
    {
        /// <summary>The full name of the back-end's class; null for all back-ends.</summary>
        public string? type;
        public string eventName = "";
        public Dictionary<string, string?>? parameters;
    }

    sealed class CachedUserProperty
    {
        /// <inheritdoc cref="CachedEvent.type"/>
        public string? type;
        public string name = "", value = "";
    }
}
