/*
 * Requests a camera flight through the builder's events and completes when they report a finished
 * move.
 */
using Engine;
using static Modules.UiKit.Builder.BuilderEvents;

namespace Modules.UiKit.Builder;

/// <summary>A camera flight. The target pose is fixed when the step is built.</summary>
public class MoveCameraSequenceStep(CameraMoveStartInfo cameraMoveStartInfo) : BuilderSequenceStepBase
{
    public MoveCameraSequenceStep(Transform anchor) : this(CameraAnchorInfo.CreateWithTransform(anchor)) { }

    public MoveCameraSequenceStep(CameraAnchorInfo anchorInfo) : this(new CameraMoveStartInfo(anchorInfo)) { }

    public override void Run()
    {
        // Subscribed before the request, so that a move finishing inside that call still completes
        // the step.
        Events.CameraMoveFinished += BuilderEvents_OnCameraMoveFinished;
        Events.StartCameraMove(cameraMoveStartInfo);
    }

    public override void Dispose() => Events.CameraMoveFinished -= BuilderEvents_OnCameraMoveFinished;

    void BuilderEvents_OnCameraMoveFinished()
    {
        // Unsubscribed first, because completion may start another flight at once, whose finish
        // must not complete this step again.
        Events.CameraMoveFinished -= BuilderEvents_OnCameraMoveFinished;
        FireCompletedEvent();
    }
}
