using Engine;
using Modules.General;
using Modules.Trellis.Ioc;

namespace Framework.Tests.General;

public sealed class EventTests : IDisposable
{
    readonly World world = new();
    readonly List<string> heard = [];

    public void Dispose() => world.Dispose();

    [Fact]
    public void EachSubscriptionIsCalledAndEndsByItself()
    {
        Action<Knock> callback = _ => heard.Add("knock");
        var first = EventDispatcher.Subscribe(callback);
        EventDispatcher.Subscribe(callback);
        EventDispatcher.Subscribe<LoudKnock>(_ => heard.Add("loud"));

        EventDispatcher.Dispatch<Knock>(new LoudKnock());
        Assert.Equal(["knock", "knock"], heard);

        EventDispatcher.Unsubscribe(first);
        EventDispatcher.Unsubscribe(first);
        EventDispatcher.Dispatch(new Knock());
        EventDispatcher.Dispatch<Knock>(null);
        Assert.Equal(3, heard.Count);
    }

    [Fact]
    public void AMessageReachesThoseWhoWereThereWhenItWasSent()
    {
        ISubscriptionToken? second = null;
        EventDispatcher.Subscribe<Knock>(_ =>
        {
            heard.Add("first");
            EventDispatcher.Unsubscribe(second);
            EventDispatcher.Dispatch(new Reply());
        });
        second = EventDispatcher.Subscribe<Knock>(_ => heard.Add("second"));
        EventDispatcher.Subscribe<Reply>(_ => heard.Add("reply"));

        EventDispatcher.Dispatch(new Knock());
        EventDispatcher.Dispatch(new Knock());

        Assert.Equal(["first", "reply", "second", "first", "reply"], heard);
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
    public void ObjectsSubscribeOnceAndScopesEndTogether()
    {
        var hub = new EventAggregator();
        var listener = new Listener(heard);
        hub.AddSubscriber((object)listener);
        hub.AddSubscriber((object)listener);
        Assert.Equal(1, hub.SubscribersCount);
        hub.PublishEventAsync(new LoudKnock());
        Assert.Equal(["listener"], heard);

        var scope = hub.CreateScope();
        scope.AddSubscriber<Knock>(_ => Task.CompletedTask);
        scope.AddSubscriber<Reply>(_ => Task.CompletedTask);
        Assert.Equal(2, scope.SubscribersCount);
        scope.Dispose();
        Assert.Equal(1, hub.SubscribersCount);
    }

    class Knock : IEvent;
    sealed class LoudKnock : Knock;
    sealed class Reply : IEvent;

    sealed class Listener(List<string> heard) : IEventSubscriber<Knock>
    {
        public Task OnHandleEventAsync(Knock evt)
        {
            heard.Add("listener");
            return Task.CompletedTask;
        }
    }
}
