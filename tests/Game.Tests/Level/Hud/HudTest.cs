using Engine.Interface;
using State = Gameplay.GameplayRoomState.State;

namespace Game.Tests.Level.Hud;

/// <summary>Base of tests of a level's HUD, with pointer helpers.</summary>
public abstract class HudTest : GameTest
{
    /// <summary>Has three gaps; its second one gives three kinds of blocks.</summary>
    const string BossLevel = "harbour_chain_lvl_05";

    protected static GameplayRoomUI Ui => GameplayRoom.Current!.UI!;

    protected static GameplayRoomController Controller => GameplayRoom.Current!.Controller!;

    protected void Enter(string name = BossLevel, int passed = 1)
    {
        Gameplay.Construction.LevelBench.EnterRoom(name, passed);
        WaitFor(() => Controller.RoomState?.CurrentState == State.Building);
        Play(.5f);
    }

    protected void Tap(RectTransform element) => Tap(element.ScreenCenter());

    /// <summary>Drags by an offset in pixels, and leaves the pointer down.</summary>
    protected void Drag(Vector2 from, Vector2 offset, int frames = 8)
    {
        Touch(from);
        for (int i = 1; i <= frames; i++) Touch(from + offset * i / frames);
    }
}
