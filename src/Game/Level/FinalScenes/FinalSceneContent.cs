using Art;
using Engine;
using Engine.Animation;
using Engine.Rendering;
using Faces;
using Gameplay.Character;
using Modules.UiKit;
using Slot = Gameplay.StoryItemCollectableObject.Data.Storage;

namespace Gameplay.Construction;

/// <summary>
/// Registers the final scenes, "finals/Chest" and so on, and the artifacts. In each scene the hero stands at the origin and faces
/// right; whoever he meets stands one step away.
/// </summary>
sealed class FinalSceneContent : ContentModule
{
    public const string Chest = "finals/Chest", Intro = "finals/Intro", Princess = "finals/Princess", Artifact = "finals/Artifact",
        Rescue = "finals/Rescue", Bonus = "finals/Bonus";

    /// <summary>The actors' scale, which is that of a hero on his transport.</summary>
    const float Size = TransportTemplates.Size, Step = Size;

    /// <summary>A guard is a head taller than the hero, and a boss towers over him.</summary>
    const float GuardSize = 1.2f * Size, BossSize = 1.6f * Size;

    /// <summary>Offsets from the centre of a goblin of scale 1: to his belly, which the hero must reach, and to his horns' tips.</summary>
    const float GoblinBelly = .4f, GoblinReach = .72f;

    const float PrincessBehindBoss = 3.5f, PrincessHalfWidth = .75f;

    /// <summary>The fraction of a close-up's height below the road: enough for the grass's edge, and little bare cliff.</summary>
    const float GroundShare = .21f;

    public override void Register()
    {
        Assets.Register(Chest, BuildChest);
        Assets.Register(Intro, BuildIntro);
        Assets.Register(Princess, BuildPrincess);
        Assets.Register(Artifact, BuildArtifact);
        Assets.Register(Rescue, BuildRescue);
        Assets.Register(Bonus, BuildBonus);
        Action<MeshBuilder>[] models = [Artifacts.Cup, Artifacts.MoonLantern, Artifacts.Compass, Artifacts.Acorn, Artifacts.LastCookie];
        for (int i = 0; i < models.Length; i++) AddArtifact($"artifact_{i:00}", models[i]);

        static void AddArtifact(string id, Action<MeshBuilder> build) => Assets.Register($"artifacts/{id}", root =>
        {
            root.AddComponent<ArtifactAsset>(asset => asset.Info = new() { AssetID = id });
            root.AddComponent<PreviewableArtifact>();
            root.Transform.Show("Look", build, Materials.Toy());
        });
    }

    static void BuildChest(SceneObject root) => root.AddComponent<ConstructionFinalSceneChest>(scene =>
    {
        scene.isTeasedOnlyOnce = true;
        scene.StartStateTimeDuration = 1.6f;
        scene.FinalStateTimeDuration = 4;
        scene.sceneVariantsCount = 2;
        Frame(scene, left: .8f, right: 2.3f);
        scene.hapticTime = .8f;
        scene.hapticType = HapticPreset.HeavyImpact;
        var position = new Vector3(1.12f * Step, 0, Depths.Middle);
        FinalTreasure.AddRewardGlow(root, position);
        var chest = AddActor(root, "Chest", position.X);
        scene.chestAnimator = chest.GetComponent<Animator>()!;
        scene.uiAnchor = AddAnchor(chest.Transform, height: .5f);
        Cue<ConstructionWorldThingAnimator>(root, 0, thing =>
        {
            thing.TriggerName = "Open";
            thing.Animator = scene.chestAnimator;
        });
        // Real seconds until the lid flies up: half a second of its clip, at the level's time scale.
        const float opening = .36f;
        Cue<ConstructionWorldThingSound>(root, opening, thing => thing.TrackName = "ChestFinalHit");
        Cue<ConstructionWorldThingSound>(root, opening + .3f, thing => thing.TrackName = "CoinsAppearance");
        FinalTreasure.AddCoins(root, position, opening);
        scene.hammerPrefab = Assets.Load<SceneObject>("Rigs/Hammer");
        scene.chestHitVfxPrefab = Assets.Load<SceneObject>(ActorEffects.Spawn);
        scene.healthBar = FinalTreasure.AddHealth(root, position).ChestHealthProgressBar;
        scene.rewards = FinalTreasure.AddRewards(root, position);
    });

