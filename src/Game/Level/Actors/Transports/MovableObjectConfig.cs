using Engine;

namespace Gameplay.Movable;

/// <summary>The tuning of how a vehicle stands on the road.</summary>
[Authored]
public class MovableObjectConfig
{
    /// <summary>Its body never tilts.</summary>
    public bool IgnoresAngle;

    /// <summary>Its model has one pose for level ground and one for slopes.</summary>
    public bool ChangesVisualAngle;

    /// <summary>Height above the road.</summary>
    public float VerticalOffset = .25f;

    /// <summary>The tilt's speed, in degrees per second.</summary>
    public float AngleSpeed = 20;

    /// <summary>The tilt in degrees from which the sloped pose is used, and the pose's speed in degrees per second.</summary>
    public float VisualAngleChangeThreshold = 1.2f, VisualAngleSpeed = 70;

    public Vector3 FlatSurfaceAngle, NonFlatSurfaceAngle;

    /// <summary>The amplitude of a constant pressure on the road: 0 rolls, 1 stamps.</summary>
    public float PressureConstantAmplitude = .75f;
}
