using Engine;
using static Modules.UiKit.Builder.BuilderEvents;

namespace Modules.UiKit.Builder;

/// <summary>Carries out the camera flights and jumps that the shows ask for, and sets the camera's background.</summary>
public class BuilderCameraController : BuilderComponent
{
    const float FlightTime = 1;

    GradientBackground? gradientBackground;

    /// <summary>The shakes root of the builder's camera.</summary>
    public Transform CameraTransform => BuilderController.Instance!.CameraRoot;

    protected override void OnEnabled()
    {
        Events.CameraMoveStarted += BuilderEvents_OnCameraMoveStarted;
        Events.CameraMovedImmediately += BuilderEvents_OnCameraMovedImmediately;
        gradientBackground ??= BuilderController.Instance!.BuilderCamera.SceneObject.GetOrAddComponent<GradientBackground>();
        gradientBackground.GradientType = GradientType.Vertical;
        gradientBackground.Gradient = BuilderData.Instance.BuilderBackgroundGradient;
        gradientBackground.SetDirty();
    }

    protected override void OnDisabled()
    {
        Events.CameraMoveStarted -= BuilderEvents_OnCameraMoveStarted;
        Events.CameraMovedImmediately -= BuilderEvents_OnCameraMovedImmediately;
    }

    /// <summary>Starts a flight. One that still runs is killed, and never reports its end.</summary>
    protected virtual void BuilderEvents_OnCameraMoveStarted(CameraMoveStartInfo startInfo)
    {
        var root = CameraTransform;
        Tweens.Kill(root);
        new Sequence().WithId(root)
            .Append(root.MoveTo(startInfo.target.position, FlightTime))
            .Join(root.RotateTo(Euler.ToAngles(startInfo.target.rotation), FlightTime))
            .Call(Events.FinishCameraMove);
    }

    protected virtual void BuilderEvents_OnCameraMovedImmediately(CameraAnchorInfo anchorInfo)
    {
        Tweens.Kill(CameraTransform);
        anchorInfo.ApplyToTransform(CameraTransform);
    }
}