    /// <summary>For a bridge level whose row says "bonuslevel": the hero dances beside a trolley full of gold.</summary>
    static void BuildBonus(SceneObject root) => root.AddComponent<ConstructionFinalSceneVariant>(scene =>
    {
        const float x = 1.4f * Step, scale = .8f;
        scene.StartStateTimeDuration = 1.6f;
        scene.FinalStateTimeDuration = 3;
        Frame(scene, x - scale * Loot.TrolleyReach, x + scale * Loot.TrolleyReach);
        var trolley = root.Transform.Show("Trolley", Loot.Trolley, Materials.Toy()).Transform;
        trolley.LocalPosition = new(x, 0, 0);
        trolley.LocalScale = new(scale);
        BonusTemplate.AddTrolleyLoad(trolley);
        Cue<ConstructionWorldThingSound>(root, 0, thing => thing.TrackName = "CoinsAppearance");
        FinalTreasure.AddCoins(root, new(x, scale * Loot.TrolleyHeight / 2, Depths.Middle), 0);
    });

    static void BuildIntro(SceneObject root) => root.AddComponent<ConstructionFinalSceneIntro>(scene =>
    {
        scene.StartStateTimeDuration = 2;
        Frame(scene, left: .85f, right: 2.05f);
        scene.hapticTime = 1.4f;
        scene.hapticType = HapticPreset.LightImpact;
        scene.princess = AddPrincess(root, 1.05f * Step);
    });

    static void BuildPrincess(SceneObject root) => root.AddComponent<ConstructionFinalScenePrincess>(scene =>
    {
        scene.princess = AddPrincess(root, PrincessBehindBoss);
        AddGoblin(root, scene, BossSize, PrincessBehindBoss + PrincessHalfWidth);
    });

    /// <summary>The boss fight of the goblin story, whose sequence is "content/Sequences/Rescue.json".</summary>
    static void BuildRescue(SceneObject root) => root.AddComponent<ConstructionFinalSceneTimeline>(scene =>
    {
        // Real seconds until the princess blows her kiss.
        const float kissTime = 4.4f;
        // Seconds of the sequence until the flying sword has appeared above his hand.
        const float throwTime = 2.1f;
        // Added first: the room takes the scene's first face controller for the goblin's.
        var goblin = AddGuard(root, scene, BossSize, PrincessBehindBoss + PrincessHalfWidth);
        var princess = AddPrincess(root, PrincessBehindBoss);
        princess.Kisses.AddComponent<ConstructionWorldThingParticleFX>(thing => thing.ActionDelay = kissTime);
        // The hero's items are despawned when a scene starts, so he is armed anew. The sword that flies is an actor of the sequence.
        scene.props =
        [
            new() { item = StoryContent.Item("shield", Slot.LeftHand, new(-.04f, .04f, -.11f), size: .75f), facesCamera = true },
            new() { item = StoryContent.Item("sword", Slot.RightHand, angles: new(-35, 0, 0)), duration = throwTime },
        ];
        var sword = AddActor(root, "Sword", 0);
        sword.Transform.LocalAngles = new(0, 90, 0);
        sword.AddComponent<AnimationEventsListener>();
        scene.skinBindingName = "Hero";
        scene.firstSound = "GoblinPrincessStart";
        scene.secondSound = "GoblinPrincessSwordHit";
        scene.thirdSound = "PrincessKiss";
        scene.director = root.AddComponent<SequencePlayer>(player =>
        {
            player.sequence = Assets.Load<SequenceAsset>("Sequences/Rescue")!;
            player.outputs = new()
            {
                ["Goblin"] = goblin.GetComponent<Animator>()!,
                ["Goblin's face"] = goblin.GetComponent<FaceController>()!,
                ["Princess"] = princess.Animator,
                ["Sword"] = sword.GetComponent<Animator>()!,
            };
        });
    });

