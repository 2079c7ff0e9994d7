using Engine;
using Gameplay.Character;

namespace Gameplay.Construction;

/// <summary>The properties of a transport and its rider that decide the load on a bridge.</summary>
/// <param name="Speed">Units a second while it moves, before the road's speed coefficient.</param>
/// <param name="Tread">Its pressure amplitude: 0 rolls, 1 stamps.</param>
/// <param name="Hop">Null for a transport that moves all the time.</param>
public readonly record struct RideStyle(float Speed, float Tread = 0, RideStyle.HopTimes? Hop = null)
{
    /// <summary>The seconds of one hop, and the moments within it between which the transport advances.</summary>
    public readonly record struct HopTimes(float Length, float TakeOff, float Landing);

    /// <summary>The different styles of all transports with all skins. Read once in a process, since content doesn't change.</summary>
    public static IReadOnlyList<RideStyle> OfAllTransports => field ??=
    [
        .. Assets.In("transports").SelectMany(static _ => Assets.In("skins"), static (transport, skin) =>
            Of(Assets.Load<TransportController>(transport)!, Assets.Load<CharController>(skin)!)).Distinct(),
    ];

    /// <summary>Whether it advances, so many seconds into the ride.</summary>
    public bool IsMovingAt(float seconds) =>
        Hop is not { } hop || seconds % hop.Length is var time && time >= hop.TakeOff && time < hop.Landing;

    public override string ToString() => $"{(Hop == null ? "" : "hopping ")}at speed {Speed:0.0}, tread {Tread}";

    static RideStyle Of(TransportController transport, CharController rider)
    {
        var config = transport.config;
        float speed = config.MovementSpeed * Env.Instance.ABTestData.characterSpeedMultiplier;
        return new(
            config.UsesCharMultiplier ? speed * rider.FootsSpeedMultiplier : speed,
            config.MakesConstantPressure ? config.PressureConstantAmplitude : 0,
            config.UsesJumpMovement ? HopOf(transport) : null);
    }

    /// <summary>The events of its movement clip tell when it is in the air.</summary>
    static HopTimes HopOf(TransportController transport)
    {
        var clip = transport.transportAnimator!.Controller!.Find("Movement")!.Clip;
        return new(clip.Length, TimeOf(nameof(transport.EnableMovementInternal)), TimeOf(nameof(transport.DisableMovementInternal)));

        float TimeOf(string call) => clip.Events.Last(clipEvent => clipEvent.Name == call).Time;
    }
}
