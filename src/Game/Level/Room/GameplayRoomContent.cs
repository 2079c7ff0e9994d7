using Art;
using Engine;
using Engine.Rendering;
using Faces;

namespace Gameplay;

/// <summary>The room in which levels are played: its controller with the camera and the light, and the display.</summary>
sealed class GameplayRoomContent : ContentModule
{
    const float CameraDistance = 40;

    public override void Register() => Assets.Register("Rooms/Gameplay", root =>
    {
        var looking = BuildCamera(root.Transform);
        var warning = BuildWarning(root.Transform);
        var goblin = Assets.Load<GoblinFaces>("Faces/GoblinFaces")!;
        root.AddComponent<GameplayRoomController>(controller =>
        {
            controller.cameraController = looking;
            controller.unconnectedPointsFX = warning;
            controller.goblinRoar = goblin.Roar;
            controller.goblinDefault = goblin.Idle;
        });
        GameplayHud.Build(root);
    });

    static GameplayCameraController BuildCamera(Transform room)
    {
        var rig = new SceneObject("Camera Rig", room);
        var camera = new SceneObject("Camera", rig.Transform).AddComponent<Camera>(look =>
        {
            look.Transform.LocalPosition = new(0, 0, -CameraDistance);
            look.Clear = ClearMode.Sky;
            look.Lens = new();
            look.Near = 1;
            look.Far = 240;
        });
        var light = rig.AddComponent<SceneLighting>(surroundings => surroundings.Preset = LightingPresets.Day);
        var sky = rig.AddComponent<Skybox>(box => box.lighting = light);
        var tracker = rig.AddComponent<CurvedFloatingValue>();
        var shaker = rig.AddComponent<CameraShaker>(shaking =>
        {
            shaking.shakedCamera = camera;
            shaking.moveXCurve = Shaking(.05f, 1);
            shaking.moveYCurve = Shaking(.16f, -1);
        });
        return rig.AddComponent<GameplayCameraController>(controller =>
        {
            controller.Camera = camera;
            controller.skybox = sky;
            controller.curvedTracker = tracker;
            controller.shaker = shaker;
        });
    }

    /// <summary>Rings and sparks where the road should go on.</summary>
    static Particles BuildWarning(Transform room)
    {
        var warning = new SceneObject("Warning", room).AddComponent<Particles>(rings =>
        {
            rings.Bursts = [new(0, 1), new(.3f, 1), new(.6f, 1)];
            rings.Lifetime = .8f;
            rings.Speed = 0;
            rings.Size = .8f;
            rings.Texture = Dots.Ring;
            rings.StartColor = Palette.Coat;
            rings.Growth = Curve.Line(0, .2f, 1, 1);
            rings.Duration = 1;
            rings.SortingOrder = Materials.GlowOrder;
        });
        new SceneObject("Sparks", warning.Transform).AddComponent<Particles>(sparks =>
        {
            sparks.Bursts = [new(0, 10)];
            sparks.Lifetime = (.4f, .8f);
            sparks.Speed = (.6f, 1.4f);
            sparks.Size = (.05f, .1f);
            sparks.Source = ParticleSource.Ball;
            sparks.StartColor = Palette.Coat;
            sparks.OtherColor = Palette.Gold;
            sparks.Duration = 1;
            sparks.SortingOrder = Materials.GlowOrder;
            sparks.Drag = .9f;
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
