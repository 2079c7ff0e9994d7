using Engine;
using Engine.Rendering;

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
