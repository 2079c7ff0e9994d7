using Engine;

namespace ColorSchemeEditor;

/// <summary>One set of colours of a scheme. It holds at least as many as the scheme's access counts; they start white.</summary>
[Authored]
public sealed class ColorSchemePreset(int colorsNumber)
{
    public string PresetAlias = "";
    public Color[] Colors = [.. Enumerable.Repeat(Color.White, colorsNumber)];
    public Gradient? Gradient = new((0, Color.White));

    /// <summary>For authoring tools only.</summary>
    public bool IsFolded;
}
