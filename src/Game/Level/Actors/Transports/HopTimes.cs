using Engine;

namespace Gameplay.Character;

/// <summary>
/// The rhythm of a jumping transport, from its movement clip: the seconds of one hop, and the moments within it between which the
/// transport advances.
/// </summary>
public readonly record struct HopTimes(float Length, float TakeOff, float Landing)
{
    /// <summary>The events of the movement clip tell when it is in the air.</summary>
    public static HopTimes Of(TransportController transport)
    {
        var clip = transport.transportAnimator!.Controller!.Find("Movement")!.Clip;
        return new(clip.Length, TimeOf(nameof(transport.EnableMovementInternal)), TimeOf(nameof(transport.DisableMovementInternal)));

        float TimeOf(string name) => clip.Events.Single(clipEvent => clipEvent.Name == name).Time;
    }

    /// <summary>Whether it is in the air during a physics step of the ride, counted from 1.</summary>
    public bool IsInAirAt(int step)
    {
        // Half a step off its edge, which may be the moment of an event: rounding would put that on either side.
        float time = (step + .5f) * Time.PhysicsStep % Length;
        return time >= TakeOff && time < Landing;
    }
}
