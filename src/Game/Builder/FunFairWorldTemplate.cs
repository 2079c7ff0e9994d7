using Art;
using Art.Builder;
using Art.Events;
using Engine;
using Engine.Animation;
using Engine.Rendering;
using Modules.UiKit;
using Modules.UiKit.Builder;

namespace Metagame;

/// <summary>The template of the builder's world: the models of <see cref="BuilderWorld"/>, with the components that run them.</summary>
static class FunFairWorldTemplate
{
    /// <summary>After a win the world opens over a live level, whose bodies must not meet its colliders.</summary>
    const float Altitude = 300;

    /// <summary>The fog is gone when the medal has landed and the ground changes.</summary>
    const float FogLiftTime = .8f;

    /// <summary>The key of the plots' effects in "BuilderVfxData".</summary>
    const string PlotShape = "round";
    const string DemolitionTrack = "BuilderFightCloud";

    public static void Build(SceneObject root)
    {
        var world = root.AddComponent<BuilderController>();
        var parts = BuilderWorld.Make(root.Transform);
        world.fairCamera = parts.Camera;
        world.locationUnlockVfx = BuilderArt.Effect("Opening");
        parts.Camera.AddComponent<GradientBackground>(sky => sky.SortingOrder = SkyBackdrop.Order + 1);
        root.AddComponent<CustomBuilderCameraController>(camera => camera.InitialView = parts.OpeningView);
        root.AddComponent<BuilderScrollZone>(scroll =>
            scroll.zones = [new() { centerOffset = BuilderWorld.ScrollZone.Middle, size = BuilderWorld.ScrollZone.Size }]);
        root.AddComponent<BuilderFreeLookTutorial>(tutorial => tutorial.tutorialFingerPrefab = BuilderArt.Effect("Finger"));
        root.AddComponent<WorldCover>(cover => cover.SortingOrder = UiRoot.ScreenOrder);
        root.AddComponent<TrophyRoots>(shelf =>
        {
            shelf.trophyRoots = [.. parts.Trophies.Select(MakeTrophyRoot)];
            foreach (var place in parts.Trophies.Skip(1))
                place.CameraAnchor.AddComponent<TrophyCameraAnchor>(anchor => anchor.Middle = parts.Trophies[0].CameraAnchor);
            shelf.spawnVfx = BuilderArt.Effect("Sparkle");
        });
        foreach (var island in parts.Islands) AddLocation(island);
        parts.Balloon.AddComponent<HotAirBalloon>();
        parts.Judge.AddComponent<JudgeAnimationEventSilencer>();
        AddCannon(parts.Cannon);
        root.SetLayer(BuilderArt.Layer);
        root.Transform.LocalPosition = new(0, Altitude, 0);
    }

    static void AddLocation(IslandParts island)
    {
        island.Root.AddComponent<LocationController>(location =>
        {
            location.locationId = island.Id;
            location.cameraAnchor = island.CameraAnchor;
            location.decorRoot = island.DecorRoot;
        });
        foreach (var plot in island.Plots) AddItemGroup(plot);
        foreach (var set in island.Decor) AddDecor(set);
        foreach (var chain in island.Bulbs) chain.AddComponent<LightBulbsController>();
        if (island.Lock is not { } locked) return;
        island.Root.AddComponent<LocationLockVisual>(visual =>
        {
            visual.buildingIconTransform = locked.Medal;
            visual.terrainRoot = locked.Terrain;
            visual.earthStaticRoots = [island.Earth];
        });
        island.Root.AddComponent<BuilderCloudsOfWarVfx>(fog =>
        {
            fog.vfx = locked.Mist;
            fog.stopTime = FogLiftTime;
        });
    }

    static void AddItemGroup(PlotParts plot)
    {
        foreach (var model in plot.Variants.Values) AddTarget(model, plot.FreeLookAnchor);
        plot.Guest?.AddComponent<BuilderCharacterAnimations>();
        plot.Root.AddComponent<ItemGroup>(group =>
        {
            group.itemId = plot.Id;
            group.variants = [.. plot.Variants.Select(look => new ItemGroupVariant { variantId = look.Key, gameObject = look.Value })];
            group.cameraAnchor = plot.CameraAnchor;
            group.availableWhenVisibleRoots = plot.Guest == null ? [] : [plot.Guest.SceneObject];
            group.zeroBuilding = AddSite(plot);
            group.OnValidate();
        });
        plot.Root.AddComponent<ItemGroupVfx>(vfx => vfx.anchors = [new() { anchor = plot.EffectAnchor, shape = PlotShape }]);
    }

    static ItemGroupZeroBuilding AddSite(PlotParts plot)
    {
        var debris = EngineObject.Instantiate(BuilderArt.Effect("Clear"), plot.EffectAnchor);
        debris.AddComponent<FunFairDeconstructionSound>(sound => sound.AudioTrack = DemolitionTrack);
        debris.SetActive(false);
        return plot.Root.AddComponent<ItemGroupZeroBuilding>(site =>
        {
            site.destroyingTime = BuilderWorld.SecondsToClear;
            site.ZeroObjects = plot.Site.SceneObject;
            site.animator = plot.Site;
            site.IdleAnimationTrigger = "Idle";
            site.DestroyingAnimationTrigger = "Destroy";
            site.objectsActivatedOnDestroying = [debris];
        });
    }

    static void AddDecor(DecorParts set)
    {
        set.Root.AddComponent<DecorObject>(decor => decor.icon = Assets.Load<Sprite>(BuilderArt.Portraits + set.Id));
        AddTarget(set.Root.SceneObject, set.CameraAnchor);
        foreach (var item in set.Items)
        {
            var look = item.Children[0];
            AddTarget(look.SceneObject, set.CameraAnchor);
            var sparkles = EngineObject.Instantiate(BuilderArt.Effect("Sparkle"), item)
                .GetComponentsInChildren<Particles>(includeInactive: true);
            foreach (var sparkle in sparkles) sparkle.PlaysOnEnable = false;
            item.AddComponent<DecorItem>(prop =>
            {
                prop.root = look;
                prop.showVfx = [.. sparkles];
                prop.planMaterial = Materials.Plan;
            });
        }
    }

    static TrophyRoot MakeTrophyRoot(TrophyParts place)
    {
        AddTarget(place.Target, place.CameraAnchor);
        return new()
        {
            trophyType = place.Type,
            objectAnchor = place.Cushion,
            cameraAnchor = place.CameraAnchor,
            builderFreeLookTargetGo = place.Target,
        };
    }

    static void AddCannon(Animator model)
    {
        var yaw = model.Transform.Find("Yaw")!;
        var pitch = yaw.Find("Pitch")!;
        var barrel = pitch.Find("Barrel")!;
        var muzzle = barrel.Find("Muzzle")!;
        model.AddComponent<Cannon>(cannon =>
        {
            cannon.grindableOnShotRoot = barrel;
            cannon.rotateYawRoot = yaw;
            cannon.rotatePitchRoot = pitch;
            cannon.physicsRoot = model.Transform;
            cannon.animation = model.AddComponent<CannonAnimation>(shot =>
            {
                shot.animator = model;
                shot.shotVfxRoot = muzzle;
                shot.powerVfxRoot = EngineObject.Instantiate(BuilderArt.Effect("Fuse"), muzzle);
                shot.shotVfx = BuilderArt.Effect("Salute");
            });
        });
    }

    static void AddTarget(SceneObject tappable, Transform anchor) =>
        tappable.AddComponent<BuilderFreeLookTarget>(target => target.anchor = anchor);
}