    static void BuildArtifact(SceneObject root) => root.AddComponent<ConstructionFinalSceneArtifact>(scene =>
    {
        // Beyond the reach of the goblin's sword.
        const float x = 2.5f * Step, height = .62f, halfWidth = .55f;
        AddGoblin(root, scene, GuardSize, x + halfWidth);
        root.Transform.Show("Pedestal", mesh =>
        {
            mesh.Matrix = Matrix4x4.CreateTranslation(x, 0, -Depths.Middle);
            mesh.Paint(Palette.RockLight).Lathe(8, false, new(.46f, 0), new(.46f, .12f), new(.32f, .17f), new(.28f, .44f), new(.40f, .50f),
                new(.40f, height), new(0, height));
            mesh.Paint(Palette.Gold, .5f).Ring(new(0, .17f, 0), .33f, .035f);
        }, Materials.Toy());
        var glow = new SceneObject("Glow", root.Transform);
        glow.Transform.LocalPosition = new(x, height + .6f, Depths.Middle + .4f);
        glow.Transform.Glow(default, 1.1f, Palette.Gold.WithAlpha(.55f), Materials.SignalOrder);
        scene.artifactPivot = new SceneObject("Artifact", root.Transform).Transform;
        scene.artifactPivot.LocalPosition = new(x, height + .12f, Depths.Middle);
        scene.artifactPivot.LocalScale = new(Size);
        scene.verticalOffsetCurve = new(new CurveKey(0, 0), new(1.1f, .13f), new(2.2f, 0));
        scene.verticalOffsetCurveDuration = 2.2f;
        scene.acquiredBounceCurve = new(new CurveKey(0, 1), new(.16f, 1.55f), new(.34f, .9f), new(.5f, 1.3f), new(.7f, 1.2f));
        scene.additionalVfx = new SceneObject("Won", root.Transform);
        scene.additionalVfx.Transform.LocalPosition = new(x, height + .5f, Depths.Middle);
        FinalTreasure.AddStars(scene.additionalVfx);
        scene.additionalVfx.SetActive(false);
    });

    /// <summary>Frames the teaser around what stands between two x, and the scene itself around that and the hero.</summary>
    static void Frame(ConstructionFinalSceneVariant scene, float left, float right)
    {
        const float heroLeft = -.7f, margin = .2f, minHeight = 6.8f;
        scene.LeftEnd = left;
        scene.RightEnd = right;
        (scene.StartCameraPosition, scene.StartCameraHeight) = Around(left - margin, right + margin);
        (scene.FinalCameraPosition, scene.FinalCameraHeight) = Around(heroLeft - margin, right + margin);

        static (Vector2 Centre, float Height) Around(float from, float to)
        {
            float height = MathF.Max((to - from) / StageFraming.UsualAspect, minHeight);
            return (new((from + to) / 2, (.5f - GroundShare) * height), height);
        }
    }

    static SceneObject AddActor(SceneObject root, string name, float x, float size = Size) =>
        EngineObject.Instantiate(Assets.Load<SceneObject>($"Rigs/{name}")!, root.Transform, prepare: actor =>
        {
            actor.Name = name;
            actor.Transform.LocalPosition = new(x, 0, Depths.Middle);
            actor.Transform.LocalScale = new(size);
        });

    static Transform AddAnchor(Transform parent, float height)
    {
        var anchor = new SceneObject("Anchor", parent).Transform;
        anchor.LocalPosition = new(0, height, 0);
        return anchor;
    }

    /// <summary>Adds a world thing that acts a number of real seconds after the scene has started.</summary>
    public static void Cue<T>(SceneObject root, float delay, Action<T> settings) where T : ConstructionWorldThing, new() =>
        new SceneObject("Cue", root.Transform).AddComponent<T>(thing =>
        {
            thing.ActionDelay = delay;
            settings(thing);
        });

