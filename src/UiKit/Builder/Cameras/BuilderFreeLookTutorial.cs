/*
 * Runs a pulsing finger from a request to its removal. A request creates the finger hidden; it
 * appears at once if free look is on, otherwise when the next camera move finishes. From then on
 * it is shown and hidden with free look, until a zoom in, a hide or disabling disposes of it.
 */
using Engine;

namespace Modules.UiKit.Builder;

/// <summary>The finger that points at a building until the player has zoomed in. It serves one request for each activation.</summary>
public class BuilderFreeLookTutorial : BuilderComponent
{
    const float PressedScale = .8f, PressTime = .3f;

    [Authored] public SceneObject tutorialFingerPrefab = null!;

    /// <summary>The live finger; null while there is none.</summary>
    Transform? bounceTransform;
    /// <summary>
    /// hasAppeared stays false while the finger exists but still waits for the camera, so that
    /// switching free look cannot show it early.
    /// </summary>
    bool isFreeLook, hasAppeared;

    protected override void OnEnabled()
    {
        Events.FreeLookTutorialRequested += BuilderEvents_OnFreeLookTutorialRequested;
        Events.HidePreparing += BuilderEvents_OnHidePreparing;
        Events.CameraFreeLookSetActive += BuilderEvents_OnCameraFreeLookSetActive;
    }

    protected override void OnDisabled()
    {
        Events.FreeLookTutorialRequested -= BuilderEvents_OnFreeLookTutorialRequested;
        Events.HidePreparing -= BuilderEvents_OnHidePreparing;
        Events.CameraFreeLookSetActive -= BuilderEvents_OnCameraFreeLookSetActive;
        Dispose();
    }

    /// <summary>Removes the finger.</summary>
    protected virtual void Dispose()
    {
        // Works at any stage and more than once: removing a handler that is not subscribed does
        // nothing.
        Tweens.Kill(this);
        if (bounceTransform != null) Destroy(bounceTransform.SceneObject);
        bounceTransform = null;
        hasAppeared = false;
        Events.CameraZoomedIn -= BuilderEvents_OnCameraZoomedIn;
        Events.CameraMoveFinished -= BuilderEvents_OnCameraMoveFinished;
    }

    protected virtual void BuilderEvents_OnFreeLookTutorialRequested(Transform lookAt)
    {
        // Only OnEnabled subscribes again, so later requests are ignored until then, even after
        // Dispose.
        Events.FreeLookTutorialRequested -= BuilderEvents_OnFreeLookTutorialRequested;
        if (bounceTransform != null) throw new InvalidOperationException("The tutorial's finger is shown already.");
        bounceTransform = Instantiate(tutorialFingerPrefab, lookAt).Transform;
        // Takes the look target's own place, not its Anchor, which is the pose the camera flies
        // to.
        bounceTransform.Position = (lookAt.GetComponentInChildren<BuilderFreeLookTarget>()?.Transform ?? lookAt).Position;
        bounceTransform.SceneObject.SetActive(false);
        if (isFreeLook) BuilderEvents_OnCameraMoveFinished();
        else Events.CameraMoveFinished += BuilderEvents_OnCameraMoveFinished;
    }

    protected virtual void BuilderEvents_OnCameraMoveFinished()
    {
        Events.CameraMoveFinished -= BuilderEvents_OnCameraMoveFinished;
        hasAppeared = true;
        var finger = bounceTransform!;
        finger.SceneObject.SetActive(true);
        // Copies the camera's rotation once, on appearing; later turns of the camera are not
        // followed.
        finger.Rotation = BuilderController.Instance!.CameraRoot.Rotation;
        // One loop takes 0.6 s: 0.3 s down to 0.8, then 0.3 s back to 1. The id lets Dispose kill
        // it.
        new Sequence().Looped().WithId(this)
            .Append(finger.ScaleTo(PressedScale, PressTime).Eased(Ease.InCubic))
            .Append(finger.ScaleTo(1, PressTime).Eased(Ease.OutCubic));
        Events.CameraZoomedIn += BuilderEvents_OnCameraZoomedIn;
    }

    protected virtual void BuilderEvents_OnCameraZoomedIn() => Dispose();

    protected virtual void BuilderEvents_OnHidePreparing() => Dispose();

    protected virtual void BuilderEvents_OnCameraFreeLookSetActive(bool isActive)
    {
        isFreeLook = isActive;
        // During a show a tap does nothing. The finger returns with free look, until the player has zoomed in.
        if (hasAppeared) bounceTransform!.SceneObject.SetActive(isActive);
    }
}
