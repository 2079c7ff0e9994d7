namespace Modules.Trellis.Ioc;

/// <summary>The marker of published messages.</summary>
public interface IEvent;

/// <summary>A subscriber to a message type and all types derived from it.</summary>
public interface IEventSubscriber<in T> where T : IEvent
{
    Task OnHandleEventAsync(T evt);
}

/// <summary>A handle for unsubscribing.</summary>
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
    /// <summary>Calls all subscribers of exactly T. The task completes when all of their tasks have.</summary>
    Task PublishEventAsync<T>(T? evt) where T : IEvent;

    IEventAggregatorScope CreateScope();
}

/// <summary>A group of subscriptions that are all removed when it is disposed.</summary>
public interface IEventAggregatorScope : ISubscribersCollection, IDisposable;
