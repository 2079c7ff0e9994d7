using Content;
using Engine;
using Faces;
using Gameplay;
using Gameplay.Character;
using Gameplay.Construction;
using Modules.General.Abstraction;
using State = Gameplay.GameplayRoomState.State;

/// <summary>How a level is loaded, and each of its sub-levels prepared.</summary>
public sealed partial class GameplayRoomController
{
    const string FirstLevel = "tutorial_chain_lvl_01", FirstBossLevel = "tutorial_chain_lvl_05";

    const float FinalCameraSpeed = 1.5f;

    LevelAsset? levelInstance;
    bool firstTimeSublevelStarting = true;

    LevelChainConfig.LevelChainItemConfig LevelConfig => Context.GameplayInfo.LevelConfig;

    /// <summary>Builds the level; it begins with its intro. False if there is no such level.</summary>
    public bool CreateScene()
    {
        if (Context.IsReplay || !Session.LoadFromPrefs(LevelConfig.LevelAsset)) Session.ResetAttempts();
        if (Context.ForcedSublevel is { } forced) Session.SetSublevel(forced);
        if (!LoadLevel()) return false;
        if (!Context.IsReplay)
        {
            Analytics.OnLevelStarted(Env.Instance.Inventory.Level);
            Analytics.OnSublevelStarted(Session.Sublevel + 1);
        }
        float teaser = ShowTeaser();
        RoomState = new(OnStateChanged);
        if (teaser <= 0) ShowSublevelAtOnce();
        RoomState.SetStateIntro(teaser);
        return true;
    }

    /// <summary>Puts a new hero on a new transport. Both wait until a sub-level is prepared.</summary>
    public void SpawnCharacter(bool useVfx)
    {
        if (CharController != null)
        {
            if (useVfx) CharController.DoSpawnVfx();
            Destroy(CharController.SceneObject);
        }
        if (Transport != null) Destroy(Transport.SceneObject);
        Story?.OnCharacterDespawn();

        var inventory = Env.Instance.Inventory;
        CharController = Make<SkinAsset>(inventory.Skin.GetCurrent(), "skin_00").GetComponent<CharController>()!;
        CharController.SetVfxPrefabs(CharacterWaterSplashVfx);
        string? lent = inventory.TemporaryTranport;
        Transport = Make<TransportAsset>(string.IsNullOrWhiteSpace(lent) ? inventory.Transport.GetCurrent() : lent, "transport_00")
            .GetComponent<TransportController>()!;
        Transport.Transform.SetParent(Transform, keepWorldPose: true);
        CharController.SceneObject.SetActive(false);
        Transport.SceneObject.SetActive(false);

        static SceneObject Make<T>(string? id, string usual) where T : ContentAsset =>
            (TryToMake<T>(id) ?? TryToMake<T>(usual))?.SceneObject
            ?? throw new InvalidOperationException($"The content has neither \"{id}\" nor \"{usual}\".");

        static T? TryToMake<T>(string? id) where T : ContentAsset =>
            id == null ? null : Env.Instance.Content.GetItem<T>(id)?.LoadAndInstantiate<T>();
    }

    /// <summary>Makes the current sub-level ready to build on.</summary>
    /// <param name="inventoryBlocksInfo">What is left to build with; none for all that the stage gives.</param>
    public void PrepareToStage(Dictionary<string, int>? inventoryBlocksInfo)
    {
        Construction!.SetCurrentStage(Session.Sublevel - 1);
        Session.ResetSublevelQuality();
        CurrentStage.RefreshAvailableItemsList();
        CurrentStage.DisableUnmovableColliders();
        if (inventoryBlocksInfo != null) UI.SetAvailableBlocksCount(inventoryBlocksInfo, true);
        else UI.SetAvailableBlocks(CurrentStage.AvailableBlocks);
        CurrentStage.PrecalculateControlPoints();
        CurrentStage.CreatePortalRoads();
        CurrentStage.PrecalculateControlPoints();
        CurrentStage.CalculatePath(highlightPathByWandy: false);

        CharController!.SceneObject.SetActive(true);
        CharController.Init(Session.Attempts > 0);
        Transport!.SceneObject.SetActive(true);
        Transport.Init(CurrentStage, CharController, TransportController.StartPoint.StageStart, CharacterWaterSplashVfx);
        if (Construction.IsBonusLevel) PrepareForBonus();
        else Story?.OnCharacterInit(CharController, Transport, CharacterWaterSplashVfx);
        PrepareTutorial();
    }

