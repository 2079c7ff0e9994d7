namespace Engine;

/// <summary>
/// The order of a frame. Components are called in the phases with a hook; the engine's own systems join a phase with
/// <see cref="World.At"/> and run in the order in which they joined, after the components.
/// </summary>
public enum FramePhase
{
    /// <summary>Pointers and keys reach their receivers.</summary>
    Input,
    /// <summary>
    /// Each fixed step of game time: <see cref="Component.OnPhysicsStep"/>, then the bodies move, then contacts are told.
    /// </summary>
    PhysicsStep,
    /// <summary><see cref="Component.OnFrame"/>.</summary>
    Frame,
    /// <summary>Routines take their next step.</summary>
    Routines,
    /// <summary>Calls that were posted to the main thread, and awaits that go on.</summary>
    Posted,
    /// <summary>Tweens, then animators.</summary>
    Animation,
    /// <summary><see cref="Component.OnLateFrame"/>, then the layout of the interface.</summary>
    Late,
    /// <summary>What was destroyed ends now, and asked-for scenes take over.</summary>
    Destruction,
}
