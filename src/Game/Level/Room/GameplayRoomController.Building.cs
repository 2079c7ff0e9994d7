using Engine;
using Gameplay;
using Gameplay.Character;
using Gameplay.Construction;
using Modules.Analytics;
using State = Gameplay.GameplayRoomState.State;

// Building, riding and restoring a sub-level.
public sealed partial class GameplayRoomController
{
    /// <summary>The tension above which a ride plays its one haptic.</summary>
    const float HapticTension = .45f;

    bool IsRiding => RoomState?.CurrentState is State.Walking or State.Falling;

    /// <summary>Whether the current stage has a complete path.</summary>
    public bool IsRoadConstructed() => Construction?.CurrentStage?.Path != null;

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

    /// <summary>Restarts the sub-level: while building with the level's own blocks, during a ride with what the player built.</summary>
    public void TryToRevert()
    {
        var state = RoomState!.CurrentState;
        if (state == State.Building)
        {
            CurrentStage.Restorer!.RestoreConstruction();
            PrepareToStage(CurrentStage.Restorer.GetNoPresentBlocksCount());
            return;
        }
        if (state != State.Falling && (state != State.Walking || Transport!.HasReachedFinal)) return;
        Analytics.OnSublevelFinished(CommonEvents.LevelResult.Reload);
        Analytics.OnSublevelStarted(Session.Sublevel);
        Respawn();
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

    protected override void OnFrame()
    {
        // A workbench's controller has no room.
        if (RoomState == null || Room == null) return;
        // A visit ends once: behind the fade of a quit the level must not be passed or won any more.
        if (isLeaving) return;
        // The intro waits for the loader's fade, which would hide it.
        if (Env.Instance.Loader == null) RoomState.Update();
        CheckCharacterState();
        if (!IsRiding) return;
        if (!isTapticActivated && CurrentStage.MaxTension > HapticTension)
        {
            isTapticActivated = true;
            Env.Instance.Taptic.Make(HapticPreset.LightImpact);
        }
    }

    /// <summary>Checks the tension in physics steps, so that the outcome is the same at any frame rate and time scale.</summary>
    protected override void OnPhysicsStep()
    {
        if (!IsRiding || Room == null) return;
        CurrentStage.CheckTension();
        Session.UpdateSublevelQuality(CurrentStage.Quality);
    }

    /// <summary>Marks the current tutorial as finished, if it is of this kind.</summary>
    internal void FinishTutorial(ConstructionTutorial.TutorialKind kind)
    {
        if (CurrentTutorial?.Kind == kind) CurrentTutorial.IsFinished = true;
    }

    void CheckCharacterState()
    {
        if (RoomState!.CurrentState != State.Walking || !Transport!.HasReachedFinal) return;
        if (!storyOnSublevelFinishedCalled)
        {
            storyOnSublevelFinishedCalled = true;
            Story?.OnSublevelFinished(cameraController.Transform, Transport.Transform, CharController!);
        }
        if (CharController!.IsAnimationInProgress) return;
        storyOnSublevelFinishedCalled = false;
        OnRoadPassed();
    }

    void OnRoadPassed()
    {
        bool isLast = Construction!.GetStage(Session.Sublevel) == null;
        Session.ResetAttempts();
        isTapticActivated = false;
        if (isLast)
        {
            if (!Context.IsReplay)
            {
                Analytics.OnSublevelFinished(CommonEvents.LevelResult.Complete);
                Analytics.OnLevelFinished(CommonEvents.LevelResult.Complete);
            }
            RoomState!.SetStateLevelFinishingCameraMoving();
        }
        else
        {
            Analytics.OnSublevelFinished(CommonEvents.LevelResult.Complete);
            Analytics.OnSublevelStarted(Session.Sublevel + 1);
            Construction.Final?.GetFinalScene()?.MarkTeaserWatched();
            if (!Context.IsReplay) Session.SaveToPrefs();
            RoomState!.SetStateSublevelFinishing();
        }
        UI.levelInfoManager.CurrentLevelInfo?.MarkSubLevelAsDone();
    }

    void Respawn()
    {
        SpawnCharacter(useVfx: true);
        RestoreBuildingState();
    }

    void RestoreBuildingState()
    {
        CurrentStage.StopSimulation();
        CurrentStage.ResetMaxTension();
        CurrentStage.Restorer!.RestoreConstruction();
        PrepareToStage(CurrentStage.Restorer.GetNoPresentBlocksCount());
        isRestored = true;
        RoomState!.SetStateBuilding();
        isRestored = false;
        CurrentStage.SetGridVisibility(true);
    }
}
