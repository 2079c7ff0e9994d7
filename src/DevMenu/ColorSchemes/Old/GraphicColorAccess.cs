using Engine;
using Engine.Interface;

namespace ColorSchemeEditor;

/// <summary>Base of the accesses to the one colour of a graphic. An empty array sets the all-zero colour.</summary>
public abstract class GraphicColorAccess : IColorAccess
{
    public bool IsGradientApplicable => false;
    public int ColorsCount => 1;

    public void SetColor(EngineObject? target, Color[] colors) => AsGraphic(target)?.Color = colors.FirstOrDefault();

    public Color[]? GetColor(EngineObject? target) => AsGraphic(target) is { } graphic ? [graphic.Color] : null;

    public string GetColorFieldNameByIndex(int index) => "Color";

    public void SetGradient(EngineObject? target, Gradient? gradient) { }

    public Gradient? GetGradient(EngineObject? target) => null;

    /// <summary>Null for a target of another kind.</summary>
    protected abstract Graphic? AsGraphic(EngineObject? target);
}

public sealed class UiImageColorAccess : GraphicColorAccess
{
    protected override Graphic? AsGraphic(EngineObject? target) => target as Image;
}

/// <summary>For a label without markup.</summary>
public sealed class TextMeshColorAccess : GraphicColorAccess
{
    protected override Graphic? AsGraphic(EngineObject? target) => target is Label { IsPlain: true } label ? label : null;
}

/// <summary>For a label with markup.</summary>
public sealed class RichTextColorAccess : GraphicColorAccess
{
    protected override Graphic? AsGraphic(EngineObject? target) => target is Label { IsPlain: false } label ? label : null;
}
