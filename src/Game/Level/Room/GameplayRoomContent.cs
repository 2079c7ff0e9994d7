using Art;
using Engine;
using Engine.Rendering;
using Gameplay;

/// <summary>The room in which levels are played: its controller with the camera and the light, and the display.</summary>
sealed class GameplayRoomContent : ContentModule
{
    const float CameraDistance = 40;

    public override void Register() => Assets.Register("Rooms/Gameplay", root =>
    {
        var looking = BuildCamera(root.Transform);
        root.AddComponent<GameplayRoomController>(controller => controller.cameraController = looking);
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
        var light = rig.AddComponent<Surroundings>(surroundings => surroundings.Mood = Moods.Day);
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
