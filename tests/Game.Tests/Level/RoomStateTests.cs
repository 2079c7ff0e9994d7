/*
 * Drives the room's state machine by hand, without a room, and records each switch that its
 * listener is told of. States with a time limit only end inside Update, so the helper calls it
 * after each step of play.
 */
using Engine;
using Gameplay;
using static Gameplay.GameplayRoomState;

namespace Game.Tests.Level;

public sealed class RoomStateTests : WorldTest
{
    readonly List<(State, State)> changes = [];

    [Fact]
    public void TimedStatesEndByRealTimeWhateverTheSpeedOfTheGameOrTheClock()
    {
        var room = new GameplayRoomState((old, next) => changes.Add((old, next)));
        Assert.Empty(changes);
        Time.Scale = 2.5f;
        room.SetStateFalling();
        Run(2.9f);
        // A clock set back by an hour must not lengthen the state.
        Time.Now = Time.Now.AddHours(-1);
        room.SetStateFalling();                                     // it is the current one: nothing begins anew
        Run(.05f);
        // After 2.95 s the fall still lasts, and after 3.05 s it is over; a restart at 2.9 s would
        // have kept it going.
        Assert.Equal(State.Falling, room.CurrentState);
        Run(.1f);
        Assert.Equal([(State.None, State.Falling), (State.Falling, State.Building)], changes);

        room.SetStateIntro(0);
        // Even an intro of no length stays current until the next update.
        Assert.Equal(State.Intro, room.CurrentState);
        Run(.02f);
        Assert.Equal(State.CameraMoving, room.CurrentState);

        void Run(float seconds)
        {
            for (float time = 0; time < seconds; time += 1 / 60f)
            {
                Play();
                room.Update();
            }
        }
    }

    [Fact]
    public void TheListenerMaySwitchAgain()
    {
        // The listener captures the variable, so it must exist before the object is made.
        GameplayRoomState room = null!;
        room = new((old, next) =>
        {
            // Recorded before the nested switch, or the two changes would be listed in reverse.
            changes.Add((old, next));
            if (next == State.Walking) room.SetStateFalling();
        });
        room.SetStateWalking();
        Assert.Equal(State.Falling, room.CurrentState);
        Assert.Equal([(State.None, State.Walking), (State.Walking, State.Falling)], changes);
    }
}
