using Engine;

namespace Modules.UiKit.Builder;

/// <summary>
/// The rectangles on the ground that the camera may look at while it is dragged. It passes from one into an overlapping one, and
/// is held at the border of the last. The zones are in world X and Z; the ground is at this object's height.
/// </summary>
public class BuilderScrollZone : Component
{
    [Authored]
    public sealed class BuilderScrollZoneData
    {
        public Vector2 size, centerOffset;

        internal Vector2 Min => centerOffset - size / 2;
        internal Vector2 Max => centerOffset + size / 2;

        internal bool Contains(Vector2 point) => point.X > Min.X && point.X < Max.X && point.Y > Min.Y && point.Y < Max.Y;
    }

    [Authored] public List<BuilderScrollZoneData> zones = [];

    BuilderScrollZoneData? lastZone, currentZone;

    /// <summary>From the camera to the point on the ground that it looks at.</summary>
    Vector3 cameraOffset;

    static Transform CameraRoot => BuilderController.Instance!.CameraRoot;

    /// <summary>Clamps a position of the camera, which looks as it does now. Without zones nothing is clamped.</summary>
    public Vector3 ClampInside(Vector3 worldPosition) => ClampInside(worldPosition, CameraRoot.Forward);

    /// <summary>The same for a camera that will look in another direction when it gets there.</summary>
    public Vector3 ClampInside(Vector3 worldPosition, Vector3 forward)
    {
        UpdateCameraOffset(worldPosition, forward);
        lastZone = currentZone ?? lastZone;
        var point = GroundPointOf(worldPosition);
        currentZone = FindZone(point);
        if (currentZone != null || zones.Count == 0) return worldPosition;
        currentZone = lastZone ?? NearestZone(point)!;
        var shift = Vector2.Clamp(point, currentZone.Min, currentZone.Max) - point;
        return worldPosition + new Vector3(shift.X, 0, shift.Y);
    }

    public void UpdateCameraOffset() => UpdateCameraOffset(CameraRoot.Position, CameraRoot.Forward);

    public void UpdateCurrentZone() => currentZone = FindZone(GroundPointOf(CameraRoot.Position));

    protected override void OnEnabled() => UpdateCameraOffset();

    protected override void OnStarted()
    {
        UpdateCameraOffset();
        UpdateCurrentZone();
        currentZone ??= NearestZone(GroundPointOf(CameraRoot.Position));
    }

    void UpdateCameraOffset(Vector3 position, Vector3 forward)
    {
        if (new Ray(position, forward).AtHeight(Transform.Position.Y) is { } ground) cameraOffset = ground - position;
    }

    Vector2 GroundPointOf(Vector3 cameraPosition) => new(cameraPosition.X + cameraOffset.X, cameraPosition.Z + cameraOffset.Z);

    BuilderScrollZoneData? FindZone(Vector2 point)
    {
        foreach (var zone in zones) if (zone.Contains(point)) return zone;
        return null;
    }

    BuilderScrollZoneData? NearestZone(Vector2 point) => zones.MinBy(zone => Vector2.DistanceSquared(zone.centerOffset, point));
}
