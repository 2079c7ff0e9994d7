using Engine;
using Engine.Rendering;
using Faces;
using Gameplay;
using Gameplay.Character;
using Gameplay.Construction;
using State = Gameplay.GameplayRoomState.State;

/// <summary>Controller of the gameplay room. It owns the level, the actors and the state machine, and reacts to each state.</summary>
/// <remarks>All its state is declared here; the other files hold the methods of one phase each.</remarks>
[CallOrder(-30)]
public sealed partial class GameplayRoomController : RoomController
{
    [Authored] public GameplayCameraController cameraController = null!;
    [Authored] public Particles? unconnectedPointsFX;

    /// <summary>The goblin's faces in the intro of the first boss level.</summary>
    [Authored] public FaceState? goblinRoar, goblinDefault;

    LevelAsset? levelInstance;
    bool firstTimeSublevelStarting = true;
    bool isTapticActivated, storyOnSublevelFinishedCalled;

    /// <summary>True while a restart switches to building: the stage is restored already, and the fall has only to be counted.</summary>
    bool isRestored;

    /// <summary>The visit has ended, and the screen is fading; once it is covered, the level is turned off.</summary>
    bool isLeaving, isTurnedOff;

    public CharController? CharController { get; set; }

    public TransportController? Transport { get; set; }

    public ConstructionController? Construction { get; set; }

    public GameplayRoomState? RoomState { get; set; }

    /// <summary>The tutorial of the current sub-level, or null.</summary>
    public ConstructionTutorial? CurrentTutorial { get; set; }

    /// <summary>Whether the tutorial may start; false while a story's opening cartoon is still to end.</summary>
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

    LevelOpening Opening => new(this, levelInstance!);

    static GameplayAnalyticsHelper Analytics => Env.Instance.GameplayAnalytics;

    static AbTestData Tuning => Env.Instance.ABTestData;

    /// <summary>The state machine's listener.</summary>
    public void OnStateChanged(State oldState, State newState)
    {
        UI.OnStateChanged(oldState, newState);
        switch (newState)
        {
            case State.Intro:
                Opening.TryToStartGoblinRoar(LevelConfig.FinalScene);
                break;
            case State.CameraMoving:
                StartNextSublevel();
                break;
            case State.Building when oldState == State.CameraMoving:
                Story?.OnBeforeSublevel();
                Opening.OnFirstLevelStarted(Session.Sublevel);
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
