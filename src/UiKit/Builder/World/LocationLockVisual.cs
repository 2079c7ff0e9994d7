using Engine;

namespace Modules.UiKit.Builder;

/// <summary>A locked location's bobbing icon and stand-in terrain. It sits beside a <see cref="LocationController"/>.</summary>
public class LocationLockVisual : Component
{
    const float BobHeight = 1, DistanceFromCamera = 7;

    // In seconds.
    const float BobTime = 1, FlightTime = .4f, VfxLifetime = 3;

    [Authored] public Transform buildingIconTransform = null!;

    /// <summary>The ground while the location is locked.</summary>
    [Authored] public SceneObject? terrainRoot;

    /// <summary>The ground once it is open.</summary>
    [Authored] public SceneObject[] earthStaticRoots = [];

    Vector3 savedBuildingIconLocalPosition;
    Quaternion savedBuildingIconLocalRotation;

    public void SetLockedImmediately(bool isLocked)
    {
        Tweens.Kill(this);
        ShowLocked(isLocked);
        var icon = buildingIconTransform;
        icon.LocalPosition = savedBuildingIconLocalPosition;
        icon.LocalRotation = savedBuildingIconLocalRotation;
        icon.LocalScale = Vector3.One;
        if (!isLocked) return;
        float restY = savedBuildingIconLocalPosition.Y;
        new Sequence().Looped().WithId(this)
            .Append(icon.LocalMoveYTo(restY + BobHeight, BobTime))
            .Append(icon.LocalMoveYTo(restY, BobTime));
    }

    /// <summary>The icon flies at the camera and back, and the ground changes as it lands.</summary>
    public Sequence UnlockAnimated()
    {
        Tweens.Kill(this);
        var world = BuilderController.Instance!;
        var camera = world.CameraRoot;
        var icon = buildingIconTransform;
        return new Sequence().WithId(this)
            .Append(icon.MoveTo(camera.Position + camera.Forward * DistanceFromCamera, FlightTime).Eased(Ease.OutCubic))
            .Join(icon.RotateTo(camera.Angles, FlightTime).Eased(Ease.OutCubic))
            .Append(icon.LocalMoveTo(savedBuildingIconLocalPosition, FlightTime).Eased(Ease.InCubic))
            .Join(icon.LocalRotateTo(Euler.ToAngles(savedBuildingIconLocalRotation), FlightTime).Eased(Ease.InCubic))
            .Join(icon.ScaleTo(0, FlightTime))
            .Call(() =>
            {
                ShowLocked(false);
                Destroy(Instantiate(world.LocationUnlockVfx, Transform), VfxLifetime);
            });
    }

    public void SetTerrainActive(bool isActive) => terrainRoot?.SetActive(isActive);

    public void SetStaticRootsActive(bool isActive)
    {
        foreach (var root in earthStaticRoots) root.SetActive(isActive);
    }

    protected override void OnCreated()
    {
        savedBuildingIconLocalPosition = buildingIconTransform.LocalPosition;
        savedBuildingIconLocalRotation = buildingIconTransform.LocalRotation;
    }

    protected override void OnDestroyed() => Tweens.Kill(this);

    void ShowLocked(bool isLocked)
    {
        SetTerrainActive(isLocked);
        SetStaticRootsActive(!isLocked);
        buildingIconTransform.SceneObject.SetActive(isLocked);
    }
}
