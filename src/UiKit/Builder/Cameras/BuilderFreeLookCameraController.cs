using Engine;
using Engine.Physics;
using Engine.Rendering;

namespace Modules.UiKit.Builder;

/// <summary>Free look: a drag scrolls, a tap on a look target zooms in, and the next touch zooms out.</summary>
public class BuilderFreeLookCameraController : BuilderComponent
{
    const int MaxHits = 16;
    const float ZoomTime = .5f;

    /// <summary>A touch that travels up to 5 % of the screen's width is a tap. Squared, with room for rounding.</summary>
    const float TapTravelSquared = .0025f + 1e-7f;

    static readonly PerWorld<RayHit[]> HitsBuffer = new(() => new RayHit[MaxHits]);

    BuilderController builderController = null!;
    Transform cameraTransform = null!;
    BuilderCameraScrollController scrollController = null!;

    /// <summary>Zooming in or zoomed in: the next touch zooms out.</summary>
    bool isZooming;
    bool isTouching;
    Vector2 startTouchViewportPosition;
    Vector3 cameraPositionBeforeZoomIn;

    /// <summary>No zoom is running or held.</summary>
    bool isCompletelyZoomedOut = true;

    /// <summary>The frame in which free look was last switched off during a zoom.</summary>
    int zoomInterruptedFrame = -1;

    public Camera GameCamera => builderController.BuilderCamera;

    public Transform GetStartLocationCameraAnchor() =>
        builderController.FindLocationController(BuilderData.Instance.StartLocationId)!.CameraAnchor;

    /// <summary>The nearest look target under the pointer; null if there is none.</summary>
    public BuilderFreeLookTarget? RaycastLookTarget()
    {
        var hits = HitsBuffer.Value;
        int count = Raycasts.CastAll(GameCamera.ScreenToRay(Pointers.Primary.Position), hits, layers: ~0);
        foreach (var hit in hits.AsSpan(0, count))
            if (hit.Collider.GetComponent<BuilderFreeLookTarget>() is { } target) return target;
        return null;
    }

    public Vector2 GetTouchViewportPosition() => scrollController.GetTouchViewportPosition();

    /// <summary>The squared travel of the current touch, in screen widths.</summary>
    public float GetWidthBasedViewportDeltaSqrMagnitude() =>
        ((GetTouchViewportPosition() - startTouchViewportPosition) / new Vector2(1, GameCamera.Aspect)).LengthSquared();

    /// <summary>Flies to an anchor. From one target to another, the place to return to stays the first one.</summary>
    public void ZoomIn(Transform lookAnchor)
    {
        if (isCompletelyZoomedOut) cameraPositionBeforeZoomIn = cameraTransform.Position;
        scrollController.Enabled = false;
        isCompletelyZoomedOut = false;
        Fly(cameraTransform.MoveTo(lookAnchor.Position, ZoomTime), lookAnchor);
    }

    /// <summary>Returns to the viewing angle of the start location, and scrolls again on arrival.</summary>
    public void ZoomOut()
    {
        var anchor = GetStartLocationCameraAnchor();
        var target = Service.Settings!.ZoomOutToPreviousPosition ? cameraPositionBeforeZoomIn : PullBackTo(anchor);
        if (GetComponent<BuilderScrollZone>() is { } zone) target = zone.ClampInside(target, anchor.Forward);
        Fly(cameraTransform.MoveBy(target - cameraTransform.Position, ZoomTime), anchor).Call(ResumeScrolling);
    }

    /// <summary>Switches free look off. A running zoom stops where it is.</summary>
    public void DisableSelf()
    {
        Tweens.Kill(cameraTransform);
        scrollController.Enabled = false;
        Events.TouchBegan -= BuilderEvents_OnTouchBegan;
        Events.TouchEnded -= BuilderEvents_OnTouchEnded;
        Events.CameraMovedImmediately -= BuilderEvents_OnCameraMovedImmediately;
        if (!isCompletelyZoomedOut) zoomInterruptedFrame = Time.Frame;
        isZooming = false;
        isTouching = false;
        isCompletelyZoomedOut = true;
    }

