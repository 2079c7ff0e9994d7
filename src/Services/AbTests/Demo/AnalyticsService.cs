using Engine;
using Modules.Analytics;
using Modules.General.Abstraction;

namespace Modules.AbTest.Demo;

/// <summary>A sample event logger that only writes to the log.</summary>
public sealed class AnalyticsService : IEventLogger
{
    public void SendEvent(string eventName, Dictionary<string, string>? parameters = null) =>
        Log.Info($"log event {new AnalyticsEvent(eventName, parameters)}");
}
