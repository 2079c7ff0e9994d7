using Engine;

namespace Gameplay.Character;

/// <summary>Called by the clips of a transport that jumps: it only gets on while it is in the air.</summary>
public sealed class TransportAnimationEvents : Component
{
    public TransportController? Controller { get; set; }

    public void EnableMovementInternal() => Controller?.EnableMovementInternal();

    public void DisableMovementInternal() => Controller?.DisableMovementInternal();
}
