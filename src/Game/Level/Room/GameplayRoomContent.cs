/*
 * Registers a builder for the gameplay room under "Rooms/Gameplay"; it fills the root object that
 * Assets hands to it. The camera rig and the warning effect are built first, as children of the
 * root, because the room controller's fields are set from what those methods return. The HUD is
 * built on the same root after the controller.
 */
using Art;
using Engine;
using Engine.Rendering;
using Faces;

namespace Gameplay;

/// <summary>Registers the gameplay room: its controller with camera and lighting, and the HUD.</summary>
sealed class GameplayRoomContent : ContentModule
{
    /// <summary>
    /// Used negated as the camera's local Z, so the rig itself can be moved while the camera keeps
    /// its offset. At 40 the rig's plane lies within the near and far limits of 1 and 240.
    /// </summary>
    const float CameraDistance = 40;

    public override void Register() => Assets.Register("Rooms/Gameplay", root =>
    {
        var cameraController = BuildCamera(root.Transform);
        var warning = BuildUnconnectedPointEffect(root.Transform);
        var goblin = Assets.Load<GoblinFaces>("Faces/GoblinFaces")!;
        root.AddComponent<GameplayRoomController>(controller =>
        {
            controller.cameraController = cameraController;
            controller.unconnectedPointsFX = warning;
            controller.goblinRoar = goblin.Roar;
            controller.goblinDefault = goblin.Idle;
        });
        GameplayHud.Build(root);
    });

    static GameplayCameraController BuildCamera(Transform room)
    {
        var rig = new SceneObject("Camera Rig", room);
        var camera = new SceneObject("Camera", rig.Transform).AddComponent<Camera>(camera =>
        {
            camera.Transform.LocalPosition = new(0, 0, -CameraDistance);
            camera.Clear = ClearMode.Sky;
            camera.Lens = new();
            camera.Near = 1;
            camera.Far = 240;
        });
        var light = rig.AddComponent<SceneLighting>(lighting => lighting.Preset = LightingPresets.Day);
        var sky = rig.AddComponent<Skybox>(box => box.lighting = light);
        var tracker = rig.AddComponent<CurvedFloatingValue>();
        var shaker = rig.AddComponent<CameraShaker>(shaker =>
        {
            shaker.shakedCamera = camera;
            // Both curves share the same key times, so X and Y come to rest together; Y swings the
            // opposite way first and about three times as far.
            shaker.moveXCurve = DampedOscillation(.05f);
            shaker.moveYCurve = DampedOscillation(-.16f);
        });
        return rig.AddComponent<GameplayCameraController>(controller =>
        {
            controller.Camera = camera;
            controller.skybox = sky;
            controller.curvedTracker = tracker;
            controller.shaker = shaker;
        });
    }

    /// <summary>Rings and sparks that mark a point at which the road ends unconnected.</summary>
    static Particles BuildUnconnectedPointEffect(Transform room)
    {
        var warning = new SceneObject("Warning", room).AddComponent<Particles>(rings =>
        {
            rings.Bursts = [new(0, 1), new(.3f, 1), new(.6f, 1)];
            rings.Lifetime = .8f;
            rings.Speed = 0;
            rings.Size = .8f;
            rings.Texture = Dots.Ring;
            rings.StartColor = Palette.Coat;
            rings.SizeOverLifetime = Curve.Line(0, .2f, 1, 1);
            rings.Duration = 1;
            rings.SortingOrder = Materials.GlowOrder;
        });
        new SceneObject("Sparks", warning.Transform).AddComponent<Particles>(sparks =>
        {
            sparks.Bursts = [new(0, 10)];
            sparks.Lifetime = (.4f, .8f);
            sparks.Speed = (.6f, 1.4f);
            sparks.Size = (.05f, .1f);
            sparks.Shape = EmitterShape.Sphere;
            sparks.StartColor = Palette.Coat;
            sparks.OtherColor = Palette.Gold;
            sparks.Duration = 1;
            sparks.SortingOrder = Materials.GlowOrder;
            sparks.Drag = .9f;
        });
        // Switched off only after the sparks are attached, so rings and sparks stay hidden
        // together until the holder of the returned reference activates the object.
        warning.SceneObject.SetActive(false);
        return warning;
    }

    /// <summary>A curve that starts and ends at 0. The amplitude's sign gives the direction of the first swing.</summary>
    static Curve DampedOscillation(float amplitude)
    {
        const int swings = 7;
        const float swingSeconds = .07f;
        var keys = new CurveKey[swings + 1];
        for (int i = 0; i <= swings; i++)
        {
            float remaining = 1 - (float)i / swings;
            // Each swing flips the sign and shrinks with the square of the time left. For .05 the
            // keys are 0, about .037 at .07 s, about -.026 at .14 s, and so on to 0 at .49 s. The
            // first key needs its own 0, since the formula would give -amplitude there.
            keys[i] = new(i * swingSeconds, i == 0 ? 0 : amplitude * remaining * remaining * (i % 2 == 0 ? -1 : 1));
        }
        return new(keys);
    }
}
