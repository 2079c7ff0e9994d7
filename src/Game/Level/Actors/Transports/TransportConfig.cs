using Engine;

namespace Gameplay.Movable;

/// <summary>The tuning of a transport's ride.</summary>
[Authored]
public sealed class TransportConfig : MovableObjectConfig
{
    /// <summary>Metres per second, before the multipliers of the road and the A/B data.</summary>
    public float MovementSpeed = 2;

    /// <summary>Whether its speed varies with the slope, by the curve of acceleration over the tilt in degrees.</summary>
    public bool UsesAdvancedMovement = true;
    public float MaxAdditionalSpeed = 1, MaxAcceleration = 1, StartAcceleration;
    public Curve AccelerationCurve = Curve.Line(-MovableObject.MaxAngleDelta, 0, MovableObject.MaxAngleDelta, 0);

    /// <summary>Whether it advances only while it is in the air.</summary>
    public bool UsesJumpMovement;

    /// <summary>Whether its speed is multiplied by the rider's <c>FootsSpeedMultiplier</c>.</summary>
    public bool UsesCharMultiplier;

    public bool ProducesDespawnVfx;
    public bool PlaysMovementSound = true, UsesMagicSound;

    /// <summary>Whether it presses with a constant amplitude instead of a wave.</summary>
    public bool MakesConstantPressure;

    /// <summary>Radians per second of the wave in which any other transport presses.</summary>
    public float PressureWaveAngleSpeed = 1;
}