    bool LoadLevel()
    {
        levelInstance = LoadTemplate();
        if (levelInstance == null)
        {
            Log.Error("Can not load level!");
            return false;
        }
        string typeLevel = LevelConfig.FinalScene;
        if (levelInstance is BonusLevelAsset bonus && !Context.IsReplay)
        {
            UI.PrepareBonusLevelAnnouncer(bonus);
            Session.IsNeedUIItemsScroller = false;
            typeLevel = ConstructionFinalScene.FORCED_SCENE_TYPE_BONUSLEVEL;
        }
        levelInstance.Transform.SetParent(Transform, keepWorldPose: true);
        var looks = LevelChainVisualConfig.Load(Context.GameplayInfo.LevelChainLineConfig);
        cameraController.SetBackgroundSkybox(levelInstance.SkyboxMaterial ?? looks?.GetRandomSkybox());
        CharacterWaterSplashVfx = levelInstance.ForcedWaterSplash ?? looks?.WaterSplash;

        Construction = levelInstance.GetComponentInChildren<ConstructionController>()!;
        Construction.InitSelfForRuntime();
        if (Session.Sublevel >= Construction.GetStagesCount() || Session.Sublevel < 0) Session.Reset();
        Session.OnLevelLoaded(levelInstance.Info.AssetID, levelInstance.SceneObject.Name);
        UI.levelInfoManager.Init(typeLevel, Context.Level, Construction.GetStagesCount(), Session.Sublevel);
        SpawnCharacter(useVfx: false);
        Construction.InitFinalScene(typeLevel, LoadStory());
        return true;
    }

    LevelAsset? LoadTemplate()
    {
        if (Context.ReplayInfo is not { } replay) return LevelConfig.LoadLevel();
        var items = Env.Instance.Content;
        int count = items.GetItemsCount<CommonLevelAsset>();
        return count == 0 ? null : items.GetEndToEndNumberingItem<CommonLevelAsset>(replay.Level % count).LoadAndInstantiate<LevelAsset>();
    }

    /// <summary>The level plays on without a story that doesn't exist.</summary>
    ConstructionFinalSceneVariant? LoadStory()
    {
        if (LevelConfig.FinalScene != ConstructionFinalScene.FORCED_SCENE_TYPE_HISTORY) return null;
        Story = Env.Instance.Content.GetItem<StoryItemAsset>(LevelConfig.History)?.LoadAndInstantiate<StoryItemAsset>();
        if (Story == null)
        {
            Log.Error($"Can not load history {LevelConfig.History}");
            return null;
        }
        Story.Transform.SetParent(Transform, keepWorldPose: true);
        Story.Instantiate(Session, Construction!);
        return Story.FinalAnimation;
    }

    /// <summary>Shows where the level leads, unless the player knows such an end already. Gives the seconds that it takes.</summary>
    float ShowTeaser()
    {
        if (Construction!.Final?.GetFinalScene() is not { } scene || IsTeaserKnown(scene)) return 0;
        var place = scene.GetWorldStartCameraPosition();
        cameraController.SetCameraParams(place.X, place.Y, scene.GetStartCameraHeight());
        return scene.GetStartTimeDuration();
    }

