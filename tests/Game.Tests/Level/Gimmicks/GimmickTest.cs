using Engine;
using Gameplay.Construction;
using Showcases;
using State = Gameplay.GameplayRoomState.State;

namespace Game.Tests.Level.Gimmicks;

/// <summary>Base of tests that play one level in the gameplay room, with sound but without the flow around it.</summary>
public abstract class GimmickTest : GameTest
{
    protected GimmickTest() => KitServices.StartSound();

    protected static GameplayRoomController Room => GameplayRoom.Current!.Controller!;

    /// <summary>Enters a bonus level, waits until its announcer is gone, and finds its gimmick.</summary>
    protected T Enter<T>(string level) where T : Component
    {
        LevelBench.EnterRoom(level);
        WaitFor(State.BonusLevel_FallingStaff);
        Play(.2f);
        WaitFor(() => !GameplayRoom.Current!.UI!.IsAnnouncerPlaying());
        return Room.GetComponentInChildren<T>()!;
    }

    protected static void Point(float x, float y, bool isDown) =>
        Pointers.Report(0, Room.GameplayCamera.WorldToScreen(new(x, y, 0)).AsVector2(), isDown);

    protected void WaitFor(State state) => WaitFor(() => GameplayRoom.CurrentState == state);
}
