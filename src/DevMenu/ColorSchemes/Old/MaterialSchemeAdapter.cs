using Engine;
using Engine.Rendering;

namespace ColorSchemeEditor;

/// <summary>The access to named colour properties of a material.</summary>
public class MaterialSchemeAdapter : SchemeAdapter
{
    public string[] shaderProperties = [];

    public string[] ShaderProperties => shaderProperties;

    public override int ColorsCount => shaderProperties.Length;

    public override void SetColor(EngineObject? target, Color[] colors)
    {
        if (target is not Material material) return;
        foreach (var (property, color) in shaderProperties.Zip(colors)) material.SetColor(property, color);
    }

    public override Color[]? GetColor(EngineObject? target) =>
        target is Material material ? Array.ConvertAll(shaderProperties, material.GetColor) : null;

    public override string GetColorFieldNameByIndex(int index) => shaderProperties.ElementAtOrDefault(index) ?? "";
}
