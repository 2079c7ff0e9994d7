namespace Engine.Animation;

/// <summary>A state of an animator, which plays one clip.</summary>
public sealed class AnimatorState
{
    public required string Name { get; init; }

    public required Clip Clip { get; init; }

    public IReadOnlyList<string> Tags { get; init; } = [];

    /// <summary>The names of the <see cref="StateBehaviour"/> classes that each animator instantiates for this state.</summary>
    public IReadOnlyList<string> Behaviours { get; init; } = [];

    /// <summary>The name of the parameter that holds the normalized start time (0 to 1), or null.</summary>
    public string? Offset { get; init; }

    /// <summary>The name of the parameter that holds the playback speed, or null.</summary>
    public string? Rate { get; init; }

    public bool Has(string tag)
    {
        for (int i = 0; i < Tags.Count; i++) if (Tags[i] == tag) return true;
        return false;
    }
}
