using Content;
using Engine;
using Gameplay.Character;
using Gameplay.Construction;

namespace Gameplay;

/// <summary>The loader of a visit's level, story and actors.</summary>
sealed class LevelLoader(GameplayRoomController room)
{
    /// <summary>Instantiates the level; false, with a logged error, if its template can't be loaded.</summary>
    public bool LoadLevel()
    {
        room.levelInstance = LoadTemplate();
        if (room.levelInstance == null)
        {
            Log.Error($"Can not load level! There is no level \"{room.LevelConfig.LevelAsset}\".");
            return false;
        }
        string typeLevel = room.LevelConfig.FinalScene;
        if (room.levelInstance is BonusLevelAsset bonus && !room.Context.IsReplay)
        {
            room.UI.PrepareBonusLevelAnnouncer(bonus);
            room.Session.IsNeedUIItemsScroller = false;
            typeLevel = ConstructionFinalScene.FORCED_SCENE_TYPE_BONUSLEVEL;
        }
        room.levelInstance.Transform.SetParent(room.Transform, keepWorldPose: true);
        var visuals = LevelChainVisualConfig.Load(room.Context.GameplayInfo.LevelChainLineConfig);
        room.cameraController.SetBackgroundSkybox(room.levelInstance.SkyboxMaterial ?? visuals?.GetRandomSkybox());
        room.CharacterWaterSplashVfx = room.levelInstance.ForcedWaterSplash ?? visuals?.WaterSplash;

        room.Construction = room.levelInstance.GetComponentInChildren<ConstructionController>()!;
        room.Construction.InitSelfForRuntime();
        int sublevels = room.Construction.GetStagesCount();
        bool mayBePassed = room.Context.ForcedSublevel == null && !room.Construction.IsBonusLevel;
        if (room.Session.Sublevel < 0 || room.Session.Sublevel > (mayBePassed ? sublevels : sublevels - 1)) room.Session.Reset();
        room.Session.OnLevelLoaded(room.levelInstance.Info.AssetID, room.levelInstance.SceneObject.Name);
        room.UI.levelInfoManager.Init(typeLevel, room.Context.Level, sublevels, room.Session.Sublevel);
        SpawnCharacter(useVfx: false);
        room.Construction.InitFinalScene(typeLevel, LoadStory());
        return true;
    }

    /// <summary>Replaces the character and the transport. Both stay inactive until <see cref="SublevelStarter.PrepareToStage"/>.</summary>
    public void SpawnCharacter(bool useVfx)
    {
        if (room.CharController != null)
        {
            if (useVfx) room.CharController.DoSpawnVfx();
            EngineObject.Destroy(room.CharController.SceneObject);
        }
        if (room.Transport != null)
        {
            // Until the end of the frame it would still ride, and take the cleared road for a passed one.
            room.Transport.SceneObject.SetActive(false);
            EngineObject.Destroy(room.Transport.SceneObject);
        }
        room.Story?.OnCharacterDespawn();

        var inventory = Env.Instance.Inventory;
        room.CharController = Spawn<SkinAsset>(inventory.Skin.GetCurrent(), "skin_00").GetComponent<CharController>()!;
        room.CharController.SetVfxPrefabs(room.CharacterWaterSplashVfx);
        string? transportId = inventory.TemporaryTranport;
        if (string.IsNullOrWhiteSpace(transportId)) transportId = inventory.Transport.GetCurrent();
        room.Transport = Spawn<TransportAsset>(transportId, "transport_00").GetComponent<TransportController>()!;
        room.Transport.Transform.SetParent(room.Transform, keepWorldPose: true);
        room.CharController.SceneObject.SetActive(false);
        room.Transport.SceneObject.SetActive(false);

        static SceneObject Spawn<T>(string? id, string fallbackId) where T : ContentAsset =>
            (TrySpawn<T>(id) ?? TrySpawn<T>(fallbackId))?.SceneObject
            ?? throw new InvalidOperationException($"The content has neither \"{id}\" nor \"{fallbackId}\".");

        static T? TrySpawn<T>(string? id) where T : ContentAsset =>
            id == null ? null : Env.Instance.Content.GetItem<T>(id)?.LoadAndInstantiate<T>();
    }

    /// <summary>Frames the final scene for the intro and returns the teaser's length in seconds; 0 if it is skipped.</summary>
    public float ShowTeaser()
    {
        if (room.IsLastSublevel || room.Construction!.Final?.GetFinalScene() is not { IsTeaserSkipped: false } scene) return 0;
        var center = scene.GetWorldStartCameraPosition();
        room.cameraController.SetCameraParams(center.X, center.Y, scene.GetStartCameraHeight());
        return scene.GetStartTimeDuration();
    }

    /// <summary>
    /// Without a teaser the camera starts at the sub-level, and its first move takes one frame. If all sub-levels are passed, it
    /// starts at the final scene.
    /// </summary>
    public void ShowSublevelAtOnce()
    {
        if (room.Construction!.GetStage(room.Session.Sublevel) is { } next)
        {
            room.cameraController.Stage = room.Sublevels.FramingOf(next);
            room.cameraController.SetCameraParams(next.CameraPosition.X, next.CameraPosition.Y, next.CameraHeight);
        }
        else if (room.Construction.Final?.GetFinalScene() is { } scene)
        {
            var center = scene.GetWorldFinalCameraPosition();
            room.cameraController.SetCameraParams(center.X, center.Y, scene.GetFinalCameraHeight());
            room.Sublevels.PrepareFinalScene();
        }
        room.cameraController.OverrideFirstMovingDuration(Time.UnscaledDelta);
    }

    LevelAsset? LoadTemplate()
    {
        if (room.Context.ReplayInfo is not { } replay) return room.LevelConfig.LoadLevel();
        var items = Env.Instance.Content;
        int count = items.GetItemsCount<CommonLevelAsset>();
        return count == 0 ? null : items.GetEndToEndNumberingItem<CommonLevelAsset>(replay.Level % count).LoadAndInstantiate<LevelAsset>();
    }

    /// <summary>Loads a story level's story and returns its final scene; null for other levels, and for a missing story.</summary>
    ConstructionFinalSceneVariant? LoadStory()
    {
        if (room.LevelConfig.FinalScene != ConstructionFinalScene.FORCED_SCENE_TYPE_HISTORY) return null;
        room.Story = Env.Instance.Content.GetItem<StoryItemAsset>(room.LevelConfig.History)?.LoadAndInstantiate<StoryItemAsset>();
        if (room.Story == null)
        {
            Log.Error($"Can not load history {room.LevelConfig.History}");
            return null;
        }
        room.Story.Transform.SetParent(room.Transform, keepWorldPose: true);
        room.Story.Instantiate(room.Session, room.Construction!);
        return room.Story.FinalAnimation;
    }
}
