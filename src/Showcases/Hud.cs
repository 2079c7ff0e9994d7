/*
 * Starts the game's services, loads a level and sets up a gameplay room around it, with the
 * interface in its building state. Build wires room, controller, level and interface together, and
 * Look adds light, camera and land to suit the level's own measures. The building state comes
 * after the interface has been initialised and given its blocks, because the state change is
 * reported to it.
 */
using Art;
using Art.Controls;
using Engine;
using Engine.Rendering;
using Gameplay;
using Gameplay.Construction;

namespace Showcases;

/// <summary>The display over a level while the player builds. Blocks can be dragged out of the tray.</summary>
public sealed class Hud : Showcase
{
    const string LevelName = "levels/harbour_chain_lvl_04";

    public override void Build()
    {
        LevelBench.StartGame();
        var stage = LevelBench.Load(LevelName);
        var room = new GameplayRoom { Session = new() { Sublevel = 2 } };
        Env.Instance.Rooms.currentRoom = room;
        EngineObject.Instantiate(Assets.Load<SceneObject>("Rooms/Gameplay")!);
        // Read after the room's template is instantiated, as the room was created with nothing but
        // its session.
        var (controller, ui) = (room.Controller!, room.UI!);
        controller.Construction = stage.Controller;
        Look(controller.GameplayCamera, stage);

        // The state object reports to the interface, so it must exist before SetStateBuilding is
        // called on it below.
        controller.RoomState = new(ui.OnStateChanged);
        room.Session.ResetSublevelQuality();
        ui.Init();
        ui.LevelInfoManager.Init(ConstructionFinalScene.FORCED_SCENE_TYPE_CHEST, level: 12, amountSubLevels: 3, amountPassed: 1);
        ui.SetAvailableBlocks(stage.AvailableBlocks);
        stage.SetGridVisibility(true);
        controller.RoomState.SetStateBuilding();
        (controller.CurrentTutorial, controller.IsTutorialReady) = (stage.Tutorial, true);
    }

    static void Look(Camera camera, ConstructionStage stage)
    {
        new SceneObject("Surroundings").AddComponent<Surroundings>(light => light.Mood = Moods.Day);
        camera.Transform.Position = new(stage.CameraPosition, -40);
        (camera.Size, camera.Lens) = (stage.CameraHeight / 2, new());
        // The land is given the last point of the left ground and the first of the right, the two
        // edges of the gap to be bridged.
        Land.Make(null, camera.Lens, Moods.Day, stage.CameraPosition.X, stage.GroundLeft.MovePoints[^1].X, stage.GroundRight.MovePoints[0].X);
    }
}
