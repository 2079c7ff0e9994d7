using Modules.Analytics;
using Modules.General;
using Modules.General.Abstraction;

namespace ServiceTests;

/// <summary>An analytics manager that keeps the events sent to all back-ends.</summary>
sealed class EventLog : List<AnalyticsEvent>, IAnalyticsManager
{
    public IEnumerable<string> Names => this.Select(sent => sent.Name);

    public IEnumerable<string> Lines => this.Select(sent => sent.ToString());

    public static EventLog Register()
    {
        var log = new EventLog();
        Services.CreateServiceSingleton<IAnalyticsManager, EventLog>(log);
        return log;
    }

    public void SendEvent(string eventName, Dictionary<string, string>? parameters = null) => Add(new(eventName, parameters));
    public void SendEvent(Type type, string eventName, Dictionary<string, string>? parameters) => throw new NotSupportedException();
    public void SendEvent(Type[] types, string eventName, Dictionary<string, string>? parameters) => throw new NotSupportedException();
    public void SetUserProperty(string name, string value) => throw new NotSupportedException();
    public void SetUserProperty(Type type, string name, string value) => throw new NotSupportedException();
    public void SetUserProperty(Type[] types, string name, string value) => throw new NotSupportedException();
}
