/*
 * Builds the lobby's world under one scene object: camera, camp, hero pivot, and the effects
 * around the hero. Build creates the parts first, then passes them to a MetagameRoomController.
 * The camera and the ground share one Lens, and the pivot, the spawn effect and the hearts are all
 * placed from heroPlace, so moving the hero there moves his effects too. The assets loaded here
 * must already be registered when Build runs.
 */
using Art;
using Engine;
using Engine.Animation;
using Engine.Rendering;
using Gameplay;
using Gameplay.Character;

namespace Metagame;

/// <summary>The template of the lobby's scene: the camp, the hero's pivot and the camera.</summary>
static class LobbyScene
{
    const float CameraDistance = 40, HeroSize = 1.45f;

    static readonly Vector3 heroPlace = new(.22f, 0, -.45f);

    public static void Build(SceneObject scene)
    {
        var lens = new Lens { Horizon = 1.9f, PlayDepth = 2.6f };
        var camera = AddCamera(scene.Transform, lens);
        // The same preset is set on the camera's SceneLighting in AddCamera; a change of mood has
        // to be made in both places.
        var ground = Camp.Make(scene.Transform, lens, LightingPresets.Dusk);
        var pivot = new SceneObject("Hero", scene.Transform).Transform;
        // Skins look along the road; here the hero looks at the player, and a little at his fire.
        pivot.LocalPosition = heroPlace;
        pivot.LocalAngles = new(0, 100, 0);
        pivot.LocalScale = new(HeroSize);
        // The pop has an object of its own, so that the pivot keeps its size.
        var pop = new SceneObject("Pop", pivot).Transform;
        // A child of the scene, not of the pivot, so it keeps its own size and direction. It stays
        // inactive until a change of hero needs it.
        var poof = EngineObject.Instantiate(Assets.Load<SceneObject>(ActorEffects.Spawn)!, scene.Transform);
        poof.Transform.LocalPosition = heroPlace;
        poof.SetActive(false);
        scene.AddComponent<MetagameRoomController>(room =>
        {
            // What is placed under the pop inherits the pivot's turn and its 1.45 scale. A pop
            // scale of .5 thus shows at .725, and 1 is full size.
            room.characterPivot = pop;
            room.itemAnimator = scene.AddComponent<Animator>(
                static animator => animator.Controller = Assets.Load<AnimatorController>("Animation/LobbyHero"));
            room.Upgrades = new SceneObject("Upgrades", scene.Transform).AddComponent<UpgradesController>(
                static upgrades => upgrades.CreatingAnimation = new(new CurveKey(0, .01f), new(.35f, 1.15f), new(.55f, 1)));
            room.cameraAnimation = camera;
            room.lobbyBackGroundQuad = ground;
            room.onHeroChangedParticle = poof;
            room.kissParticle = AddHearts(scene.Transform);
        });
    }

    /// <summary>Adds the camera, which pans towards the jetty when a level starts.</summary>
    static CameraAnimation AddCamera(Transform scene, Lens lens)
    {
        // Two objects, because two components move the view: LobbyFraming sets the frame's
        // position to fit the window, and CameraAnimation moves the camera inside it. On a single
        // object each would overwrite the other.
        var frame = new SceneObject("Frame", scene);
        var camera = new SceneObject("Camera", frame.Transform);
        camera.Transform.LocalPosition = new(0, 0, -CameraDistance);
        var view = camera.AddComponent<Camera>(created =>
        {
            created.Clear = ClearMode.Sky;
            created.Lens = lens;
            created.Near = 1;
            created.Far = 240;
        });
        frame.AddComponent<LobbyFraming>(framing => framing.camera = view);
        var light = camera.AddComponent<SceneLighting>(lighting =>
        {
            lighting.Preset = LightingPresets.Dusk;
            Camp.Light(lighting);
        });
        camera.AddComponent<Skybox>(sky => sky.lighting = light);
        return camera.AddComponent<CameraAnimation>(move =>
        {
            move.cameraTransform = camera.Transform;
            // Equals the camera's initial position, so the pan starts without a jump. The
            // destination has the same depth, which makes the move purely sideways and slightly
            // up.
            move.sourceCameraPosition = new(0, 0, -CameraDistance);
            move.destinationCameraPosition = new(.9f, .12f, -CameraDistance);
            move.transitionAnimationDuration = .6f;
            // The last key's time matches the duration of .6 above; change both together.
            move.curve = new(new CurveKey(0, 0), new CurveKey(.6f, 1));
        });
    }

    /// <summary>Adds the kiss effect.</summary>
    static Particles AddHearts(Transform scene)
    {
        var emitter = new SceneObject("Hearts", scene);
        // Beside the head: rising from the mouth, the hearts would cover the eyes.
        emitter.Transform.LocalPosition = heroPlace + new Vector3(.9f, 1.25f, -.6f);
        // The offset is added in the scene's space, so the hero's turn and scale don't affect it.
        return emitter.AddComponent<Particles>(hearts =>
        {
            hearts.PlaysOnEnable = false;
            // Six hearts in three pairs. With the start delay they appear .75, .9 and 1.1 seconds
            // after the effect is played, and the last is gone by 1.1 + 1.9 = 3 seconds.
            hearts.Bursts = [new(0, 2), new(.15f, 2), new(.35f, 2)];
            hearts.StartDelay = .75f;
            hearts.Lifetime = (1.1f, 1.9f);
            hearts.Size = (.16f, .28f);
            hearts.Speed = (.5f, 1.1f);
            hearts.Shape = EmitterShape.Cone;
            hearts.ShapeSize = new(.16f, 0, 0);
            hearts.Angle = 38;
            hearts.Drag = .5f;
            hearts.StartRotation = (-18, 18);
            hearts.Spin = (-25, 25);
            hearts.Texture = Assets.Load<Sprite>("icons/heart")!.Texture;
            hearts.SortingOrder = Materials.GlowOrder + 1;
            hearts.SizeOverLifetime = Curve.Line(0, .4f, .25f, 1);
        });
    }
}
