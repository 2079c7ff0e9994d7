using Engine;
using Gameplay.Character;
using Gameplay.Construction;
using State = Gameplay.GameplayRoomState.State;

namespace Gameplay;

/// <summary>The start of each sub-level: it prepares the stage, moves the camera there and hands over to the player.</summary>
sealed class SublevelStarter(GameplayRoomController room)
{
    bool firstTimeSublevelStarting = true;

    public void StartNextSublevel()
    {
        if (room.IsLastSublevel)
        {
            // An earlier visit has passed them all, and PrepareFinalScene has placed the actors.
            room.Ride.OnRoadPassed();
            return;
        }
        bool isFirst = firstTimeSublevelStarting || room.Session.Sublevel == 0;
        firstTimeSublevelStarting = false;
        room.Session.SetSublevel(room.Session.Sublevel + 1);
        PrepareToStage(null);
        var stage = room.CurrentStage;
        room.cameraController.Stage = FramingOf(stage);
        room.cameraController.MoveTo(stage.CameraPosition.X, stage.CameraPosition.Y, stage.CameraHeight, () => OnArrived(isFirst),
            firstMoving: room.Session.Sublevel == 1, movingSpeed: 1);
    }

    /// <summary>How a stage is fitted to the window; null for a bonus level, which is shown as authored.</summary>
    public StageFraming? FramingOf(ConstructionStage stage) => room.Construction!.IsBonusLevel ? null
        : StageFraming.Of(stage, hasThoughts: room.Story is { HasCartoon: true } && IsFirst(stage));

    /// <summary>Prepares the current sub-level: palette, path, actors and tutorial.</summary>
    /// <param name="inventoryBlocksInfo">The palette's counts by block id; null for the stage's full palette.</param>
    public void PrepareToStage(Dictionary<string, int>? inventoryBlocksInfo)
    {
        room.Construction!.SetCurrentStage(room.Session.Sublevel - 1);
        room.Session.ResetSublevelQuality();
        var stage = room.CurrentStage;
        stage.RefreshAvailableItemsList();
        stage.DisableUnmovableColliders();
        if (inventoryBlocksInfo != null) room.UI.SetAvailableBlocksCount(inventoryBlocksInfo, true);
        else room.UI.SetAvailableBlocks(stage.AvailableBlocks);
        PrepareRoad(stage);

        room.CharController!.SceneObject.SetActive(true);
        room.CharController.Init(room.Session.Attempts > 0);
        room.Transport!.SceneObject.SetActive(true);
        room.Transport.Init(stage, room.CharController, TransportController.StartPoint.StageStart, room.CharacterWaterSplashVfx);
        room.cameraController.Rider = room.Transport.Transform;
        if (room.Construction.IsBonusLevel) PrepareForBonus();
        else room.Story?.OnCharacterInit(room.CharController, room.Transport, room.CharacterWaterSplashVfx);
        PrepareTutorial();
    }

    /// <summary>Places the actors behind the current sub-level's bridge.</summary>
    public void PlaceAtFinish()
    {
        var hero = room.CharController!;
        hero.Init(shouldScratch: false);
        room.Transport!.Init(room.CurrentStage, hero, TransportController.StartPoint.StageFinish, room.CharacterWaterSplashVfx);
        room.Story?.OnCharacterInit(hero, room.Transport, room.CharacterWaterSplashVfx);
    }

    /// <summary>Sets up the final scene that an earlier visit has missed, as if the last bridge had just been crossed.</summary>
    public void PrepareFinalScene()
    {
        int last = room.Session.Sublevel - 1;
        room.Construction!.SetCurrentStage(last);
        // The player's own bridge isn't saved, so the level's first solution stands there.
        var file = Assets.Load<LevelFile>($"{LevelFile.Folder}/{room.Session.LevelID}")!;
        LevelBench.ReplaceBlocks(room.CurrentStage, file.Stages[last].Solutions[0]);
        PrepareRoad(room.CurrentStage);
        foreach (var key in room.CurrentStage.Keys) key.SceneObject.SetActive(false);
        room.CharController!.SceneObject.SetActive(true);
        room.Transport!.SceneObject.SetActive(true);
        PlaceAtFinish();
    }

    static void PrepareRoad(ConstructionStage stage)
    {
        stage.CreatePortalRoads();
        stage.PrecalculateControlPoints();
        stage.CalculatePath(highlightPathByWandy: false);
    }

    bool IsFirst(ConstructionStage stage) => ReferenceEquals(stage, room.Construction!.GetStage(0));

    void PrepareForBonus()
    {
        room.Transport!.Despawn();
        room.CharController!.DoUpdate(TransportController.State.Idle, null, null, isTransition: true, isMinigame: true);
        if (room.levelInstance is not BonusLevelAsset bonus) return;
        foreach (var item in bonus.itemsForCharacter)
            if (item.mesh != null) room.CharController.GiveItem(EngineObject.Instantiate(item.mesh), item);
    }

    void PrepareTutorial()
    {
        var hint = room.Context.IsReplay ? null : room.CurrentStage.Tutorial;
        room.CurrentTutorial = hint?.Kind == ConstructionTutorial.TutorialKind.None ? null : hint;
        if (room.CurrentTutorial != null && room.Story is { HasCartoon: true } && IsFirst(room.CurrentStage))
            room.Story.CartoonFinishedCallback = () => room.IsTutorialReady = true;
        else room.IsTutorialReady = true;
    }

    void OnArrived(bool isFirst)
    {
        if (room.IsLeaving) return;
        if (isFirst)
        {
            OnStageStarted();
            if (room.Construction!.Final?.GetFinalScene() is { HasGoblin: true }) room.CharController!.DoAngryFace();
        }
        else room.ShowInterstitial("InterstitialBetweenSublevels", OnStageStarted);
    }

    void OnStageStarted()
    {
        if (room.IsLeaving) return;
        _ = new TryCatcher(room.SceneObject, steps =>
        {
            steps.Set(0);
            if (room.Construction!.IsBonusLevel)
            {
                steps.Set(1);
                room.RoomState!.SetStateBonusStarting();
                steps.Set(2);
                room.CurrentStage.InitPhysics();
                steps.Set(3);
                room.RoomState.SetStateBonusFalling();
                steps.Set(4);
                return;
            }
            steps.Set(5);
            room.CurrentStage.SetGridVisibility(true);
            steps.Set(6);
            room.RoomState!.SetStateBuilding();
            steps.Set(7);
        });
        // Otherwise the player would look at a level that never begins.
        if (room.RoomState!.CurrentState == State.CameraMoving) GameplayRoom.ExitWithError();
    }
}
