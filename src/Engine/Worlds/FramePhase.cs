namespace Engine;

/// <summary>
/// The phases of a frame, in order. Components are called in the phases that have a hook; engine systems subscribe with
/// <see cref="World.At"/> and run after the components, in subscription order.
/// </summary>
public enum FramePhase
{
    /// <summary>Pointer and key events are dispatched.</summary>
    Input,
    /// <summary>Once per fixed step: <see cref="Component.OnPhysicsStep"/>, then the simulation, then contact callbacks.</summary>
    PhysicsStep,
    /// <summary><see cref="Component.OnFrame"/>.</summary>
    Frame,
    /// <summary>Coroutines advance.</summary>
    Routines,
    /// <summary>Callbacks posted to the main thread, and await continuations.</summary>
    Posted,
    /// <summary>Tweens, then animators.</summary>
    Animation,
    /// <summary><see cref="Component.OnLateFrame"/>, then UI layout.</summary>
    Late,
    /// <summary>Pending destructions and scene loads are carried out.</summary>
    Destruction,
}
