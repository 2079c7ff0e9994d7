using Engine;
using Engine.Rendering;
using Gameplay;
using Gameplay.Construction;

namespace Game.Tests.Construction;

/// <summary>Base of tests on a stage that is being built: five cells wide, bolts at both ends, and pointer helpers.</summary>
public abstract class StageTest : GameTest
{
    protected const string Text = """
        {
          "name": "Test", "theme": "meadow", "grounds": ["-4,0 0,0", "4,0 8,0"], "stops": [-1, 5],
          "stages": [{
            "build": "0,-2 4,2", "camera": { "x": 2, "y": 0, "height": 12 },
            "palette": { "plank": 6, "rod": 2, "post": 2, "brace-up": 1, "balloon": 3, "weight": 1 },
            "fixed": ["bolt 0,0 4,0"]
          }]
        }
        """;

    protected StageTest()
    {
        Stage = Load(Text);
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.Transform.Position = new(Stage.CameraPosition, -20);
        camera.Size = Stage.CameraHeight / 2;
        Room = new SceneObject("Room").AddComponent<GameplayRoomController>();
        Room.Construction = Stage.Controller;
        Room.cameraController = camera.AddComponent<GameplayCameraController>(controller => controller.Camera = camera);
        Room.RoomState = new();
        Room.RoomState.SetStateBuilding();
        Env.Instance.Rooms.currentRoom = new GameplayRoom { RoomController = Room, Session = new() };
    }

    protected GameplayRoomController Room { get; }

    protected ConstructionStage Stage { get; private set; }

    protected static ConstructionStage Load(string text) =>
        LevelBench.Start(Template.Make("level", root =>
            LevelTemplate.Build(root, LevelReader.Read(text, "test"))).GetComponent<ConstructionController>()!);

    /// <summary>Places blocks directly, without input or the palette.</summary>
    protected List<ConstructionBlock> Build(params string[] blocks)
    {
        int before = Stage.Blocks.Count;
        foreach (var block in blocks.SelectMany(text => PlacedBlocks.Read(text).Blocks))
            LevelTemplate.Place(block, Stage.Transform).InitSelf(Stage);
        Stage.Controller!.FullRefreshPath();
        return [.. Stage.Blocks.Skip(before)];
    }

    /// <summary>Holds the mouse so that a block from the palette hovers over a cell.</summary>
    protected void PointAt(float x, float y, Vector2 anchor = default, bool isDown = true)
    {
        var world = new Vector3(x, y, 0) + new Vector3(anchor, 0);
        Touch(Room.GameplayCamera.WorldToScreen(world).AsVector2(), isDown);
    }

    /// <summary>Takes a block out of the palette and lets it go over a cell. Returns "placed" or "returned".</summary>
    protected string Drop(string kind, float x, float y)
    {
        string outcome = "";
        var anchor = Stage.FindAvailableBlockByID(kind)!.DraggingAnchor;
        PointAt(2, 2, anchor);
        Stage.Controller!.CreateDraggedBlock(kind, id => outcome = "placed", id => outcome = "returned");
        PointAt(x, y, anchor);
        Assert.Equal("", outcome);
        PointAt(x, y, anchor, isDown: false);
        return outcome;
    }
}
