using Engine;
using Modules.Trellis.Ioc;

namespace Modules.General;

/// <summary>
/// The global event bus. Subscribers are called synchronously, on the dispatching thread, and only for exactly the type argument of the
/// call.
/// </summary>
public static class EventDispatcher
{
    static readonly PerWorld<EventAggregator> eventAggregator = new(() => new EventAggregator());

    /// <summary>Subscribes a callback, and returns the token that <see cref="Unsubscribe"/> needs.</summary>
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
