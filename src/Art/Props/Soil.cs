/*
 * Holds the colour sets that give a landscape its character, as immutable records. A preset
 * overrides some properties and keeps the defaults for the rest: Harbour, for instance, has the
 * same dark grass as Meadow. Nature reads the grass and leaf colours and the share of round trees
 * when it plants a bank, while its pines and stones take their colours straight from Palette and
 * look alike on any soil.
 */
using Engine;

namespace Art;

/// <summary>The colours of a landscape: its grass, rock and woods.</summary>
public sealed record Soil
{
    /// <summary>
    /// Sets nothing, so it consists of the property defaults; Nature falls back on it when no soil
    /// is given.
    /// </summary>
    public static readonly Soil Meadow = new();

    /// <summary>Red rock and dry grass.</summary>
    public static readonly Soil Canyon = new()
    {
        GrassLight = Palette.Mix(Palette.GrassLight, Palette.Gold, .48f),
        Grass = Palette.Mix(Palette.Grass, Palette.GoldDark, .42f),
        GrassDark = Palette.Mix(Palette.GrassDark, Palette.RockDark, .45f),
        RockLight = Palette.Mix(Palette.RockLight, Palette.Coat, .26f).Lighter(.08f),
        Rock = Palette.Mix(Palette.Rock, Palette.Coat, .32f),
        RockDark = Palette.Mix(Palette.RockDark, Palette.Coat, .26f),
    };

    /// <summary>Islands in the sky, mint and rose.</summary>
    public static readonly Soil Clouds = new()
    {
        GrassLight = Palette.Mix(Palette.GrassLight, Palette.Sky, .34f).Lighter(.12f),
        Grass = Palette.Mix(Palette.Grass, Palette.Sky, .36f),
        GrassDark = Palette.Mix(Palette.GrassDark, Palette.Hat, .42f),
        RockLight = Palette.Mix(Palette.Cream, Palette.Rosy, .4f).Darker(.14f),
        Rock = Palette.Mix(Palette.Cream, Palette.Rosy, .4f).Darker(.36f),
        RockDark = Palette.Mix(Palette.FarBlue, Palette.Night, .36f),
        Leaves = Palette.Mix(Palette.Rosy, Palette.Cream, .3f),
    };

    /// <summary>Grey stone by the sea.</summary>
    public static readonly Soil Harbour = new()
    {
        GrassLight = Palette.Mix(Palette.GrassLight, Palette.FarGreen, .30f),
        Grass = Palette.Mix(Palette.Grass, Palette.FarGreen, .38f),
        RockLight = Palette.Mix(Palette.Sand, Palette.FarBlue, .42f),
        Rock = Palette.Mix(Palette.Sand, Palette.Metal, .42f),
        RockDark = Palette.Mix(Palette.RockDark, Palette.FarBlue, .48f),
    };

    /// <summary>
    /// These defaults are the plain palette colours. The presets mix from Palette too, not from
    /// Meadow, so changing a default here affects only the presets that leave that property out.
    /// </summary>
    public Color GrassLight { get; init; } = Palette.GrassLight;
    public Color Grass { get; init; } = Palette.Grass;
    public Color GrassDark { get; init; } = Palette.GrassDark;
    public Color RockLight { get; init; } = Palette.RockLight;
    public Color Rock { get; init; } = Palette.Rock;
    public Color RockDark { get; init; } = Palette.RockDark;

    /// <summary>The leaf colour of every other round tree.</summary>
    public Color Leaves { get; init; } = Palette.Mix(Palette.GoldDark, Palette.Gold, .4f);

    /// <summary>The fraction of trees that are round.</summary>
    public float RoundTrees { get; init; } = .25f;
}
