namespace Engine.Sound.Synthesis;

/// <summary>How loud the sounds of one class are, so that they sit together without a mixing desk.</summary>
sealed class LoudnessClass(RecipeBlock block)
{
    public string Name => block.Name;
    public float Target { get; } = block.Settings.Number("loudness", -20);

    /// <summary>Steady sounds are measured over their whole length, short ones over their loudest fifth of a second.</summary>
    public bool Steady { get; } = block.Settings.Word("measured", "peak") == "whole";
}
