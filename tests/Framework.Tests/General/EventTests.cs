using Modules.General;
using Modules.Trellis.Ioc;

namespace Framework.Tests.General;

public sealed class EventTests : WorldTest
{
    readonly List<string> received = [];

    [Fact]
    public void EachSubscriptionIsCalledAndRemovedSeparately()
    {
        Action<Knock> callback = _ => received.Add("knock");
        var first = EventDispatcher.Subscribe(callback);
        EventDispatcher.Subscribe(callback);
        EventDispatcher.Subscribe<LoudKnock>(_ => received.Add("loud"));

        EventDispatcher.Dispatch<Knock>(new LoudKnock());
        Assert.Equal(["knock", "knock"], received);

        EventDispatcher.Unsubscribe(first);
        EventDispatcher.Unsubscribe(first);
        EventDispatcher.Dispatch(new Knock());
        EventDispatcher.Dispatch<Knock>(null);
        Assert.Equal(3, received.Count);
    }

    [Fact]
    public void AMessageReachesTheSubscribersAtTheTimeOfDispatch()
    {
        ISubscriptionToken? second = null;
        EventDispatcher.Subscribe<Knock>(_ =>
        {
            received.Add("first");
            EventDispatcher.Unsubscribe(second);
            EventDispatcher.Dispatch(new Reply());
        });
        second = EventDispatcher.Subscribe<Knock>(_ => received.Add("second"));
        EventDispatcher.Subscribe<Reply>(_ => received.Add("reply"));

        EventDispatcher.Dispatch(new Knock());
        EventDispatcher.Dispatch(new Knock());

        Assert.Equal(["first", "reply", "second", "first", "reply"], received);
    }

    [Fact]
    public async Task PublishingWaitsForTheTasksOfAllHandlers()
    {
        var hub = new EventAggregator();
        var done = new TaskCompletionSource();
        hub.AddSubscriber<Knock>(_ => done.Task);
        var published = hub.PublishEventAsync(new Knock());
        Assert.False(published.IsCompleted);
        done.SetResult();
        await published;
    }

    [Fact]
    public void ObjectsSubscribeOnceAndDisposingAScopeUnsubscribes()
    {
        var hub = new EventAggregator();
        var listener = new Listener(received);
        hub.AddSubscriber((object)listener);
        hub.AddSubscriber((object)listener);
        Assert.Equal(1, hub.SubscribersCount);
        hub.PublishEventAsync(new LoudKnock());
        Assert.Equal(["listener"], received);

        var scope = hub.CreateScope();
        scope.AddSubscriber<Knock>(_ => Task.CompletedTask);
        scope.AddSubscriber<Reply>(_ => Task.CompletedTask);
        Assert.Equal(2, scope.SubscribersCount);
        scope.Dispose();
        Assert.Equal(1, hub.SubscribersCount);
    }

    [Fact]
    public void AHandlerMaySubscribeWhileItsScopeIsDisposed()
    {
        var hub = new EventAggregator();
        var scope = hub.CreateScope();
        using var isDisposing = new Barrier(2);
        var disposing = Task.Run(() =>
        {
            isDisposing.SignalAndWait();
            scope.Dispose();
        });
        scope.AddSubscriber<Knock>(_ =>
        {
            isDisposing.SignalAndWait();
            // Dispose has time to reach the hub's lock, which this thread holds.
            Thread.Sleep(50);
            scope.AddSubscriber<Reply>(_ => Task.CompletedTask);
            return Task.CompletedTask;
        });
        var publishing = Task.Run(() => hub.PublishEventAsync(new Knock()));
        WaitUntil(() => disposing.IsCompleted && publishing.IsCompleted);
    }

    [Fact]
    public void EachKindOfSubscriberIsRemovedByItsOwnValue()
    {
        var hub = new EventAggregator();
        var listener = new Listener(received);
        Func<Knock, Task> function = listener.OnHandleEventAsync;
        foreach (var subscribers in (ISubscribersCollection[])[hub, hub.CreateScope()])
        {
            received.Clear();
            subscribers.AddSubscriber<Knock>(listener);
            subscribers.AddSubscriber(function);
            subscribers.AddSubscriber((object)listener);
            hub.PublishEventAsync(new Knock());
            Assert.Equal(3, received.Count);
            Assert.True(subscribers.RemoveSubscriber<Knock>(listener) && subscribers.RemoveSubscriber(function));
            Assert.True(subscribers.RemoveSubscriber((object)listener));
            Assert.False(subscribers.RemoveSubscriber(function));
            Assert.Equal((0, 0), (subscribers.SubscribersCount, hub.SubscribersCount));
        }
    }

    class Knock : IEvent;
    sealed class LoudKnock : Knock;
    sealed class Reply : IEvent;

    sealed class Listener(List<string> received) : IEventSubscriber<Knock>
    {
        public Task OnHandleEventAsync(Knock evt)
        {
            received.Add("listener");
            return Task.CompletedTask;
        }
    }
}
