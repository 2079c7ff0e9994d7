/*
 * Brings a level into the room and starts its intro. CreateScene first settles in Session how many
 * sub-levels count as passed, because LoadLevel checks that number against the level's stages.
 * LoadLevel then fills levelInstance, Construction, the character, the transport and, for a story
 * level, Story. RoomState is created only once loading has succeeded, and until then OnFrame does
 * nothing. SpawnCharacter also serves Respawn, so it has to cope with actors that already exist.
 */
using Content;
using Engine;
using Gameplay.Character;
using Gameplay.Construction;

// Loading the level and spawning its actors.
public sealed partial class GameplayRoomController
{
    LevelChainConfig.LevelChainItemConfig LevelConfig => Context.GameplayInfo.LevelConfig;

    /// <summary>Loads the level and starts its intro; false if its template can't be loaded.</summary>
    public bool CreateScene()
    {
        // A replay never reads the save, as the condition stops before LoadFromPrefs. The attempts
        // are reset unless a save was loaded.
        if (Context.IsReplay || !Session.LoadFromPrefs(LevelConfig.LevelAsset)) Session.ResetAttempts();
        // Comes after the save so that a forced number wins over it; a forced 0 counts too, only
        // null is passed over. LoadLevel still checks the range.
        if (Context.ForcedSublevel is { } forced) Session.SetSublevel(forced);
        if (!LoadLevel()) return false;
        if (!Context.IsReplay)
        {
            Analytics.OnLevelStarted(Env.Instance.Inventory.Level);
            // Session.Sublevel is still the number of passed sub-levels here, so with 2 passed,
            // sub-level 3 is reported. StartNextSublevel counts it up later.
            Analytics.OnSublevelStarted(Session.Sublevel + 1);
        }
        float teaser = ShowTeaser();
        RoomState = new(OnStateChanged);
        // Must follow LoadLevel, which sets Construction, and precede the intro state, so that the
        // camera already stands at the sub-level when the state changes.
        if (teaser <= 0) ShowSublevelAtOnce();
        RoomState.SetStateIntro(teaser);
        return true;
    }

    /// <summary>Replaces the character and the transport. Both stay inactive until <see cref="PrepareToStage"/>.</summary>
    public void SpawnCharacter(bool useVfx)
    {
        if (CharController != null)
        {
            // The effect is played by the old character, so it has to come before that character
            // is destroyed.
            if (useVfx) CharController.DoSpawnVfx();
            Destroy(CharController.SceneObject);
        }
        if (Transport != null) Destroy(Transport.SceneObject);
        Story?.OnCharacterDespawn();

        var inventory = Env.Instance.Inventory;
        CharController = Spawn<SkinAsset>(inventory.Skin.GetCurrent(), "skin_00").GetComponent<CharController>()!;
        CharController.SetVfxPrefabs(CharacterWaterSplashVfx);
        string? transportId = inventory.TemporaryTranport;
        // A temporary transport takes precedence over the chosen one. It outlasts respawns, as it
        // is read again each time and MakeWin is what clears it.
        if (string.IsNullOrWhiteSpace(transportId)) transportId = inventory.Transport.GetCurrent();
        Transport = Spawn<TransportAsset>(transportId, "transport_00").GetComponent<TransportController>()!;
        Transport.Transform.SetParent(Transform, keepWorldPose: true);
        CharController.SceneObject.SetActive(false);
        Transport.SceneObject.SetActive(false);

        // Tries the wanted id, then the fallback. A null id, an unknown one and a failed
        // instantiation all end in null and so lead on to the fallback; only when that fails too
        // does it throw.
        static SceneObject Spawn<T>(string? id, string fallbackId) where T : ContentAsset =>
            (TrySpawn<T>(id) ?? TrySpawn<T>(fallbackId))?.SceneObject
            ?? throw new InvalidOperationException($"The content has neither \"{id}\" nor \"{fallbackId}\".");

        static T? TrySpawn<T>(string? id) where T : ContentAsset =>
            id == null ? null : Env.Instance.Content.GetItem<T>(id)?.LoadAndInstantiate<T>();
    }

    /// <summary>
    /// The order matters: the water splash must be known before SpawnCharacter passes it to the
    /// character, and Construction must be set before LoadStory hands it to the story. The first
    /// spawn therefore runs while Story is still unset.
    /// </summary>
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
        var visuals = LevelChainVisualConfig.Load(Context.GameplayInfo.LevelChainLineConfig);
        cameraController.SetBackgroundSkybox(levelInstance.SkyboxMaterial ?? visuals?.GetRandomSkybox());
        CharacterWaterSplashVfx = levelInstance.ForcedWaterSplash ?? visuals?.WaterSplash;

        Construction = levelInstance.GetComponentInChildren<ConstructionController>()!;
        Construction.InitSelfForRuntime();
        // Valid values run from 0 to one less than the stage count, because the number of passed
        // sub-levels is also the index of the next stage. With 3 stages, 2 starts the last one and
        // 3 would have none.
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
        // Replay numbers wrap around the common levels: with 10 of them, level 23 takes number 3.
        // The check for 0 comes first, as the remainder would otherwise divide by zero.
        return count == 0 ? null : items.GetEndToEndNumberingItem<CommonLevelAsset>(replay.Level % count).LoadAndInstantiate<LevelAsset>();
    }

    /// <summary>Loads a story level's story and returns its final scene; null for other levels, and for a missing story.</summary>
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

    /// <summary>Frames the final scene for the intro and returns the teaser's length in seconds; 0 if it is skipped.</summary>
    float ShowTeaser()
    {
        // A missing final scene and a skipped teaser both give 0, which makes CreateScene place
        // the camera at the sub-level instead.
        if (Construction!.Final?.GetFinalScene() is not { IsTeaserSkipped: false } scene) return 0;
        var center = scene.GetWorldStartCameraPosition();
        cameraController.SetCameraParams(center.X, center.Y, scene.GetStartCameraHeight());
        return scene.GetStartTimeDuration();
    }

    /// <summary>Without a teaser the camera starts at the sub-level, and its first move takes one frame.</summary>
    void ShowSublevelAtOnce()
    {
        // The index is Session.Sublevel without subtracting 1, as StartNextSublevel has not
        // counted it up yet; both arrive at the same stage.
        if (Construction!.GetStage(Session.Sublevel) is { } next)
        {
            cameraController.Stage = Construction.IsBonusLevel ? null : Gameplay.StageFraming.Of(next);
            cameraController.SetCameraParams(next.CameraPosition.X, next.CameraPosition.Y, next.CameraHeight);
        }
        cameraController.OverrideFirstMovingDuration(Time.UnscaledDelta);
    }
}
