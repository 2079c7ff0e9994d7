namespace Modules.Trellis.Ioc;

/// <summary>
/// A thread-safe publish and subscribe hub. Handlers run inside its lock and may publish; subscriptions that they change take effect with
/// the next message.
/// </summary>
public sealed class EventAggregator : IEventAggregator
{
    readonly Lock gate = new();
    readonly HashSet<ISubscriberDescriptor> subscribers = [];

    public int SubscribersCount
    {
        get { lock (gate) return subscribers.Count; }
    }

    public Task PublishEventAsync<T>(T? evt) where T : IEvent
    {
        if (evt == null) return Task.CompletedTask;
        List<Task>? tasks = null;
        lock (gate)
        {
            List<ISubscriberDescriptor>? receivers = null;
            foreach (var subscriber in subscribers) if (subscriber.HandlesEvent<T>()) (receivers ??= []).Add(subscriber);
            if (receivers == null) return Task.CompletedTask;
            foreach (var subscriber in receivers)
            {
                var task = subscriber is IMultiEventsSubscriberDescriptor multiEvent
                    ? multiEvent.PublishEventAsync(evt)
                    : ((ISingleEventSubscriberDescriptor<T>)subscriber).PublishEventAsync(evt);
                if (task is { IsCompletedSuccessfully: false }) (tasks ??= []).Add(task);
            }
        }
        return tasks == null ? Task.CompletedTask : Task.WhenAll(tasks);
    }

    public IEventAggregatorScope CreateScope() => new Scope(this);

    public ISubscriptionToken? AddSubscriber<T>(IEventSubscriber<T>? subscriber) where T : IEvent => Add(Describe(subscriber));
    public ISubscriptionToken? AddSubscriber<T>(Func<T, Task>? subscriber) where T : IEvent => Add(Describe(subscriber));
    public ISubscriptionToken? AddSubscriber(object? subscriber) => Add(Describe(subscriber));

    public bool RemoveSubscriber(ISubscriptionToken? token)
    {
        if (token is not ISubscriberDescriptor descriptor) return false;
        lock (gate) return subscribers.Remove(descriptor);
    }

    public bool RemoveSubscriber<T>(IEventSubscriber<T>? subscriber) where T : IEvent => RemoveSubscriber(Describe(subscriber));
    public bool RemoveSubscriber<T>(Func<T, Task>? subscriber) where T : IEvent => RemoveSubscriber(Describe(subscriber));
    public bool RemoveSubscriber(object? subscriber) => RemoveSubscriber(Describe(subscriber));

    ISubscriptionToken? Add(ISubscriberDescriptor? descriptor)
    {
        if (descriptor == null) return null;
        lock (gate) subscribers.Add(descriptor);
        return descriptor;
    }

    static ISubscriberDescriptor? Describe<T>(IEventSubscriber<T>? subscriber) where T : IEvent =>
        subscriber == null ? null : new SimpleSubscriberDescriptor<T>(subscriber);

    static ISubscriberDescriptor? Describe<T>(Func<T, Task>? subscriber) where T : IEvent =>
        subscriber == null ? null : new DelegateSubscriberDescriptor<T>(subscriber);

    static ISubscriberDescriptor? Describe(object? subscriber) => subscriber == null ? null : new ComplexSubscriberDescriptor(subscriber);

    sealed class Scope(EventAggregator aggregator) : IEventAggregatorScope
    {
        readonly Lock gate = new();
        readonly HashSet<ISubscriptionToken> tokens = [];

        public int SubscribersCount
        {
            get { lock (gate) return tokens.Count; }
        }

        public ISubscriptionToken? AddSubscriber<T>(IEventSubscriber<T>? subscriber) where T : IEvent =>
            Track(aggregator.AddSubscriber(subscriber));
        public ISubscriptionToken? AddSubscriber<T>(Func<T, Task>? subscriber) where T : IEvent =>
            Track(aggregator.AddSubscriber(subscriber));
        public ISubscriptionToken? AddSubscriber(object? subscriber) => Track(aggregator.AddSubscriber(subscriber));

        public bool RemoveSubscriber(ISubscriptionToken? token)
        {
            if (token == null) return false;
            lock (gate) tokens.Remove(token);
            return aggregator.RemoveSubscriber(token);
        }

        public bool RemoveSubscriber<T>(IEventSubscriber<T>? subscriber) where T : IEvent => RemoveSubscriber(Describe(subscriber));
        public bool RemoveSubscriber<T>(Func<T, Task>? subscriber) where T : IEvent => RemoveSubscriber(Describe(subscriber));
        public bool RemoveSubscriber(object? subscriber) => RemoveSubscriber(Describe(subscriber));

        public void Dispose()
        {
            ISubscriptionToken[] removed;
            lock (gate)
            {
                removed = [.. tokens];
                tokens.Clear();
            }
            // A handler runs inside the aggregator's lock and may be waiting for this scope's, so the two are never held together.
            lock (aggregator.gate) foreach (var token in removed) aggregator.subscribers.Remove((ISubscriberDescriptor)token);
        }

        ISubscriptionToken? Track(ISubscriptionToken? token)
        {
            if (token != null) lock (gate) tokens.Add(token);
            return token;
        }
    }
}
