using Art;
using Engine;
using Engine.Rendering;
using Faces;
using Gameplay;

/// <summary>The room in which levels are played: its controller with the camera and the light, and the display.</summary>
sealed class GameplayRoomContent : ContentModule
{
    const float CameraDistance = 40;

    public override void Register() => Assets.Register("Rooms/Gameplay", root =>
    {
        var looking = BuildCamera(root.Transform);
        var warning = BuildWarning(root.Transform);
        var goblin = Assets.Load<GoblinFaces>("Faces/GoblinFaces")!;
        root.AddComponent<GameplayRoomController>(controller => (controller.cameraController, controller.unconnectedPointsFX,
            controller.goblinRoar, controller.goblinDefault) = (looking, warning, goblin.Roar, goblin.Idle));
        GameplayHud.Build(root);
    });

    static GameplayCameraController BuildCamera(Transform room)
    {
        var rig = new SceneObject("Camera Rig", room);
        var camera = new SceneObject("Camera", rig.Transform).AddComponent<Camera>(look =>
        {
            look.Transform.LocalPosition = new(0, 0, -CameraDistance);
            (look.Clear, look.Lens, look.Near, look.Far) = (ClearMode.Sky, new(), 1, 240);
        });
        var light = rig.AddComponent<SceneLighting>(surroundings => surroundings.Preset = LightingPresets.Day);
        var sky = rig.AddComponent<Skybox>(box => box.surroundings = light);
        var tracker = rig.AddComponent<CurvedFloatingValue>();
        var shaker = rig.AddComponent<CameraShaker>(shaking =>
        {
            shaking.shakedCamera = camera;
            shaking.moveXCurve = Shaking(.05f, 1);
            shaking.moveYCurve = Shaking(.16f, -1);
        });
        return rig.AddComponent<GameplayCameraController>(controller =>
            (controller.Camera, controller.skybox, controller.curvedTracker, controller.shaker) = (camera, sky, tracker, shaker));
    }

    /// <summary>Rings and sparks where the road should go on.</summary>
    static Particles BuildWarning(Transform room)
    {
        var warning = new SceneObject("Warning", room).AddComponent<Particles>(rings =>
        {
            (rings.Bursts, rings.Lifetime, rings.Speed, rings.Size) = ([new(0, 1), new(.3f, 1), new(.6f, 1)], .8f, 0, .8f);
            (rings.Texture, rings.StartColor, rings.Growth) = (Dots.Ring, Palette.Coat, Curve.Line(0, .2f, 1, 1));
            (rings.Duration, rings.SortingOrder) = (1, Materials.GlowOrder);
        });
        new SceneObject("Sparks", warning.Transform).AddComponent<Particles>(sparks =>
        {
            (sparks.Bursts, sparks.Lifetime, sparks.Speed, sparks.Size) = ([new(0, 10)], (.4f, .8f), (.6f, 1.4f), (.05f, .1f));
            (sparks.Source, sparks.StartColor, sparks.OtherColor) = (ParticleSource.Ball, Palette.Coat, Palette.Gold);
            (sparks.Duration, sparks.SortingOrder, sparks.Drag) = (1, Materials.GlowOrder, .9f);
        });
        warning.SceneObject.SetActive(false);
        return warning;
    }

    /// <summary>To and fro, ever less.</summary>
    static Curve Shaking(float amount, int side)
    {
        const int swings = 7;
        const float length = .07f;
        var keys = new CurveKey[swings + 1];
        for (int i = 0; i <= swings; i++)
        {
            float left = 1 - (float)i / swings;
            keys[i] = new(i * length, i == 0 ? 0 : side * amount * left * left * (i % 2 == 0 ? -1 : 1));
        }
        return new(keys);
    }
}
