using Engine;
using Engine.Rendering;

/// <summary>
/// A binding of an optional override to one colour property of a material. Without the override the original colour is restored.
/// </summary>
public sealed class CheatOverridedHelperColor
{
    readonly string fieldName;
    readonly Color defaultColor;
    readonly Func<Color?> getColor;

    public CheatOverridedHelperColor(Material material, string fieldName, Func<Color?> getColorFunction)
    {
        Material = material;
        this.fieldName = fieldName;
        getColor = getColorFunction;
        defaultColor = material.GetColor(fieldName);
        UpdateSelf();
    }

    public Material Material { get; }

    public void UpdateSelf() => Material.SetColor(fieldName, getColor() ?? defaultColor);
}
