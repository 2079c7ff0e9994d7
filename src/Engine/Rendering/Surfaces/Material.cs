using System.Collections.Concurrent;

namespace Engine.Rendering;

public enum Blend { Normal, Add, Multiply, None }

/// <summary>A shader with values for its named colours, floats and textures. Unset properties have the shader's default.</summary>
public sealed class Material : EngineObject
{
    static readonly int colorId = MaterialProperty.IdOf("_Color"), mainTextureId = MaterialProperty.IdOf("_MainTex");

    static readonly PerWorld<Dictionary<(Texture, Blend), Material>> unlitCache = new(() => []);

    (int Id, Vector4 Value)[] values;
    (int Id, Texture? Texture)[] textures;
    int valueCount, textureCount;

    public Material(Shader shader, string name = "")
    {
        Shader = shader;
        Name = name;
        values = [];
        textures = [];
    }

    /// <summary>Creates an independent copy.</summary>
    public Material(Material original)
    {
        Shader = original.Shader;
        Name = original.Name;
        Blend = original.Blend;
        Outline = original.Outline;
        Halo = original.Halo;
        IsDepthTested = original.IsDepthTested;
        values = [.. original.values];
        valueCount = original.valueCount;
        textures = [.. original.textures];
        textureCount = original.textureCount;
    }

    /// <summary>The cached unlit material for a texture and blend mode. Quads that share a material are batched.</summary>
    public static Material Of(Texture texture, Blend blend = Blend.Normal)
    {
        if (unlitCache.Value.TryGetValue((texture, blend), out var known)) return known;
        return unlitCache.Value[(texture, blend)] = new(Shader.Flat, texture.Name) { Texture = texture, Blend = blend };
    }

    public Shader Shader { get; set; }

    public Blend Blend { get; set; }

    /// <summary>The outline width of opaque meshes, in pixels of a screen 1280 high.</summary>
    public float Outline { get; set; }

    /// <summary>Whether a light halo surrounds the outline, for objects that the player holds.</summary>
    public bool Halo { get; set; }

    /// <summary>Whether a non-opaque renderable is depth-tested against opaque geometry, regardless of sorting order.</summary>
    public bool IsDepthTested { get; set; }

    /// <summary>The main colour, the property "_Color".</summary>
    public Color Color
    {
        get => GetColor("_Color");
        set => Set(colorId, (Vector4)value);
    }

    /// <summary>The main texture, the property "_MainTex"; or null.</summary>
    public Texture? Texture
    {
        get => GetTexture("_MainTex");
        set => Set(mainTextureId, value);
    }

    public bool Has(string property) => Shader.Has(property);

    public Color GetColor(string property) => (Color)GetVector(property);

    public float GetFloat(string property) => GetVector(property).X;

    public Vector4 GetVector(string property)
    {
        int id = MaterialProperty.IdOf(property);
        for (int i = 0; i < valueCount; i++) if (values[i].Id == id) return values[i].Value;
        foreach (var declared in Shader.Properties) if (declared.Id == id) return declared.Default;
        return default;
    }

    public Texture? GetTexture(string property) => Find(MaterialProperty.IdOf(property));

    public void SetColor(string property, Color value) => Set(MaterialProperty.IdOf(property), (Vector4)value);

    public void SetFloat(string property, float value) => Set(MaterialProperty.IdOf(property), new Vector4(value, 0, 0, 0));

    public void SetVector(string property, Vector4 value) => Set(MaterialProperty.IdOf(property), value);

    public void SetTexture(string property, Texture? value) => Set(MaterialProperty.IdOf(property), value);

    internal override EngineObject MakeCopy() => new Material(this);

    internal Vector4 Value(ShaderProperty property)
    {
        for (int i = 0; i < valueCount; i++) if (values[i].Id == property.Id) return values[i].Value;
        return property.Default;
    }

    internal Texture? Find(int id)
    {
        for (int i = 0; i < textureCount; i++) if (textures[i].Id == id) return textures[i].Texture;
        return null;
    }

    /// <summary>A counter that increases with every change.</summary>
    internal int Version { get; private set; }

    void Set(int id, Vector4 value)
    {
        Version++;
        int at = 0;
        while (at < valueCount && values[at].Id != id) at++;
        if (at == values.Length) Array.Resize(ref values, Math.Max(4, at * 2));
        values[at] = (id, value);
        if (at == valueCount) valueCount++;
    }

    void Set(int id, Texture? texture)
    {
        Version++;
        int at = 0;
        while (at < textureCount && textures[at].Id != id) at++;
        if (at == textures.Length) Array.Resize(ref textures, Math.Max(2, at * 2));
        textures[at] = (id, texture);
        if (at == textureCount) textureCount++;
    }
}

/// <summary>Integer ids for property names, to avoid string comparisons while drawing.</summary>
static class MaterialProperty
{
    static readonly ConcurrentDictionary<string, int> ids = new();
    static int last;

    public static int IdOf(string name) => ids.GetOrAdd(name, static _ => Interlocked.Increment(ref last));
}
