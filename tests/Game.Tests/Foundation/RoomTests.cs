using Engine;
using Modules.UiKit.FlowKit;
using StartUp;

namespace Game.Tests.Foundation;

public sealed class RoomTests : WorldTest
{
    readonly List<string> calls = [];

    public RoomTests()
    {
        MainScene.Start();
        Play(1);
    }

    static RoomManager Rooms => Env.Instance.Rooms;

    [Fact]
    public void ASwitchReportsOnceAndTheNextOneWaits()
    {
        Rooms.SwitchToRoom<MetagameRoom>(() => calls.Add("lobby " + Rooms.CurrentRoom!.GetType().Name));
        Rooms.SwitchToRoom<EmptyRoom>(() => calls.Add("empty"));
        Rooms.SwitchToRoom<EmptyRoom>(() => calls.Add("there already"));
        Play(1);
        Assert.Equal(["lobby MetagameRoom", "empty", "there already"], calls);
        var before = Rooms.CurrentRoom;
        Rooms.SwitchToRoom<EmptyRoom>(() => calls.Add("at once"));
        Assert.Equal("at once", calls[^1]);
        Assert.Same(before, Rooms.CurrentRoom);
    }

    [Fact]
    public void ALevelIsBuiltAnewEachTime()
    {
        var first = Rooms.CurrentRoom;
        Rooms.SwitchToRoom<GameplayRoom>();
        Play(1);
        Assert.IsType<GameplayRoom>(Rooms.CurrentRoom);
        Assert.NotSame(first, Rooms.CurrentRoom);
    }

    [Fact]
    public void TwoHundredSwitchesLeaveNothingBehind()
    {
        Switch(100);
        var (objects, memory) = Count();
        Switch(200);
        var (objectsAfter, memoryAfter) = Count();
        Assert.Equal(objects, objectsAfter);
        Assert.InRange(memoryAfter - memory, long.MinValue, 200_000);

        void Switch(int times)
        {
            for (int i = 0; i < times; i++)
            {
                Env.Instance.SDKFlow.ExecuteTransition(i % 2 == 0 ? Transition.ToMain : Transition.ToGameplay);
                Play(.2f);
                Assert.Equal(i % 2 == 0, Rooms.CurrentRoom is MetagameRoom);
            }
            Play(1);
        }

        (int, long) Count() => (World.Scenes.FindAll<Component>(includeInactive: true).Count, GC.GetTotalMemory(true));
    }

    [Fact]
    public void LettersWaitForTheRoomThatTheyAreFor()
    {
        var mailbox = Env.Instance.Mailbox;
        mailbox.AddMail<EmptyRoom>("old", true);
        mailbox.AddMail<EmptyRoom>("new", true);
        mailbox.AddMail<EmptyRoom>(new Version(1, 0), false);
        mailbox.AddMail<EmptyRoom>(new Version(2, 0), false);
        Assert.Null(mailbox.TryGetMailForMe<string>(Rooms.CurrentRoom!, true));
        var room = new EmptyRoom();
        Assert.Equal("new", mailbox.TryGetMailForMe<string>(room, true));
        Assert.Null(mailbox.TryGetMailForMe<string>(room, true));
        Assert.Equal(1, mailbox.TryGetMailForMe<Version>(room, false)?.Major);
        Assert.Equal(1, mailbox.TryGetMailForMe<Version>(room, true)?.Major);
        Assert.Equal(2, mailbox.TryGetMailForMe<Version>(room, true)?.Major);
    }
}
