using Engine;

namespace Gameplay.Movable;

/// <summary>How a transport rides.</summary>
[Authored]
public sealed class TransportConfig : MovableObjectConfig
{
    /// <summary>Units a second, before the state of the road is counted in.</summary>
    public float MovementSpeed = 2;

    /// <summary>Gathers speed downhill and loses it uphill, as the curve says for each angle.</summary>
    public bool UsesAdvancedMovement = true;
    public float MaxAdditionalSpeed = 1, MaxAcceleration = 1, StartAcceleration;
    public Curve AccelerationCurve = Curve.Line(-MovableObject.MaxAngleDelta, 0, MovableObject.MaxAngleDelta, 0);

    /// <summary>Only gets on while it is in the air.</summary>
    public bool UsesJumpMovement;

    /// <summary>As fast as the rider's feet.</summary>
    public bool UsesCharMultiplier;

    public bool ProducesDespawnVfx;
    public bool PlaysMovementSound = true, UsesMagicSound;

    /// <summary>Treads all the time instead of rolling.</summary>
    public bool MakesConstantPressure;

    /// <summary>Radians per second of the wave in which any other transport presses.</summary>
    public float PressureWaveAngleSpeed = 1;
}
