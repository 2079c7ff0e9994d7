/*
 * Wraps each kind of subscriber behind HandlesEvent, which tells whether a message type fits, and
 * PublishEventAsync, which passes the message on. Interface subscribers and delegates are tied to
 * one message type, while a plain object is tested against the type at each call. As records,
 * descriptors are equal when their own types and their subscribers are.
 */
using Engine;

namespace Modules.Trellis.Ioc;

/// <summary>One subscription. Equal subscribers have equal descriptors, so none is subscribed twice.</summary>
interface ISubscriberDescriptor : ISubscriptionToken
{
    bool HandlesEvent<T>() where T : IEvent;
}

interface ISingleEventSubscriberDescriptor<in T> : ISubscriberDescriptor where T : IEvent
{
    Task? PublishEventAsync(T evt);
}

interface IMultiEventsSubscriberDescriptor : ISubscriberDescriptor
{
    Task? PublishEventAsync<T>(T evt) where T : IEvent;
}

sealed record SimpleSubscriberDescriptor<TEvent>(IEventSubscriber<TEvent> Subscriber) : ISingleEventSubscriberDescriptor<TEvent>
    where TEvent : IEvent
{
    public bool HandlesEvent<T>() where T : IEvent => typeof(T) == typeof(TEvent);
    public Task? PublishEventAsync(TEvent evt) => Subscriber.OnHandleEventAsync(evt);
}

/// <summary>
/// Delegates compare by target and method, so two delegates made separately from the same method of
/// one object give equal descriptors.
/// </summary>
sealed record DelegateSubscriberDescriptor<TEvent>(Func<TEvent, Task> Subscriber) : ISingleEventSubscriberDescriptor<TEvent>
    where TEvent : IEvent
{
    public bool HandlesEvent<T>() where T : IEvent => typeof(T) == typeof(TEvent);
    public Task? PublishEventAsync(TEvent evt) => Subscriber(evt);
}

sealed record ComplexSubscriberDescriptor(object Subscriber) : IMultiEventsSubscriberDescriptor
{
    /// <summary>
    /// With reference types, contravariance makes an object that handles a base message match a
    /// derived one too, where the two typed descriptors answer false.
    /// </summary>
    public bool HandlesEvent<T>() where T : IEvent => Subscriber is IEventSubscriber<T>;

    /// <summary>
    /// Returns null, after a warning, when the object can't take T, so callers must expect a
    /// missing task.
    /// </summary>
    public Task? PublishEventAsync<T>(T evt) where T : IEvent
    {
        if (Subscriber is IEventSubscriber<T> subscriber) return subscriber.OnHandleEventAsync(evt);
        Log.Warning($"Failed to pass an event of type '{typeof(T)}' to subscriber of type '{Subscriber.GetType()}' "
            + "because the subscriber doesn't inherit interface IEventSubscriber");
        return null;
    }
}
