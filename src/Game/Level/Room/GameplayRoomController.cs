using Engine;
using Engine.Rendering;
using Faces;
using Gameplay;
using Gameplay.Character;
using Gameplay.Construction;
using Modules.General.Abstraction;
using State = Gameplay.GameplayRoomState.State;

/// <summary>
/// Controller of the gameplay room. It owns the level, the actors and the state machine, takes the player's input, and hands each
/// state to the class of its phase.
/// </summary>
[CallOrder(-30)]
public sealed class GameplayRoomController : RoomController
{
    const float FinalCameraSpeed = 1.5f;

    [Authored] public GameplayCameraController cameraController = null!;
    [Authored] public Particles? unconnectedPointsFX;

    /// <summary>The goblin's faces in the intro of the first boss level.</summary>
    [Authored] public FaceState? goblinRoar, goblinDefault;

    internal LevelAsset? levelInstance;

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

    internal GameplayRoomContext Context => Room!.Context!;

    internal LevelChainConfig.LevelChainItemConfig LevelConfig => Context.GameplayInfo.LevelConfig;

    internal GameplaySession Session => Room!.Session!;

    internal GameplayRoomUI UI => Room!.UI!;

    internal ConstructionStage CurrentStage => Construction!.CurrentStage!;

    internal LevelLoader Loader => field ??= new(this);

    internal SublevelStarter Sublevels => field ??= new(this);

    /// <summary>Whether no sub-level is left after the current one. At a visit's start: whether earlier ones passed them all.</summary>
    internal bool IsLastSublevel => Construction!.GetStage(Session.Sublevel) == null;

    /// <summary>Whether the visit has ended and the screen is fading.</summary>
    internal bool IsLeaving => Exit.IsLeaving;

    internal RideMonitor Ride => field ??= new(this);

    SublevelRetry Retry => field ??= new(this);

    LevelExit Exit => field ??= new(this);

    LevelOpening Opening => new(this, levelInstance!);

    static GameplayAnalyticsHelper Analytics => Env.Instance.GameplayAnalytics;

    static AbTestData Tuning => Env.Instance.ABTestData;

    /// <summary>Loads the level and starts its intro; false if its template can't be loaded.</summary>
    public bool CreateScene()
    {
        if (Context.IsReplay || !Session.LoadFromPrefs(LevelConfig.LevelAsset)) Session.ResetAttempts();
        if (Context.ForcedSublevel is { } forced) Session.SetSublevel(forced);
        if (!Loader.LoadLevel()) return false;
        if (!Context.IsReplay)
        {
            Analytics.OnLevelStarted(Env.Instance.Inventory.Level);
            // The first event of a visit always names sub-level 1, also when a saved session goes on later.
            Analytics.OnSublevelStarted(1);
        }
        float teaser = Loader.ShowTeaser();
        RoomState = new(OnStateChanged);
        if (teaser <= 0) Loader.ShowSublevelAtOnce();
        RoomState.SetStateIntro(teaser);
        return true;
    }