    protected override void OnCreated()
    {
        builderController = GetComponent<BuilderController>()!;
        cameraTransform = builderController.CameraRoot;
        scrollController = AddComponent<BuilderCameraScrollController>();
        scrollController.Initialize(GetComponent<BuilderScrollZone>());
        scrollController.Enabled = false;
    }

    protected override void OnEnabled()
    {
        Events.CameraFreeLookSetActive += BuilderEvents_OnCameraFreeLookSetActive;
        Events.HidePreparing += DisableSelf;
        DecorEvents.ItemOpened += DecorEvents_OnItemOpened;
    }

    protected override void OnDisabled()
    {
        Events.CameraFreeLookSetActive -= BuilderEvents_OnCameraFreeLookSetActive;
        Events.HidePreparing -= DisableSelf;
        DecorEvents.ItemOpened -= DecorEvents_OnItemOpened;
        DisableSelf();                              // a world that a scene load destroys must leave the touch events too
    }

    protected override void OnDestroyed() => Destroy(scrollController);

    void BuilderEvents_OnCameraFreeLookSetActive(bool isActive)
    {
        DisableSelf();
        if (!isActive) return;
        Events.TouchBegan += BuilderEvents_OnTouchBegan;
        Events.TouchEnded += BuilderEvents_OnTouchEnded;
        Events.CameraMovedImmediately += BuilderEvents_OnCameraMovedImmediately;
        // The continue button leads straight on to the decor, with the camera where it is: that must not be a close-up for good.
        isCompletelyZoomedOut = zoomInterruptedFrame != Time.Frame;
        if (isCompletelyZoomedOut) ResumeScrolling();
        else ZoomOut();
    }

    /// <summary>A jump ends any zoom.</summary>
    void BuilderEvents_OnCameraMovedImmediately(BuilderEvents.CameraAnchorInfo anchorInfo) => ResumeScrolling();

    void BuilderEvents_OnTouchBegan()
    {
        if (isTouching) return;
        isTouching = true;
        startTouchViewportPosition = GetTouchViewportPosition();
    }

    void BuilderEvents_OnTouchEnded()
    {
        // A finger that was down before free look began is no tap.
        bool isTap = isTouching && GetWidthBasedViewportDeltaSqrMagnitude() <= TapTravelSquared;
        isTouching = false;
        if (isZooming)
        {
            isZooming = false;
            ZoomOut();
            Events.ZoomCameraOut();
        }
        else if (isTap && RaycastLookTarget() is { } target)
        {
            isZooming = true;
            ZoomIn(target.Anchor);
            Events.ZoomCameraIn();
        }
    }

    void DecorEvents_OnItemOpened(DecorObject decorObject)
    {
        if (decorObject.Target is not { } target) return;
        isZooming = true;
        ZoomIn(target.Anchor);
    }

    void ResumeScrolling()
    {
        isZooming = false;
        isCompletelyZoomedOut = true;
        scrollController.Enabled = true;
    }

    Sequence Fly(Tween move, Transform facing)
    {
        // Nested first, so that the new move is not killed with the camera's old tweens.
        var flight = new Sequence().Append(move).Join(cameraTransform.RotateTo(facing.Angles, ZoomTime));
        Tweens.Kill(cameraTransform);
        return flight.WithId(cameraTransform);
    }

    /// <summary>The point at an anchor's height from which the camera, turned like the anchor, still looks through where it is.</summary>
    Vector3 PullBackTo(Transform anchor)
    {
        var position = cameraTransform.Position;
        float height = anchor.Position.Y;
        return new Ray(position, -anchor.Forward).AtHeight(height) ?? new Ray(position, anchor.Forward).AtHeight(height) ?? position;
    }
}
