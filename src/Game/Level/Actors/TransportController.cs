using Engine;
using Gameplay.Construction;

namespace Gameplay.Character;

/// <summary>Carries the hero over the road.</summary>
public sealed class TransportController : Component
{
    public enum State { None, Idle, Movement, InterStage, Win, Fall, Stop }

    public enum StartPoint { StageStart, StageFinish }

    public State CurrentState { get; private set; }

    /// <summary>Metres from the start of the road.</summary>
    public float Position { get; private set; }

    public bool HasReachedFinal { get; private set; }

    /// <summary>Places it for a sub-level.</summary>
    public void Init(ConstructionStage stage, CharController character, StartPoint startPoint, SceneObject? waterPrefabVfx) { }

    public void StartMovement() { }

    /// <summary>Lets the hero get off and is gone. True if that shows an effect.</summary>
    public bool Despawn() => false;
}
