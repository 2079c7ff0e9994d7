using Engine;

namespace Gameplay.Character;

/// <summary>
/// The take-off and landing events of a jumping transport, which advances only in between. An animator raises a clip's events once a
/// frame; these are raised in physics steps, so that a hop loads the bridge alike at any frame rate.
/// </summary>
public sealed class TransportAnimationEvents : Component
{
    HopTimes hop;
    int steps;

    public TransportController? Controller { get; set; }

    /// <summary>The ride begins, and with it the first hop.</summary>
    public void Restart()
    {
        hop = HopTimes.Of(Controller!);
        steps = 0;
    }

    /// <summary>Advances by one physics step of the ride.</summary>
    public void Step()
    {
        steps++;
        if (hop.IsInAirAt(steps)) EnableMovementInternal();
        else DisableMovementInternal();
    }

    public void EnableMovementInternal() => Controller?.EnableMovementInternal();

    public void DisableMovementInternal() => Controller?.DisableMovementInternal();
}
