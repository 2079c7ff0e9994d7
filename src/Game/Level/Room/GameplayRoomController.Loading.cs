using Content;
using Engine;
using Gameplay.Character;
using Gameplay.Construction;

/// <summary>How a level is loaded.</summary>
public sealed partial class GameplayRoomController
{
    LevelAsset? levelInstance;

    LevelChainConfig.LevelChainItemConfig LevelConfig => Context.GameplayInfo.LevelConfig;

    static StorableStringList WatchedTeasers => ((Storage)Env.Instance.Storage).WatchedIntroForFinalScenes;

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
        {
            cameraController.Stage = Construction.IsBonusLevel ? null : Gameplay.StageFraming.Of(next);
            cameraController.SetCameraParams(next.CameraPosition.X, next.CameraPosition.Y, next.CameraHeight);
        }
        cameraController.OverrideFirstMovingDuration(Time.UnscaledDelta);
    }

    void RememberTeaser()
    {
        if (Construction!.Final?.GetFinalScene() is { } scene && IsTeasedOnce(scene) && !IsTeaserKnown(scene))
            WatchedTeasers.Add(scene.ActualSceneType.ToString());
    }

    static bool IsTeaserKnown(ConstructionFinalScene scene) =>
        IsTeasedOnce(scene) && WatchedTeasers.Contains(scene.ActualSceneType.ToString());

    static bool IsTeasedOnce(ConstructionFinalScene scene) =>
        scene.CurrentSceneFinalVariant is { IsTeasedOnlyOnce: true } && Tuning.IsTeaserShowOnceFeatureEnabled;
}
