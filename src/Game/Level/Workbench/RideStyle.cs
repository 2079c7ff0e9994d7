using Engine;
using Gameplay.Character;

namespace Gameplay.Construction;

/// <summary>The properties of a transport and its rider that decide the load on a bridge.</summary>
/// <param name="Speed">Units a second while it moves, before the road's speed coefficient.</param>
/// <param name="Tread">Its pressure amplitude: 0 rolls, 1 stamps.</param>
/// <param name="Hop">Null for a transport that moves all the time.</param>
public readonly record struct RideStyle(float Speed, float Tread = 0, HopTimes? Hop = null)
{
    /// <summary>The different styles of all transports with all skins. Read once in a process, since content doesn't change.</summary>
    public static IReadOnlyList<RideStyle> OfAllTransports => field ??=
    [
        .. Assets.In("transports").SelectMany(static _ => Assets.In("skins"), static (transport, skin) =>
            Of(Assets.Load<TransportController>(transport)!, Assets.Load<CharController>(skin)!)).Distinct(),
    ];

    /// <summary>Whether it advances in a physics step of the ride, counted from 1.</summary>
    public bool IsMovingAt(int step) => Hop?.IsInAirAt(step) ?? true;

    public override string ToString() => $"{(Hop == null ? "" : "hopping ")}at speed {Speed:0.0}, tread {Tread}";

    static RideStyle Of(TransportController transport, CharController rider)
    {
        var config = transport.config;
        float speed = config.MovementSpeed * Env.Instance.ABTestData.characterSpeedMultiplier;
        return new(
            config.UsesCharMultiplier ? speed * rider.FootsSpeedMultiplier : speed,
            config.MakesConstantPressure ? config.PressureConstantAmplitude : 0,
            config.UsesJumpMovement ? HopTimes.Of(transport) : null);
    }
}
