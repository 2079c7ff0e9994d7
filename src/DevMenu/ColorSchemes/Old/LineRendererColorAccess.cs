using Engine;
using Engine.Rendering;

namespace ColorSchemeEditor;

/// <summary>The access to a line: its start and end colour, which are the two ends of its gradient.</summary>
public sealed class LineRendererColorAccess : IColorAccess
{
    public bool IsGradientApplicable => true;
    public int ColorsCount => 2;

    /// <summary>Keeps the gradient's keys between the ends. With one colour only the start changes.</summary>
    public void SetColor(EngineObject? target, Color[] colors)
    {
        if (target is not LineRenderer line || colors.Length == 0) return;
        var end = colors.Length > 1 ? colors[1] : line.EndColor;
        line.Colors = new([(0, colors[0]), .. line.Colors.Keys.Where(key => key.At is > 0 and < 1), (1, end)]);
    }

    public Color[]? GetColor(EngineObject? target) => target is LineRenderer line ? [line.StartColor, line.EndColor] : null;

    public string GetColorFieldNameByIndex(int index) => index == 0 ? "StartColor" : "EndColor";

    public void SetGradient(EngineObject? target, Gradient? gradient)
    {
        if (target is LineRenderer line && gradient != null) line.Colors = gradient;
    }

    public Gradient? GetGradient(EngineObject? target) => (target as LineRenderer)?.Colors;
}
