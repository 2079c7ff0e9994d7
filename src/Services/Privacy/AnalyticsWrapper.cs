using System.Reflection;
using Engine;

namespace Modules.Privacy;

/// <summary>
/// The link to an analytics class that a build may or may not contain, and that is therefore found by name. It has the static members
/// LogEvent(string), FetchInstanceId(Action&lt;string&gt;) and the event OnInitialize.
/// </summary>
sealed class AnalyticsWrapper : IDisposable
{
    const BindingFlags Static = BindingFlags.Public | BindingFlags.Static;

    readonly Type type;
    readonly Action handler;

    AnalyticsWrapper(Type type, Action onInitialized)
    {
        this.type = type;
        handler = () =>
        {
            IsInitialized = true;
            onInitialized();
        };
        InitializeEvent?.AddEventHandler(null, handler);
    }

    public bool IsInitialized { get; private set; }

    EventInfo? InitializeEvent => type.GetEvent("OnInitialize", Static);

    /// <summary>Null if there is no such class.</summary>
    public static AnalyticsWrapper? Find(string className, Action onInitialized) =>
        TypeRegistry.Find<object>(className) is { } type ? new(type, onInitialized) : null;

    public void LogEvent(string name) => Call("LogEvent", name);

    public void FetchInstanceId(Action<string> callback) => Call("FetchInstanceId", callback);

    public void Dispose() => InitializeEvent?.RemoveEventHandler(null, handler);

    void Call<T>(string method, T argument) => type.GetMethod(method, Static, [typeof(T)])?.Invoke(null, [argument]);
}
