using Art;
using Engine.Rendering;

namespace Gameplay;

/// <summary>The look of a level theme: its landscape, the soil of its mines, and its lighting.</summary>
public sealed record LandTheme(Func<LevelSite, Landscape> Landscape, Soil Soil, LightingPreset Lighting)
{
    /// <summary>The height of a ground's collider, in world units.</summary>
    public float GroundThickness { get; init; } = 12;

    static readonly Dictionary<string, LandTheme> all = new()
    {
        ["meadow"] = new(site => new Meadow(site), Soil.Meadow, LightingPresets.Day),
        ["canyon"] = new(site => new Desert(site), Soil.Canyon, LightingPresets.Canyon),
        ["clouds"] = new(site => new SkyIslands(site), Soil.Clouds, LightingPresets.Clouds) { GroundThickness = 1.2f },
        ["harbour"] = new(site => new Coast(site), Soil.Harbour, LightingPresets.Harbour),
    };

    /// <summary>The values that a level file's "theme" may have.</summary>
    public static IReadOnlyCollection<string> Names => all.Keys;

    public static LandTheme Of(string theme) => all[theme];
}
