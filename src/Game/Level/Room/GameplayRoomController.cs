using Engine;
using Engine.Rendering;
using Faces;
using Gameplay;
using Gameplay.Character;
using Gameplay.Construction;
using State = Gameplay.GameplayRoomState.State;

/// <summary>Runs a level. The other parts tell how it loads, how it is played and how it ends.</summary>
[CallOrder(-30)]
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

    GameplayRoomContext Context => Room!.Context!;

    GameplaySession Session => Room!.Session!;

    GameplayRoomUI UI => Room!.UI!;

    ConstructionStage CurrentStage => Construction!.CurrentStage!;

    static GameplayAnalyticsHelper Analytics => Env.Instance.GameplayAnalytics;

    static AbTestData Tuning => Env.Instance.ABTestData;

    /// <summary>What follows when the level goes from one state to another.</summary>
    void OnStateChanged(State oldState, State newState)
    {
        UI.OnStateChanged(oldState, newState);
        switch (newState)
        {
            case State.Intro:
                TryToStartGoblinRoar();
                break;
            case State.CameraMoving:
                StartNextSublevel();
                break;
            case State.Building when oldState == State.CameraMoving:
                Story?.OnBeforeSublevel();
                OnFirstLevelStarted();
                break;
            case State.Building when oldState == State.Falling:
                OnFallen();
                break;
            case State.Falling:
                Env.Instance.Taptic.Make(HapticPreset.HeavyImpact);
                CurrentStage.OnCharacterFalling();
                break;
            case State.LevelFinishingCameraMoving:
                StartFinalScene();
                break;
            case State.Quit:
                if (Session.Stars > 0) MakeWin();
                else MakeLose();
                break;
            case State.BonusLevel_FallingStaff_Countdown3:
            case State.BonusLevel_FallingStaff_Countdown2:
            case State.BonusLevel_FallingStaff_Countdown1:
                Env.Instance.Taptic.Make(HapticPreset.LightImpact);
                break;
            case State.BonusLevel_FallingStaff_Finishing:
                ApplyRewardedCoins();
                Env.Instance.Taptic.Make(HapticPreset.HeavyImpact);
                CurrentStage.StopBonusItemsFallingProcess();
                break;
            case State.BonusLevel_FallingStaff_HappyEnd:
                MakeWin();
                break;
        }
    }
}
