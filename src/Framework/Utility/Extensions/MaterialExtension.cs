using Engine.Rendering;

/// <summary>The lightmap or ambient-occlusion texture of a material, under whichever of the two names its shader uses.</summary>
public static class MaterialExtension
{
    public const string LIGHTMAP_KEY = "_Lightmap";
    public const string AO_KEY = "_AO";

    public static bool IsAOMaterial(this Material material) => material.Has(AO_KEY);

    public static Texture? GetLightmapTexture(this Material material) => KeyOf(material) is { } key ? material.GetTexture(key) : null;

    public static void SetLightmapTexture(this Material material, Texture? texture)
    {
        if (KeyOf(material) is { } key) material.SetTexture(key, texture);
    }

    static string? KeyOf(Material material) => material.Has(LIGHTMAP_KEY) ? LIGHTMAP_KEY : material.IsAOMaterial() ? AO_KEY : null;
}