    /// <summary>The state machine's listener.</summary>
    public void OnStateChanged(State oldState, State newState)
    {
        UI.OnStateChanged(oldState, newState);
        switch (newState)
        {
            case State.Intro when !IsLastSublevel:
                Opening.TryToStartGoblinRoar(LevelConfig.FinalScene);
                break;
            case State.CameraMoving:
                Sublevels.StartNextSublevel();
                break;
            case State.Building when oldState == State.CameraMoving:
                Story?.OnBeforeSublevel();
                Opening.OnFirstLevelStarted(Session.Sublevel);
                break;
            case State.Building when oldState == State.Falling:
                Retry.OnFallen();
                break;
            case State.Falling:
                // What is left of his ride may roll on to the far bank.
                cameraController.Rider = null;
                Env.Instance.Taptic.Make(HapticPreset.HeavyImpact);
                CurrentStage.OnCharacterFalling();
                break;
            case State.LevelFinishingCameraMoving:
                StartFinalScene();
                break;
            case State.Quit:
                if (Session.Stars > 0) MakeWin();
                else Exit.MakeLose();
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

    /// <summary>Whether the current stage has a complete path.</summary>
    public bool IsRoadConstructed() => Construction?.CurrentStage?.Path != null;

    public bool CanQuitLevel() => RoomState?.CurrentState is >= State.Intro and <= State.SublevelFinishing
        or >= State.BonusLevel_WaitingForStart and <= State.BonusLevel_FallingStaff_Finishing;

    /// <summary>Starts dragging the movable block under a screen point, if there is one.</summary>
    public void OnUserStartDragging(Vector2 screenPoint)
    {
        if (RoomState!.CurrentState != State.Building) return;
        var stage = CurrentStage;
        if (stage.Raycast(GameplayCamera.ScreenToRay(screenPoint)) is not { } block) return;
        UI.isBlockDragging = true;
        FinishTutorial(ConstructionTutorial.TutorialKind.Remove);
        stage.Restorer?.OnRemoveBlockFromConstruction(block);
        block.StartDragging(_ =>
        {
            stage.Restorer?.OnAddBlockToConstruction(block);
            Construction!.FullRefreshPath();
            UI.isBlockDragging = false;
        }, blockID =>
        {
            Construction!.FullRefreshPath();
            UI.isBlockDragging = false;
            if (stage.TryToRemoveBlockFromConstruction(block, needDestroyingFX: false)) UI.ChangeAvailableBlocksCount(blockID, 1, true);
        }, ConstructionUtils.MouseToWorld(screenPoint));
    }

    /// <summary>Removes the tapped block while the items of a bonus level fall.</summary>
    public void OnUserClick(Vector2 screenPoint)
    {
        if (RoomState!.CurrentState is >= State.BonusLevel_FallingStaff and <= State.BonusLevel_FallingStaff_Countdown1)
            TryToRemoveBlock(screenPoint);
    }

    public void OnUserDoubleTap(Vector2 screenPoint)
    {
        if (RoomState!.CurrentState == State.Building) TryToRemoveBlock(screenPoint);
    }

    /// <summary>Returns the block under a screen point to the palette; false if there is no movable block.</summary>
    public bool TryToRemoveBlock(Vector2 screenPoint)
    {
        string? id = CurrentStage.TryToRemoveBlockFromConstructionByRay(GameplayCamera.ScreenToRay(screenPoint), needDestroyingFX: true);
        if (string.IsNullOrEmpty(id)) return false;
        UI.ChangeAvailableBlocksCount(id, 1, true);
        Env.Instance.Taptic.Make(HapticPreset.LightImpact);
        FinishTutorial(ConstructionTutorial.TutorialKind.Remove);
        return true;
    }

    /// <summary>Starts the ride or, without a complete road, highlights where the road ends.</summary>
    public void PassTheCurrentStageRoad()
    {
        if (RoomState!.CurrentState != State.Building) return;
        Story?.OnCharacterStartsMovement();
        if (!IsRoadConstructed())
        {
            CharController!.DoUpdate(TransportController.State.Stop, null, null, isTransition: true, isMinigame: false);
            new RoadGapHint(this, CurrentStage).MakeInconstedWaves();
            return;
        }
        UI.HideSkipButton();
        Transport!.StartMovement();
        CurrentStage.SetGridVisibility(false);
        CurrentStage.InitPhysics();
        RoomState.SetStateWalking();
    }

    /// <inheritdoc cref="SublevelRetry.TryToRevert"/>
    public void TryToRevert() => Retry.TryToRevert();

    /// <summary>Counts the current sub-level as passed; false unless the player is building its bridge.</summary>
    public bool ForceFinishSublevel()
    {
        if (RoomState!.CurrentState != State.Building || IsLeaving) return false;
        CurrentStage.SetGridVisibility(false);
        Sublevels.PlaceAtFinish();
        Ride.OnRoadPassed();
        return true;
    }

    public void OnCatcher_CoinOnTheFloor()
    {
        if (RoomState!.CurrentState == State.BonusLevel_FallingStaff) RoomState.SetState_BonusLevel_FallingCoins_Countdown3();
    }

    public void OnCatcher_CoinInTheTrolley()
    {
        Env.Instance.Sound.JewelrySingle.Play();
        Env.Instance.Taptic.Make(HapticPreset.LightImpact);
        Session.AddCoins(Tuning.coinsForJevel);
        if (RoomState!.CurrentState != State.BonusLevel_FallingStaff) return;
        CharController!.DoUpdate(TransportController.State.Win, null, null, isTransition: true, isMinigame: true);
        CharController.DoFinalScene(CharController.FinalScene.Chest, GoblinSceneVariant.None, null, 0);
        RoomState.SetState_BonusLevel_FallingCoins_Countdown3();
    }

    /// <summary>Adds coins to the piggy bank, which fly to it from a random point of the screen.</summary>
    public void OnUserCollectCoin()
    {
        var source = GameplayCamera.ViewportToWorld(new(GameRandom.Range(0f, 1f), GameRandom.Range(0f, 1f), GameplayCamera.Far / 2));
        UI.PiggyBank?.AddCoins(Tuning.gameCoinDenomination, source);
    }

    /// <summary>Adds the coins for the stars, and the consolation of a bonus level without a catch, to the session.</summary>
    public void ApplyRewardedCoins()
    {
        // A minimum, not only a consolation for an empty trolley: a small catch must not pay less than no catch.
        int shortfall = Tuning.coinsForBonusGoblin - Session.Coins;
        if (Construction!.IsBonusLevel && shortfall > 0) Session.AddCoins(shortfall);
        Session.AddCoins(Session.Stars switch
        {
            1 => Tuning.CoinsFor1Star,
            2 => Tuning.CoinsFor2Stars,
            3 => Tuning.CoinsFor3Stars,
            _ => 0,
        });
    }

    /// <inheritdoc cref="LevelExit.MakeWin"/>
    public void MakeWin() => Exit.MakeWin();

    /// <inheritdoc cref="LevelExit.AbortGame"/>
    public void AbortGame() => Exit.AbortGame();

    /// <inheritdoc cref="LevelExit.TurnOffGameplay"/>
    public void TurnOffGameplay() => Exit.TurnOffGameplay();

    /// <summary>Marks the current tutorial as finished, if it is of this kind.</summary>
    internal void FinishTutorial(ConstructionTutorial.TutorialKind kind)
    {
        if (CurrentTutorial?.Kind == kind) CurrentTutorial.IsFinished = true;
    }

    /// <summary>Requests an interstitial, and calls back whatever the result, unless the room is gone by then.</summary>
    internal void ShowInterstitial(string placement, Action onDone)
    {
        if (Modules.General.Services.AdvertisingManager is not { } ads)
        {
            onDone();
            return;
        }
        ads.TryShowAdByModule(AdModule.Interstitial, placement, _ =>
        {
            if (!IsDestroyed) onDone();
        });
    }

    protected override void OnFrame()
    {
        // A workbench's controller has no room.
        if (RoomState == null || Room == null) return;
        // A visit ends once: behind the fade of a quit the level must not be passed or won any more.
        if (IsLeaving) return;
        // The intro waits for the loader's fade, which would hide it.
        if (Env.Instance.Loader == null) RoomState.Update();
        Ride.Update();
    }

    protected override void OnPhysicsStep()
    {
        if (Room != null) Ride.CheckTension();
    }

    void StartFinalScene()
    {
        if (Construction!.Final?.GetFinalScene() is not { } scene)
        {
            ApplyRewardedCoins();
            RoomState!.SetStateLevelFinishing();
            return;
        }
        var center = scene.GetWorldFinalCameraPosition();
        cameraController.Stage = null;
        cameraController.MoveTo(center.X, center.Y, scene.GetFinalCameraHeight(), () =>
        {
            ApplyRewardedCoins();
            Construction.Final.StartActions(CharController!, Session.Coins, RoomState!.SetStateLevelFinishing);
        }, firstMoving: false, FinalCameraSpeed);
    }
}
