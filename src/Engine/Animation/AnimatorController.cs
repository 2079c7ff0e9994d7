namespace Engine.Animation;

/// <summary>
/// The states of an animator and the ways between them, read from text by <see cref="ControllerReader"/>. One
/// controller serves many animators.
/// </summary>
public sealed class AnimatorController : EngineObject
{
    public required IReadOnlyList<AnimatorState> States { get; init; }

    internal Transition[] Transitions { get; init; } = [];

    /// <summary>Names of all triggers, in the order of the file.</summary>
    public IReadOnlyList<string> Triggers { get; init; } = [];

    /// <summary>The first state is where an animator begins.</summary>
    public AnimatorState Start => States[0];

    public AnimatorState? Find(string name)
    {
        foreach (var state in States) if (state.Name == name) return state;
        return null;
    }
}

/// <summary>A state plays one clip.</summary>
public sealed class AnimatorState
{
    public required string Name { get; init; }

    public required Clip Clip { get; init; }

    public IReadOnlyList<string> Tags { get; init; } = [];

    /// <summary>Classes derived from <see cref="StateBehaviour"/> that each animator makes for itself.</summary>
    public IReadOnlyList<string> Behaviours { get; init; } = [];

    /// <summary>A number that says how far into the clip to begin, from 0 to 1.</summary>
    public string? Offset { get; init; }

    /// <summary>A number that sets the tempo.</summary>
    public string? Rate { get; init; }

    public bool Has(string tag)
    {
        for (int i = 0; i < Tags.Count; i++) if (Tags[i] == tag) return true;
        return false;
    }
}

/// <summary>One way to another state.</summary>
/// <param name="From">None for every state.</param>
/// <param name="To">Where it leads.</param>
/// <param name="Trigger">What sets it off; without one, it is taken as soon as the rest holds.</param>
/// <param name="AtEnd">Only when the clip is over; a loop has an end each round.</param>
/// <param name="Again">Also from the state that it leads to.</param>
/// <param name="Fade">Seconds of cross-fade.</param>
/// <param name="Conditions">All must hold.</param>
sealed record Transition(AnimatorState? From, AnimatorState To, int? Trigger, bool AtEnd, bool Again, float Fade, Condition[] Conditions);

/// <summary>Compares a parameter; flags are 0 and 1.</summary>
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
