namespace Engine.Sound.Synthesis;

/// <summary>The target loudness of a class of sounds, which balances them without manual mixing.</summary>
sealed class LoudnessClass(RecipeBlock block)
{
    public float Target { get; } = block.Settings.Number("loudness", -20);

    /// <summary>Steady sounds are measured over their whole length, short ones over their loudest fifth of a second.</summary>
    public bool Steady { get; } = block.Settings.OneOf("measured", "peak", "whole") == "whole";
}
