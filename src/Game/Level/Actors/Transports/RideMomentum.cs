using Gameplay.Movable;

namespace Gameplay.Character;

/// <summary>The speed that a transport with advanced movement gains downhill and loses uphill.</summary>
sealed class RideMomentum
{
    /// <summary>The fraction of the acceleration that is kept from one physics step to the next.</summary>
    const float AccelerationDecay = .75f;

    float acceleration;

    /// <summary>Metres per second, on top of the transport's own speed.</summary>
    public float AdditionalSpeed { get; private set; }

    public void Start(TransportConfig config)
    {
        AdditionalSpeed = 0;
        acceleration = config.StartAcceleration;
    }

    /// <summary>Advances by one physics step on a slope, in degrees.</summary>
    public void Step(TransportConfig config, float slope)
    {
        AdditionalSpeed = Math.Clamp(AdditionalSpeed + acceleration, -config.MaxAdditionalSpeed, config.MaxAdditionalSpeed);
        acceleration = acceleration * AccelerationDecay + config.AccelerationCurve.Evaluate(slope);
        acceleration = Math.Clamp(acceleration, -config.MaxAcceleration, config.MaxAcceleration);
    }
}
