using Art;
using Engine;
using Engine.Rendering;
using Gameplay;

/// <summary>The room in which levels are played: its controller with the camera, and the display.</summary>
sealed class GameplayRoomContent : ContentModule
{
    const float CameraDistance = 40;

    public override void Register() => Assets.Register("Rooms/Gameplay", root =>
    {
        var rig = new SceneObject("Camera Rig", root.Transform);
        var camera = new SceneObject("Camera", rig.Transform).AddComponent<Camera>(look =>
        {
            look.Transform.LocalPosition = new(0, 0, -CameraDistance);
            (look.Clear, look.Lens, look.Near, look.Far) = (ClearMode.Sky, new(), 1, 240);
        });
        var looking = rig.AddComponent<GameplayCameraController>(controller => controller.Camera = camera);
        root.AddComponent<GameplayRoomController>(controller => controller.cameraController = looking);
        GameplayHud.Build(root);
    });
}
