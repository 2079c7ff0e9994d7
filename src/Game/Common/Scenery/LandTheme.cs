using Art;
using Engine.Rendering;

namespace Gameplay;

/// <summary>How the levels of a theme look: their land, the ground that its mines are dug in, and their light.</summary>
public sealed record LandTheme(Func<LevelSite, Landscape> Landscape, Soil Soil, LightingPreset Lighting)
{
    /// <summary>How far below its top a ground stops what falls against it.</summary>
    public float GroundThickness { get; init; } = 12;

    static readonly Dictionary<string, LandTheme> all = new()
    {
        ["meadow"] = new(site => new Meadow(site), Soil.Meadow, LightingPresets.Day),
        ["canyon"] = new(site => new Desert(site), Soil.Canyon, LightingPresets.Canyon),
        ["clouds"] = new(site => new SkyIslands(site), Soil.Clouds, LightingPresets.Clouds) { GroundThickness = 1.2f },
        ["harbour"] = new(site => new Coast(site), Soil.Harbour, LightingPresets.Harbour),
    };

    public static LandTheme Of(string theme) => all[theme];
}
