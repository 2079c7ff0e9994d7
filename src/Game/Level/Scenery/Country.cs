using Art;
using Engine.Rendering;

namespace Gameplay;

/// <summary>How the levels of a theme look: their ground and their light.</summary>
public sealed record Country(Soil Soil, Mood Mood)
{
    static readonly Dictionary<string, Country> all = new()
    {
        ["meadow"] = new(Soil.Meadow, Moods.Day),
        ["canyon"] = new(Soil.Canyon, Moods.Canyon),
        ["clouds"] = new(Soil.Clouds, Moods.Clouds),
        ["harbour"] = new(Soil.Harbour, Moods.Harbour),
    };

    public static Country Of(string theme) => all[theme];
}
