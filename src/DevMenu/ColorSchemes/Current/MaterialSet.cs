using Engine;
using Engine.Rendering;

namespace UaMenu.ColorSchemeEditor;

/// <summary>A material, and its colour property for each parameter of a target.</summary>
[Authored]
public sealed class MaterialAdapter
{
    public Material? material;
    public List<string> shaderParams = [];
}

/// <summary>Materials that are coloured together.</summary>
[Authored]
public sealed class MaterialSet
{
    public List<MaterialAdapter> adapters = [];

    /// <summary>A display name for each parameter; may be null or empty.</summary>
    public List<string?> displayParams = [];

    /// <summary>The display names, with the first property name in place of each missing one.</summary>
    public List<string> DisplayNames =>
    [
        .. displayParams.Select((name, index) => adapters.Select(adapter => adapter.shaderParams.ElementAtOrDefault(index))
            .Prepend(name).FirstOrDefault(candidate => !string.IsNullOrEmpty(candidate)) ?? ""),
    ];

    public Material[] Materials => [.. adapters.Select(adapter => adapter.material).Where(material => material != null)!];

    /// <summary>Fits the parameters, and with them the scheme's presets, to the adapter with the most property names.</summary>
    public void RecalculateDisplayParams(ColorScheme colorScheme, Target target)
    {
        int count = adapters.Select(adapter => adapter.shaderParams.Count).DefaultIfEmpty(0).Max();
        while (displayParams.Count < count)
        {
            displayParams.Add("");
            colorScheme.AddParamToTarget(target);
        }
        while (displayParams.Count > count)
        {
            displayParams.RemoveAt(displayParams.Count - 1);
            colorScheme.RemoveParamFromTarget(target);
        }
    }
}
