using Engine;
using Engine.Rendering;

namespace Modules.UiKit.Builder;

/// <summary>Drags and flings the camera in free look, in real time. The free-look controller adds it and switches it on and off.</summary>
public class BuilderCameraScrollController : BuilderComponent
{
    Camera gameCamera = null!;
    Transform cameraTransform = null!;
    BuilderScrollData scrollData = null!;
    BuilderScrollZone? scrollZone;
    bool isUnderTouch;
    Vector2 previousViewportTouchPosition;

    /// <summary>In viewport units a second.</summary>
    Vector2 viewportVelocity;

    /// <summary>Whether a finger is on the screen's touch zone. It is kept up to date while the component is disabled, too.</summary>
    public bool IsTouchingNow { get; private set; }

    /// <param name="scrollZone">Null lets the camera go anywhere.</param>
    public void Initialize(BuilderScrollZone? scrollZone) => this.scrollZone = scrollZone;

    public Vector2 GetTouchViewportPosition() => gameCamera.ScreenToViewport(Pointers.Primary.Position);

    /// <summary>The camera's move for a drag: the world follows the finger, as far for a pixel up as for a pixel sideways.</summary>
    public Vector3 GetDeltaMove(Vector2 viewportDelta)
    {
        var right = Vector3.Normalize(cameraTransform.Right with { Y = 0 });
        var forward = Vector3.Cross(right, Vector3.UnitY);
        return -(right * viewportDelta.X + forward * (viewportDelta.Y / gameCamera.Aspect)) * scrollData.WidthSensitivity;
    }

    protected override void OnCreated()
    {
        gameCamera = BuilderController.Instance!.BuilderCamera;
        cameraTransform = BuilderController.Instance.CameraRoot;
        scrollData = BuilderData.Instance.ScrollData;
        Events.TouchBegan += BuilderEvents_OnTouchBegan;
        Events.TouchEnded += BuilderEvents_OnTouchEnded;
    }

    protected override void OnEnabled()
    {
        isUnderTouch = false;
        viewportVelocity = Vector2.Zero;
    }

    protected override void OnDestroyed()
    {
        Events.TouchBegan -= BuilderEvents_OnTouchBegan;
        Events.TouchEnded -= BuilderEvents_OnTouchEnded;
    }

    protected override void OnFrame()
    {
        float seconds = Time.UnscaledDelta;
        if (seconds <= 0) return;                   // the velocity would be NaN, and the position with it
        var position = cameraTransform.Position + GetDeltaMove(IsTouchingNow || isUnderTouch ? Drag(seconds) : Fling(seconds));
        if (scrollZone != null) position = scrollZone.ClampInside(position);
        if (position != cameraTransform.Position) cameraTransform.Position = position;
    }

    /// <summary>Returns this frame's travel, which is zero in the frames in which the touch begins and ends.</summary>
    Vector2 Drag(float seconds)
    {
        bool wasUnderTouch = isUnderTouch;
        isUnderTouch = IsTouchingNow;
        if (!isUnderTouch) return Vector2.Zero;     // the last velocity stays for the fling
        var touch = GetTouchViewportPosition();
        var travel = wasUnderTouch ? touch - previousViewportTouchPosition : Vector2.Zero;
        previousViewportTouchPosition = touch;
        viewportVelocity = travel / seconds;
        return travel;
    }

    Vector2 Fling(float seconds)
    {
        viewportVelocity *= MathF.Pow(scrollData.Inertia, seconds);
        if (viewportVelocity.Length() <= scrollData.InertiaStopSpeed) viewportVelocity = Vector2.Zero;
        return viewportVelocity * seconds;
    }

    void BuilderEvents_OnTouchBegan() => IsTouchingNow = true;

    void BuilderEvents_OnTouchEnded() => IsTouchingNow = false;
}
