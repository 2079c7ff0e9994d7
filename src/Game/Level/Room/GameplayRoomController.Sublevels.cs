/*
 * Leads from one sub-level to the next and into the final scene. StartNextSublevel counts
 * Session.Sublevel up, prepares the stage and moves the camera; when the camera arrives,
 * OnStageStarted opens building or, on a bonus level, the fall. From then on Session.Sublevel is
 * the current number counted from 1. PrepareToStage is also called on restarts, which keep that
 * number and pass their own block counts. StartFinalScene adds the reward coins before the level's
 * finishing state is set.
 */
using Gameplay;
using Gameplay.Character;
using Gameplay.Construction;
using Modules.General.Abstraction;
using State = Gameplay.GameplayRoomState.State;

// Preparing and starting each sub-level, and the final scene.
public sealed partial class GameplayRoomController
{
    const float FinalCameraSpeed = 1.5f;

    /// <summary>Prepares the current sub-level: palette, path, actors and tutorial.</summary>
    /// <param name="inventoryBlocksInfo">The palette's counts by block id; null for the stage's full palette.</param>
    public void PrepareToStage(Dictionary<string, int>? inventoryBlocksInfo)
    {
        // Comes first because everything below reads CurrentStage. Sub-level 1 is stage 0.
        Construction!.SetCurrentStage(Session.Sublevel - 1);
        Session.ResetSublevelQuality();
        CurrentStage.RefreshAvailableItemsList();
        CurrentStage.DisableUnmovableColliders();
        if (inventoryBlocksInfo != null) UI.SetAvailableBlocksCount(inventoryBlocksInfo, true);
        else UI.SetAvailableBlocks(CurrentStage.AvailableBlocks);
        CurrentStage.PrecalculateControlPoints();
        CurrentStage.CreatePortalRoads();
        // The second run sees the portal roads, which did not exist during the first, and has to
        // come before the path is calculated from the points.
        CurrentStage.PrecalculateControlPoints();
        CurrentStage.CalculatePath(highlightPathByWandy: false);

        CharController!.SceneObject.SetActive(true);
        // True after a counted fall: OnFallen raises the attempts, and OnRoadPassed resets them.
        CharController.Init(Session.Attempts > 0);
        Transport!.SceneObject.SetActive(true);
        Transport.Init(CurrentStage, CharController, TransportController.StartPoint.StageStart, CharacterWaterSplashVfx);
        // Set on each preparation, since a respawn replaces the transport and the camera would
        // keep following the destroyed one.
        cameraController.Rider = Transport.Transform;
        if (Construction.IsBonusLevel) PrepareForBonus();
        else Story?.OnCharacterInit(CharController, Transport, CharacterWaterSplashVfx);
        PrepareTutorial();
    }

    /// <summary>
    /// Runs after Transport.Init, as a bonus level has no ride: the transport is despawned and the
    /// character idles in its minigame pose. Items without a mesh are skipped.
    /// </summary>
    void PrepareForBonus()
    {
        Transport!.Despawn();
        CharController!.DoUpdate(TransportController.State.Idle, null, null, isTransition: true, isMinigame: true);
        if (levelInstance is not BonusLevelAsset bonus) return;
        foreach (var item in bonus.itemsForCharacter) if (item.mesh != null) CharController.GiveItem(Instantiate(item.mesh), item);
    }

    void PrepareTutorial()
    {
        var hint = Context.IsReplay ? null : CurrentStage.Tutorial;
        // A replay, a stage without a tutorial and one of kind None all end up as null, so other
        // code needs just one check.
        CurrentTutorial = hint?.Kind == ConstructionTutorial.TutorialKind.None ? null : hint;
        // On the first stage of a story with a cartoon the tutorial waits until the cartoon has
        // finished; otherwise it is ready at once.
        if (CurrentTutorial != null && Story is { HasCartoon: true } && ReferenceEquals(CurrentStage, Construction!.GetStage(0)))
            Story.CartoonFinishedCallback = () => IsTutorialReady = true;
        else IsTutorialReady = true;
    }

    void StartNextSublevel()
    {
        // Read before the number is counted up. A visit resumed with 2 passed sub-levels is first
        // here and so gets no interstitial, though firstMoving below is false, as the number is
        // then 3.
        bool isFirst = firstTimeSublevelStarting || Session.Sublevel == 0;
        firstTimeSublevelStarting = false;
        Session.SetSublevel(Session.Sublevel + 1);
        PrepareToStage(null);
        var stage = CurrentStage;
        cameraController.Stage = Construction!.IsBonusLevel ? null : StageFraming.Of(stage);
        cameraController.MoveTo(stage.CameraPosition.X, stage.CameraPosition.Y, stage.CameraHeight, () =>
        {
            if (isFirst)
            {
                OnStageStarted();
                if (Construction!.Final?.GetFinalScene() is { HasGoblin: true }) CharController!.DoAngryFace();
            }
            else ShowInterstitial("InterstitialBetweenSublevels", OnStageStarted);
        }, firstMoving: Session.Sublevel == 1, movingSpeed: 1);
    }

    /// <summary>
    /// Both branches leave CameraMoving when they succeed: a bonus level through its starting
    /// state, before physics are set up and the fall begins, the others by entering building. The
    /// check at the end relies on the steps having run by then.
    /// </summary>
    void OnStageStarted()
    {
        _ = new TryCatcher(SceneObject, steps =>
        {
            steps.Set(0);
            if (Construction!.IsBonusLevel)
            {
                steps.Set(1);
                RoomState!.SetStateBonusStarting();
                steps.Set(2);
                CurrentStage.InitPhysics();
                steps.Set(3);
                RoomState.SetStateBonusFalling();
                steps.Set(4);
                return;
            }
            steps.Set(5);
            CurrentStage.SetGridVisibility(true);
            steps.Set(6);
            RoomState!.SetStateBuilding();
            steps.Set(7);
        });
        // Otherwise the player would look at a level that never begins.
        if (RoomState!.CurrentState == State.CameraMoving) GameplayRoom.ExitWithError();
    }

    void StartFinalScene()
    {
        if (Construction!.Final?.GetFinalScene() is not { } scene)
        {
            // Adds to the session on each call, so it must run exactly once on either way through
            // this method.
            ApplyRewardedCoins();
            RoomState!.SetStateLevelFinishing();
            return;
        }
        var center = scene.GetWorldFinalCameraPosition();
        cameraController.Stage = null;
        cameraController.MoveTo(center.X, center.Y, scene.GetFinalCameraHeight(), () =>
        {
            // Must come before StartActions, which is given the final sum of Session.Coins.
            ApplyRewardedCoins();
            Construction.Final.StartActions(CharController!, Session.Coins, RoomState!.SetStateLevelFinishing);
        }, firstMoving: false, FinalCameraSpeed);
    }

    /// <summary>Requests an interstitial, and calls back whatever the result, unless the room is gone by then.</summary>
    void ShowInterstitial(string placement, Action onDone)
    {
        // Without an ad service the callback runs within this call; otherwise it may come later,
        // so callers put whatever must wait into onDone.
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
}
