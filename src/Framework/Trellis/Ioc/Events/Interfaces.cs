namespace Modules.Trellis.Ioc;

/// <summary>Marks the messages that are published.</summary>
public interface IEvent;

/// <summary>Handles a kind of message, and all kinds derived from it.</summary>
public interface IEventSubscriber<in T> where T : IEvent
{
    Task OnHandleEventAsync(T evt);
}

/// <summary>Proof of a subscription, with which it can be ended.</summary>
public interface ISubscriptionToken;

public interface ISubscribersCollection
{
    int SubscribersCount { get; }

    ISubscriptionToken? AddSubscriber<T>(IEventSubscriber<T>? subscriber) where T : IEvent;
    ISubscriptionToken? AddSubscriber<T>(Func<T, Task>? subscriber) where T : IEvent;

    /// <summary>Subscribes an object for every message that it can handle.</summary>
    ISubscriptionToken? AddSubscriber(object? subscriber);

    bool RemoveSubscriber(ISubscriptionToken? token);
    bool RemoveSubscriber<T>(IEventSubscriber<T>? subscriber) where T : IEvent;
    bool RemoveSubscriber<T>(Func<T, Task>? subscriber) where T : IEvent;
    bool RemoveSubscriber(object? subscriber);
}

public interface IEventAggregator : ISubscribersCollection
{
    /// <summary>Calls all subscribers of exactly T; the task ends when theirs have ended.</summary>
    Task PublishEventAsync<T>(T? evt) where T : IEvent;

    IEventAggregatorScope CreateScope();
}

/// <summary>Remembers the subscriptions made through it and ends them together.</summary>
public interface IEventAggregatorScope : ISubscribersCollection, IDisposable;
