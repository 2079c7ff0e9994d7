using Engine;

namespace Gameplay.Character;

/// <summary>Receiver of a jumping transport's take-off and landing events; it advances only in between.</summary>
public sealed class TransportAnimationEvents : Component
{
    public TransportController? Controller { get; set; }

    public void EnableMovementInternal() => Controller?.EnableMovementInternal();

    public void DisableMovementInternal() => Controller?.DisableMovementInternal();
}
