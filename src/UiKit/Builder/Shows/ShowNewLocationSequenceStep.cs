namespace Modules.UiKit.Builder;

/// <summary>A step that flies to a locked location and plays its unlock visual.</summary>
public class ShowNewLocationSequenceStep(LocationController newLocation) : BuilderSequenceStepBase
{
    readonly BuilderEvents gameEventService = Events;
    bool hasVisualStarted;

    public override void Run()
    {
        gameEventService.CameraMoveFinished += BuilderEvents_OnCameraMoveFinished;
        gameEventService.StartCameraMove(new(newLocation.CameraAnchor));
    }

    public override void Dispose()
    {
        gameEventService.CameraMoveFinished -= BuilderEvents_OnCameraMoveFinished;
        gameEventService.LocationVisualUnlockFinished -= BuilderEvents_OnLocationVisualUnlockFinished;
        // The location is stored as unlocked by now. If it stayed hidden, the next show would wait for its plots forever.
        if (!hasVisualStarted && newLocation != null) newLocation.InitializeLockedState(isLocked: false);
    }

    void BuilderEvents_OnCameraMoveFinished()
    {
        gameEventService.CameraMoveFinished -= BuilderEvents_OnCameraMoveFinished;
        hasVisualStarted = true;
        var lockVisual = newLocation.GetLockVisual();
        gameEventService.LocationVisualUnlockFinished += BuilderEvents_OnLocationVisualUnlockFinished;
        gameEventService.StartUnlockLocationVisual(newLocation.LocationId);
        lockVisual?.UnlockAnimated();
    }

    void BuilderEvents_OnLocationVisualUnlockFinished(string locationId)
    {
        gameEventService.LocationVisualUnlockFinished -= BuilderEvents_OnLocationVisualUnlockFinished;
        FireCompletedEvent();
    }
}
