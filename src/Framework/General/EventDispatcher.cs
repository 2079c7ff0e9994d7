using Engine;
using Modules.Trellis.Ioc;

namespace Modules.General;

/// <summary>
/// Typed messages between modules. Subscribers are called at once, on the thread that dispatches, and only for exactly
/// the type named in the call.
/// </summary>
public static class EventDispatcher
{
    static readonly PerWorld<EventAggregator> eventAggregator = new(() => new EventAggregator());

    /// <summary>The token is the only way to unsubscribe.</summary>
    public static ISubscriptionToken Subscribe<T>(Action<T> callback) where T : IEvent
    {
        return eventAggregator.Value.AddSubscriber<T>(Call)!;

        Task Call(T message)
        {
            callback(message);
            return Task.CompletedTask;
        }
    }

    public static void Dispatch<T>(T? message) where T : IEvent => eventAggregator.Value.PublishEventAsync(message);

    public static void Unsubscribe(ISubscriptionToken? token) => eventAggregator.Value.RemoveSubscriber(token);
}
