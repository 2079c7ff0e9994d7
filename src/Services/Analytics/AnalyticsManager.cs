using Modules.General;
using Modules.General.Abstraction;
using Modules.General.InitializationQueue;

namespace Modules.Analytics;

/// <summary>Takes every event and sends none: this build has nobody to tell.</summary>
[InitQueueService(-999, typeof(IAnalyticsManager))]
public sealed class AnalyticsManager : IAnalyticsManager
{
    public static IAnalyticsManager? Instance => Services.AnalyticsManager;

    public void SendEvent(string eventName, Dictionary<string, string>? parameters = null) { }
    public void SendEvent(Type type, string eventName, Dictionary<string, string>? parameters = null) { }
    public void SendEvent(Type[] types, string eventName, Dictionary<string, string>? parameters = null) { }
    public void SetUserProperty(string name, string value) { }
    public void SetUserProperty(Type type, string name, string value) { }
    public void SetUserProperty(Type[] types, string name, string value) { }
}

public sealed class AnalyticsManagerSettings : IAnalyticsManagerSettings
{
    public IAnalyticsService[] Services { get; set; } = [];
}