    /// <summary>Without a teaser there is no way for the camera to go.</summary>
    void ShowSublevelAtOnce()
    {
        if (Construction!.GetStage(Session.Sublevel) is { } next)
            cameraController.SetCameraParams(next.CameraPosition.X, next.CameraPosition.Y, next.CameraHeight);
        cameraController.OverrideFirstMovingDuration(Time.UnscaledDelta);
    }

    static bool IsTeaserKnown(ConstructionFinalScene scene) =>
        IsTeasedOnce(scene) && WatchedTeasers.Contains(scene.ActualSceneType.ToString());

    static bool IsTeasedOnce(ConstructionFinalScene scene) =>
        scene.CurrentSceneFinalVariant is { IsTeasedOnlyOnce: true } && Tuning.IsTeaserShowOnceFeatureEnabled;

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
        CurrentTutorial = hint?.Kind == ConstructionTutorial.TutorialKind.None ? null : hint;
        if (CurrentTutorial != null && Story is { HasCartoon: true } && ReferenceEquals(CurrentStage, Construction!.GetStage(0)))
            Story.CartoonFinishedCallback = () => IsTutorialReady = true;
        else IsTutorialReady = true;
    }

    void StartNextSublevel()
    {
        bool isFirst = firstTimeSublevelStarting || Session.Sublevel == 0;
        firstTimeSublevelStarting = false;
        Session.SetSublevel(Session.Sublevel + 1);
        PrepareToStage(null);
        var stage = CurrentStage;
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
        if (RoomState!.CurrentState == State.CameraMoving) GameplayRoom.Apologise();
    }

    void StartFinalScene()
    {
        if (Construction!.Final?.GetFinalScene() is not { } scene)
        {
            ApplyRewardedCoins();
            RoomState!.SetStateLevelFinishing();
            return;
        }
        var place = scene.GetWorldFinalCameraPosition();
        cameraController.MoveTo(place.X, place.Y, scene.GetFinalCameraHeight(), () =>
        {
            ApplyRewardedCoins();
            Construction.Final.StartActions(CharController!, Session.Coins, RoomState!.SetStateLevelFinishing);
        }, firstMoving: false, FinalCameraSpeed);
    }

    // ---- small scenes of the first levels ----

    void TryToStartGoblinRoar()
    {
        if (LevelConfig.FinalScene == ConstructionFinalScene.FORCED_SCENE_TYPE_PRINCESS)
        {
            UI.PlayBossLevelAnnouncer();
            return;
        }
        if (levelInstance!.Info.AssetID != FirstBossLevel) return;
        UI.PlayBossLevelAnnouncer();
        var goblin = levelInstance.GetComponentInChildren<ConstructionFinalSceneTimeline>();
        if (goblin?.GetComponentInChildren<FaceController>() is not { } face) return;
        face.SetState(goblinRoar);
        Env.Instance.Sound.GoblinPrincessStart.Play();
        TimerComponent.Create(SceneObject, 2.5f, () => face.SetState(goblinDefault));
    }

    void OnFirstLevelStarted()
    {
        if (levelInstance!.Info.AssetID != FirstLevel || Session.Sublevel != 1) return;
        var hero = CharController!;
        if (hero.GetComponentInChildren<FaceController>() is not { } face) return;
        TimerComponent.Create(SceneObject, .5f, () =>
        {
            if (face != null && face.Enabled) face.SetState(hero.Faces?.InLove);
            Env.Instance.Sound.CharHappyBubbleStart.Play();
            TimerComponent.Create(SceneObject, 1.5f, () =>
            {
                if (face != null) face.SetState(hero.Faces?.Idle);
            });
        });
    }

    /// <summary>Goes on whatever becomes of the ad.</summary>
    void ShowInterstitial(string placement, Action goOn)
    {
        if (Modules.General.Services.AdvertisingManager is not { } ads)
        {
            goOn();
            return;
        }
        ads.TryShowAdByModule(AdModule.Interstitial, placement, _ =>
        {
            if (!IsDestroyed) goOn();
        });
    }
}
