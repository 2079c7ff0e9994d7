namespace Engine.Animation;

/// <summary>
/// An animation state machine: states and transitions, parsed by <see cref="ControllerReader"/>. Many animators share one
/// controller.
/// </summary>
public sealed class AnimatorController : EngineObject
{
    public required IReadOnlyList<AnimatorState> States { get; init; }

    internal Transition[] Transitions { get; init; } = [];

    /// <summary>The names of all triggers, in file order.</summary>
    public IReadOnlyList<string> Triggers { get; init; } = [];

    /// <summary>The start state, which is the first one.</summary>
    public AnimatorState Start => States[0];

    public AnimatorState? Find(string name)
    {
        foreach (var state in States) if (state.Name == name) return state;
        return null;
    }
}

/// <summary>A transition between animator states.</summary>
/// <param name="From">The source state; null for any state.</param>
/// <param name="To">The destination state.</param>
/// <param name="Trigger">The id of the trigger that it consumes; null if it fires as soon as its conditions hold.</param>
/// <param name="AtEnd">Whether it waits for the clip's end; for a loop, the end of the first cycle.</param>
/// <param name="Again">Whether it may re-enter the current state.</param>
/// <param name="Fade">The cross-fade duration in seconds.</param>
/// <param name="Conditions">The conditions, all of which must hold.</param>
sealed record Transition(AnimatorState? From, AnimatorState To, int? Trigger, bool AtEnd, bool Again, float Fade, Condition[] Conditions);

/// <summary>A comparison of a parameter with a constant; flags are 0 or 1.</summary>
readonly record struct Condition(int Parameter, char Sign, float Value)
{
    public bool Holds(float now) => Sign switch
    {
        '<' => now < Value,
        '>' => now > Value,
        '!' => now != Value,
        _ => now == Value,
    };
}
