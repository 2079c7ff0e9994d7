using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using System.Text.RegularExpressions;

namespace Engine.Rendering;

/// <summary>
/// A GLSL shader, compiled when first drawn. Uniforms whose names begin with an underscore are material properties, with their
/// defaults in the file; all others are set from the camera and the lighting.
/// </summary>
public sealed partial class Shader
{
    static readonly ConcurrentDictionary<string, Shader> known = new();

    /// <summary>The standard opaque shader: two-band toon lighting, soft shadows, point light, gloss and fog.</summary>
    public static Shader Toy { get; } = BuiltIn("Toy");

    /// <summary>Like <see cref="Toy"/>, and shows strain and cracks: "_TensionPower" at "_TensionPointA" to "D", "_CracksPower".</summary>
    public static Shader Block { get; } = BuiltIn("Block");

    /// <summary>Like <see cref="Toy"/> without cast shadows, and fades to "_Haze" over "_HazeRange".</summary>
    public static Shader Hazy { get; } = BuiltIn("Hazy");

    /// <summary>
    /// <see cref="Toy"/> in high detail. In low detail a much cheaper approximation, for views that move and so can't be cached:
    /// it has "_Flat" and "_Glow", but no texture, lens, point light, fog or wind.
    /// </summary>
    public static Shader Lite { get; } = BuiltIn("Lite", "Lite.vert");

    /// <summary>The unlit textured shader, for sprites, particles and lines.</summary>
    public static Shader Flat { get; } = BuiltIn("Flat", "Flat.vert");

    readonly Dictionary<string, ShaderProperty> properties = [];

    Shader(string name, string fragment, string vertex)
    {
        Name = name;
        Fragment = fragment;
        Vertex = vertex;
        foreach (string text in new[] { vertex, fragment })
            foreach (Match match in PropertyPattern().Matches(ShaderSources.Preprocess(text)))
                properties.TryAdd(match.Groups["name"].Value, new(match.Groups["name"].Value, match.Groups["type"].Value,
                    DefaultOf(match.Groups["value"].Value)));
    }

    public string Name { get; }

    internal string Fragment { get; }

    internal string Vertex { get; }

    internal Dictionary<string, ShaderProperty>.ValueCollection Properties => properties.Values;

    public bool Has(string property) => properties.ContainsKey(property);

    /// <summary>The registered shader of a name, or null.</summary>
    public static Shader? Find(string name) => known.GetValueOrDefault(name);

    /// <summary>
    /// Registers a shader from a fragment program and, optionally, a custom vertex program. Each is the name of an embedded
    /// resource, such as "Shaders/Name.frag"; pass the assembly that embeds it.
    /// </summary>
    public static Shader Add(string name, string fragment, string vertex = "World.vert", Assembly? from = null)
    {
        if (from != null) ShaderSources.AddFrom(from);
        return known[name] = new(name, fragment, vertex);
    }

    static Shader BuiltIn(string name, string vertex = "World.vert") => Add(name, name + ".frag", vertex, typeof(Shader).Assembly);

    static Vector4 DefaultOf(string text)
    {
        float[] numbers = NumberPattern().Matches(text[(text.IndexOf('(') + 1)..])
            .Select(match => float.Parse(match.Value, NumberStyles.Float, CultureInfo.InvariantCulture)).ToArray();
        return numbers.Length switch
        {
            0 => default,
            1 => new(numbers[0]),
            _ => new(numbers[0], numbers[1], numbers.ElementAtOrDefault(2), numbers.ElementAtOrDefault(3)),
        };
    }

    [GeneratedRegex(@"uniform\s+(?<type>\w+)\s+(?<name>_\w+)\s*(=\s*(?<value>[^;]+))?;")]
    private static partial Regex PropertyPattern();

    [GeneratedRegex(@"-?\d*\.?\d+")]
    private static partial Regex NumberPattern();
}

/// <summary>A shader uniform that materials set.</summary>
sealed record ShaderProperty(string Name, string Type, Vector4 Default)
{
    public int Id { get; } = MaterialProperty.IdOf(Name);
}
