using Engine;
using Gameplay;
using Gameplay.Character;
using Gameplay.Construction;
using Modules.Analytics;
using State = Gameplay.GameplayRoomState.State;

/// <summary>How a sub-level is built, ridden over and put back.</summary>
public sealed partial class GameplayRoomController
{
    const float FeltTension = .45f;

    /// <summary>Once per ride.</summary>
    bool isTapticActivated, storyOnSublevelFinishedCalled;

    bool IsOnTheWay => RoomState?.CurrentState is State.Walking or State.Falling;

    /// <summary>There is a whole road to ride over.</summary>
    public bool IsRoadConstructed() => Construction?.CurrentStage?.Path != null;

    /// <summary>The finger takes a block that stands on the road.</summary>
    public void OnUserStartDragging(Vector2 screenPoint)
    {
        if (RoomState!.CurrentState != State.Building) return;
        var stage = CurrentStage;
        if (stage.Raycast(GameplayCamera.ScreenToRay(screenPoint)) is not { } block) return;
        UI.isBlockDragging = true;
        FinishRemovingHint();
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

    /// <summary>While things fall in a bonus level, one tap removes a block.</summary>
    public void OnUserClick(Vector2 screenPoint)
    {
        if (RoomState!.CurrentState is >= State.BonusLevel_FallingStaff and <= State.BonusLevel_FallingStaff_Countdown1)
            TryToRemoveBlock(screenPoint);
    }

    public void OnUserDoubleTap(Vector2 screenPoint)
    {
        if (RoomState!.CurrentState == State.Building) TryToRemoveBlock(screenPoint);
    }

    /// <summary>Puts the block under a point back into the palette.</summary>
    public bool TryToRemoveBlock(Vector2 screenPoint)
    {
        string? id = CurrentStage.TryToRemoveBlockFromConstructionByRay(GameplayCamera.ScreenToRay(screenPoint), needDestroyingFX: true);
        if (string.IsNullOrEmpty(id)) return false;
        UI.ChangeAvailableBlocksCount(id, 1, true);
        Env.Instance.Taptic.Make(HapticPreset.LightImpact);
        FinishRemovingHint();
        return true;
    }

    /// <summary>Sends the hero over the road, or shows where it ends.</summary>
    public void PassTheCurrentStageRoad()
    {
        if (RoomState!.CurrentState != State.Building) return;
        Story?.OnCharacterStartsMovement();
        if (!IsRoadConstructed())
        {
            CharController!.DoUpdate(TransportController.State.Stop, null, null, isTransition: true, isMinigame: false);
            MakeInconstedWaves();
            return;
        }
        UI.HideSkipButton();
        Transport!.StartMovement();
        CurrentStage.SetGridVisibility(false);
        CurrentStage.InitPhysics();
        RoomState.SetStateWalking();
    }

    /// <summary>Begins the sub-level anew: while building from what the level gave, on the way from what was built.</summary>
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

    /// <summary>Lets some coins fly from anywhere into the piggy bank.</summary>
    public void OnUserCollectCoin()
    {
        var place = GameplayCamera.ViewportToWorld(new(GameRandom.Range(0f, 1f), GameRandom.Range(0f, 1f), GameplayCamera.Far / 2));
        UI.PiggyBank?.AddCoins(Tuning.gameCoinDenomination, place);
    }

    protected override void OnFrame()
    {
        // Workbenches have a controller that runs nothing.
        if (RoomState == null || Room == null) return;
        // A visit ends once: behind the fade of a quit the level must not be passed or won any more.
        if (isLeaving) return;
        // On the game's first start the loader still fades; nobody should miss the beginning.
        if (Env.Instance.Loader == null) RoomState.Update();
        CheckCharacterState();
        if (!IsOnTheWay) return;
        if (!isTapticActivated && CurrentStage.MaxTension > FeltTension)
        {
            isTapticActivated = true;
            Env.Instance.Taptic.Make(HapticPreset.LightImpact);
        }
    }

    /// <summary>What the road bears is decided here, so that it is the same at any frame rate and any speed of the game.</summary>
    protected override void OnPhysicsStep()
    {
        if (!IsOnTheWay || Room == null) return;
        CurrentStage.CheckTension();
        Session.UpdateSublevelQuality(CurrentStage.Quality);
    }

    void FinishRemovingHint()
    {
        if (CurrentTutorial is { Kind: ConstructionTutorial.TutorialKind.Remove }) CurrentTutorial.IsFinished = true;
    }

    /// <summary>Lets a light run along the road as far as it goes, and marks what hangs on nothing.</summary>
    void MakeInconstedWaves()
    {
        var stage = CurrentStage;
        var light = Env.Instance.Config.Usefulls?.GetBehaviour<WandySpline>();
        if (light == null) Mark();
        else light.Create(Transform, stage.BrokenPathWorldPoints, stage.InTeleport, incompleted: true, Mark);

        void Mark()
        {
            if (IsDestroyed) return;
            Env.Instance.Sound.CharDoubts.Play();
            foreach (var arrows in stage.GetComponentsInChildren<RoadArrows>()) arrows.MakeWaves(unconnectedPointsFX);
            MarkEnd(stage, stage.UnconnectedStartPoints, stage.GroundLeft.InitialWorldGridMovePoints[^1]);
            MarkEnd(stage, stage.UnconnectedEndPoints, stage.GroundRight.InitialWorldGridMovePoints[0]);
        }
    }

    void MarkEnd(ConstructionStage stage, HashSet<Cell> unconnected, Cell edge)
    {
        if (unconnected.Count != 1 || !unconnected.Contains(edge)) return;
        var place = new Vector3(Construction!.Grid.GridToWorld(edge) + new Vector2(0, .5f), 0);
        SpawnUnconnectedPointsFX(place);
        stage.WaveSource?.CreateWave(place, 1);
    }

    void SpawnUnconnectedPointsFX(Vector3 point)
    {
        if (unconnectedPointsFX == null) return;
        var effect = Instantiate(unconnectedPointsFX, Transform);
        effect.Transform.LocalPosition = point - new Vector3(0, 0, 2);
        effect.Transform.LocalScale = new(2);
        effect.SceneObject.SetActive(true);
        effect.Play();
        TimerComponent.Create(SceneObject, 2, () => Destroy(effect.SceneObject));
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
            RememberTeaser();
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
