using Engine;
using Engine.Rendering;
using Faces;
using Gameplay;
using Gameplay.Character;
using Gameplay.Construction;

/// <summary>Runs a level. The other parts tell how it loads, how it is played and how it ends.</summary>
public sealed partial class GameplayRoomController : RoomController
{
    [Authored] public GameplayCameraController cameraController = null!;
    [Authored] public Particles? unconnectedPointsFX;

    /// <summary>Faces of the goblin that shows up before the first boss.</summary>
    [Authored] public FaceState? goblinRoar, goblinDefault;

    public CharController? CharController { get; set; }

    public TransportController? Transport { get; set; }

    public ConstructionController? Construction { get; set; }

    public GameplayRoomState? RoomState { get; set; }

    /// <summary>The hint of the current sub-level, and whether it may begin.</summary>
    public ConstructionTutorial? CurrentTutorial { get; set; }
    public bool IsTutorialReady { get; set; }

    public SceneObject? CharacterWaterSplashVfx { get; set; }

    public StoryItemAsset? Story { get; set; }

    public new GameplayRoom? Room => base.Room as GameplayRoom;

    public GameplayCameraController CameraController => cameraController;

    public Camera GameplayCamera => cameraController.Camera;

    public Particles? UnconnectedPointsFX => unconnectedPointsFX;
}
