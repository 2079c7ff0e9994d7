using Engine;

namespace Gameplay.Movable;

/// <summary>How something that moves along a road stands on it.</summary>
[Authored]
public class MovableObjectConfig
{
    /// <summary>Its body never tilts.</summary>
    public bool IgnoresAngle;

    /// <summary>Its model has one pose for level ground and one for slopes.</summary>
    public bool ChangesVisualAngle;

    /// <summary>Height above the road.</summary>
    public float VerticalOffset = .25f;

    /// <summary>How fast it tilts, in degrees a second.</summary>
    public float AngleSpeed = 20;

    /// <summary>From how many degrees on a road counts as a slope, and how fast the model changes its pose.</summary>
    public float VisualAngleChangeThreshold = 1.2f, VisualAngleSpeed = 70;

    public Vector3 FlatSurfaceAngle, NonFlatSurfaceAngle;

    /// <summary>How hard it treads: 0 rolls, 1 stamps.</summary>
    public float PressureConstantAmplitude = .75f;
}
