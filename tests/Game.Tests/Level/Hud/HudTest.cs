using Engine;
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
        for (int frames = 1200; Controller.RoomState?.CurrentState != State.Building; frames--)
        {
            Assert.True(frames > 0, "The player never gets to build.");
            Play();
        }
        Play(.5f);
    }

    protected static Vector2 PlaceOf(RectTransform thing)
    {
        var place = Canvas.SharedCamera.WorldToScreen(thing.WorldCenter);
        return new(place.X, place.Y);
    }

    protected void Touch(Vector2 place, bool isDown = true)
    {
        Pointers.Report(0, place, isDown);
        Play();
    }

    protected void Tap(RectTransform thing)
    {
        Touch(PlaceOf(thing));
        Touch(PlaceOf(thing), isDown: false);
    }

    /// <summary>Leaves the finger down.</summary>
    protected void Drag(Vector2 from, Vector2 way, int frames = 8)
    {
        Touch(from);
        for (int i = 1; i <= frames; i++) Touch(from + way * i / frames);
    }
}
