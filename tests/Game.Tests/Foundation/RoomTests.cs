/*
 * Checks how RoomManager switches rooms: the order of waiting requests, the moment callbacks run,
 * what is freed afterwards, and the mail that rooms leave for each other. The constructor starts
 * the whole game and plays one second, so each test begins inside the first level's GameplayRoom.
 * Switches requested with a scene reload finish only while Play runs, whereas one without a reload
 * is done when the call returns.
 */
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
        // This request and the next wait for the one before. Each callback runs once its own room
        // is current, as the name in the first entry shows.
        Rooms.SwitchToRoom<EmptyRoom>(() => calls.Add("empty"));
        Rooms.SwitchToRoom<EmptyRoom>(() => calls.Add("there already"));
        Play(1);
        Assert.Equal(["lobby MetagameRoom", "empty", "there already"], calls);
        var before = Rooms.CurrentRoom;
        // The room is current and nothing is waiting, so the callback runs inside the call and no
        // new room is made.
        Rooms.SwitchToRoom<EmptyRoom>(() => calls.Add("at once"));
        Assert.Equal("at once", calls[^1]);
        Assert.Same(before, Rooms.CurrentRoom);
    }

    [Fact]
    public void ALevelIsBuiltAnewEachTime()
    {
        var first = Rooms.CurrentRoom;
        // The current room is a GameplayRoom already, but unlike EmptyRoom it is replaced by a new
        // one.
        Rooms.SwitchToRoom<GameplayRoom>();
        Play(1);
        Assert.IsType<GameplayRoom>(Rooms.CurrentRoom);
        Assert.NotSame(first, Rooms.CurrentRoom);
    }

    [Fact]
    public void SwitchesLeaveNothingBehind()
    {
        var left = new List<WeakReference>();
        // The first 10 switches let caches fill before counting. Both rounds are even and so end
        // in a level, which makes the two counts comparable.
        Switch(10);
        int objects = Count();
        Switch(20);
        Assert.Equal(objects, Count());
        GC.Collect();
        // The room just left may still be known to the one that followed it.
        Assert.DoesNotContain(left.SkipLast(2), room => room.IsAlive);

        void Switch(int times)
        {
            for (int i = 0; i < times; i++)
            {
                // Each switch adds two entries, a room and its controller, so skipping the last 2
                // spares exactly one room. Weak references keep neither alive.
                left.AddRange([new(Rooms.CurrentRoom), new(Rooms.CurrentRoom!.RoomController)]);
                Env.Instance.SDKFlow.ExecuteTransition(i % 2 == 0 ? Transition.ToMain : Transition.ToGameplay);
                Play(.2f);
                Assert.Equal(i % 2 == 0, Rooms.CurrentRoom is MetagameRoom);
            }
            Play(1);
        }

        int Count() => World.Scenes.FindAll<Component>(includeInactive: true).Count;
    }

    [Fact]
    public void ARoomThatFailsToLeaveDoesNotHoldThePlayer()
    {
        // Set directly, without entering, so that the next switch has to leave a room that throws.
        Rooms.currentRoom = new StubbornRoom();
        Rooms.SwitchToRoom<MetagameRoom>();
        Play(1);
        Assert.IsType<MetagameRoom>(Rooms.CurrentRoom);
        Assert.Single(TakeErrors());
    }

    sealed class StubbornRoom : Room
    {
        public override void OnLeave() => throw new InvalidOperationException();
    }

    [Fact]
    public void MailWaitsForItsRoom()
    {
        var mailbox = Env.Instance.Mailbox;
        mailbox.AddMail<EmptyRoom>("old", true);
        // The flag true replaces earlier mail of the same type for that room, so only "new" is
        // left. The versions are added with false and queue up.
        mailbox.AddMail<EmptyRoom>("new", true);
        mailbox.AddMail<EmptyRoom>(new Version(1, 0), false);
        mailbox.AddMail<EmptyRoom>(new Version(2, 0), false);
        // Mail addressed to EmptyRoom is not handed to another room, and asking doesn't use it up.
        Assert.Null(mailbox.TryGetMailForMe<string>(Rooms.CurrentRoom!, true));
        var room = new EmptyRoom();
        Assert.Equal("new", mailbox.TryGetMailForMe<string>(room, true));
        Assert.Null(mailbox.TryGetMailForMe<string>(room, true));
        // False only looks at the mail, so version 1 comes again in the next call, which takes it
        // out and uncovers version 2.
        Assert.Equal(1, mailbox.TryGetMailForMe<Version>(room, false)?.Major);
        Assert.Equal(1, mailbox.TryGetMailForMe<Version>(room, true)?.Major);
        Assert.Equal(2, mailbox.TryGetMailForMe<Version>(room, true)?.Major);
    }

    [Fact]
    public void ASwitchWithoutReloadEntersAtOnceAndKeepsTheScene()
    {
        var level = Rooms.CurrentRoom!.RoomController!;
        Rooms.SwitchToRoom(nameof(EmptyRoom), reloadScene: false, () => calls.Add("entered"));
        var room = Assert.IsType<EmptyRoom>(Rooms.CurrentRoom);
        // No switch is waiting, so this changes nothing, and deinitializing reports back without
        // leaving the room.
        Rooms.ContinueSwitching();
        Env.Instance.Deinitialize(() => calls.Add("deinitialized"));
        Assert.Equal(["entered", "deinitialized"], calls);
        Assert.Same(room, Rooms.CurrentRoom);
        Assert.False(level.IsDestroyed);
    }
}
