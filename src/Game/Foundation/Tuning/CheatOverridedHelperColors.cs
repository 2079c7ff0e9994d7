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

/// <summary>Override bindings for several colour properties of one material.</summary>
public sealed class CheatOverridedHelperColors
{
    readonly CheatOverridedHelperColor[] colors;

    public CheatOverridedHelperColors(Material material, string fieldName, Func<Color?> colorGetter)
        : this(material, new Dictionary<string, Func<Color?>> { [fieldName] = colorGetter }) { }

    public CheatOverridedHelperColors(Material material, IReadOnlyDictionary<string, Func<Color?>> fields)
    {
        Material = material;
        colors = [.. fields.Select(field => new CheatOverridedHelperColor(material, field.Key, field.Value))];
    }

    public Material Material { get; }

    public void UpdateSelf()
    {
        foreach (var color in colors) color.UpdateSelf();
    }
}