    static PrincessActor AddPrincess(SceneObject root, float x)
    {
        var princess = AddActor(root, "Princess", x);
        var kisses = new SceneObject("Kisses", princess.Transform).AddComponent<Particles>(hearts =>
        {
            // Beside her crown and behind it, so that they rise clear of both faces.
            hearts.Transform.LocalPosition = new(-.5f, 1.3f, .2f);
            hearts.PlaysOnEnable = false;
            hearts.Bursts = [new(0, 3), new(.2f, 2), new(.4f, 2)];
            hearts.Lifetime = (.9f, 1.5f);
            hearts.Size = (.16f, .32f);
            hearts.Shape = EmitterShape.Sphere;
            hearts.ShapeSize = new(.12f, 0, 0);
            hearts.Speed = (.3f, .8f);
            hearts.Gravity = new(-.2f, 1.2f, 0);
            hearts.Texture = Assets.Load<Sprite>("icons/heart")!.Texture;
            hearts.SortingOrder = Materials.GlowOrder;
            hearts.StartRotation = (-20, 20);
        });
        return princess.AddComponent<PrincessActor>(actor =>
        {
            actor.Face = AddFace(princess);
            actor.Faces = Assets.Load<PrincessFaces>("Faces/PrincessFaces")!;
            actor.Animator = princess.GetComponent<Animator>()!;
            actor.Events = princess.AddComponent<AnimationEventsListener>();
            actor.Kisses = kisses;
        });
    }

    static FaceController AddFace(SceneObject person)
    {
        var figure = person.GetComponent<Figure>()!;
        return person.AddComponent<FaceController>(face =>
        {
            face.eyesRenderer = figure.Eyes;
            face.mouthRenderer = figure.Mouth;
        });
    }

    /// <summary>Adds the goblin and frames the scene, which ends at the x <paramref name="right"/>.</summary>
    static SceneObject AddGuard(SceneObject root, ConstructionFinalSceneVariant scene, float size, float right)
    {
        float x = Step + GoblinBelly * (size - Size);
        scene.StartStateTimeDuration = 2.4f;
        Frame(scene, x - GoblinReach * size, right);
        var goblin = AddActor(root, size == BossSize ? "GoblinBoss" : "Goblin", x, size);
        goblin.Name = "Goblin";
        goblin.GetComponent<Animator>()!.Controller = Assets.Load<AnimatorController>("Animation/GoblinGuard");
        goblin.AddComponent<AnimationEventsListener>();
        AddFace(goblin);
        return goblin;
    }

    static void AddGoblin(SceneObject root, ConstructionFinalSceneGoblin scene, float size, float right)
    {
        var goblin = AddGuard(root, scene, size, right);
        scene.goblinFace = goblin.GetComponent<FaceController>()!;
        scene.goblinAnimator = goblin.GetComponent<Animator>()!;
        scene.goblinAnimationEventsListener = goblin.GetComponent<AnimationEventsListener>()!;
        var face = scene.goblinFace.GetAllRenderers();
        scene.goblinBody = goblin.GetComponentsInChildren<MeshRenderer>(includeInactive: true).FindAll(part => !face.Contains(part));
        var faces = Assets.Load<GoblinFaces>("Faces/GoblinFaces")!;
        scene.goblinVariants =
        [
            Recolored(new(1, 0, 0), new(0, 1, 0), new(0, 0, 1)),
            Recolored(new(1, 0, 0), new(0, .3f, .7f), new(0, .7f, .3f)),
            Recolored(new(.15f, .85f, 0), new(.85f, .15f, 0), new(0, 0, 1)),
        ];
        // Long enough for the princess's kiss.
        scene.hitAnimationDuration = 4.7f;
        scene.weaponPrefab = Assets.Load<SceneObject>("Rigs/Sword")!;
        scene.variantIconsDictionary = new()
        {
            [GoblinSceneVariant.HandHit] = Icon("hand"),
            [GoblinSceneVariant.SwordHit] = Icon("sword"),
            [GoblinSceneVariant.SwordInToe] = Icon("sword-toe"),
            [GoblinSceneVariant.ScaryGoblin] = Icon("goblin"),
            [GoblinSceneVariant.Threatening] = Icon("bubble-words"),
        };

        // The colours that replace his three channels. They add up to white, so that his horns keep their colour.
        GoblinVariant Recolored(Color red, Color green, Color blue)
        {
            var material = new Material(Materials.Toy());
            material.SetColor("_ColorOverrideR", red);
            material.SetColor("_ColorOverrideG", green);
            material.SetColor("_ColorOverrideB", blue);
            return new() { Faces = faces, Material = material };
        }

        static Texture Icon(string name) => Assets.Load<Sprite>($"icons/{name}")!.Texture;
    }
}
