using Engine;
using Engine.Rendering;

namespace Art;

/// <summary>The lighting presets of our scenes. A new one is one record; it needs no new palette colours.</summary>
public static class LightingPresets
{
    /// <summary>Daylight, for levels.</summary>
    public static readonly LightingPreset Day = new()
    {
        SkyHigh = Palette.Sky,
        SkyMiddle = Palette.Mix(Palette.Sky, Palette.Horizon, .45f),
        SkyLow = Palette.Horizon,
        SunGlow = Palette.Cream,
        Fog = Palette.Mix(Palette.FarBlue, Palette.Horizon, .28f),
        WaterShallow = Palette.Water,
        WaterDeep = Palette.WaterDeep,
        WaterFoam = Palette.Foam,
    };

    /// <summary>Late afternoon between red rocks.</summary>
    public static readonly LightingPreset Canyon = Day with
    {
        SkyHigh = Palette.Mix(Palette.Sky, Palette.Water, .35f),
        SkyMiddle = Palette.Mix(Palette.Horizon, Palette.Sky, .22f),
        SkyLow = Palette.Mix(Palette.Horizon, Palette.Gold, .34f),
        SunTint = new(1.10f, 1.00f, .86f),
        ShadeTint = new(.64f, .53f, .72f),
        Fog = Palette.Mix(Palette.Horizon, Palette.Rosy, .30f),
        FarTint = Palette.Mix(Palette.Rosy, Palette.RockLight, .45f).WithAlpha(.62f),
        WaterShallow = Palette.Mix(Palette.Water, Palette.FarGreen, .35f),
    };

    /// <summary>High above the weather; below lies a sea of clouds.</summary>
    public static readonly LightingPreset Clouds = Day with
    {
        SkyHigh = Palette.Mix(Palette.Sky, Palette.WaterDeep, .30f),
        SkyMiddle = Palette.Mix(Palette.Sky, Palette.Cream, .12f),
        SkyLow = Palette.Mix(Palette.Sky, Palette.Cream, .55f),
        Fog = Palette.Mix(Palette.Cream, Palette.Sky, .40f),
        FarTint = Palette.Mix(Palette.Cream, Palette.Sky, .45f).WithAlpha(.70f),
        WaterShallow = Palette.Mix(Palette.Cream, Palette.Sky, .30f),
        WaterDeep = Palette.Mix(Palette.Cream, Palette.FarBlue, .62f),
    };

    /// <summary>A fresh morning by the sea.</summary>
    public static readonly LightingPreset Harbour = Day with
    {
        SkyHigh = Palette.Mix(Palette.Sky, Palette.FarBlue, .45f),
        SkyMiddle = Palette.Mix(Palette.FarBlue, Palette.Cream, .45f),
        SkyLow = Palette.Mix(Palette.Cream, Palette.Gold, .14f),
        SunTint = new(1.04f, 1.01f, .96f),
        Fog = Palette.Mix(Palette.FarBlue, Palette.Cream, .50f),
        FarTint = Palette.FarBlue.WithAlpha(.55f),
        WaterShallow = Palette.Mix(Palette.Water, Palette.WaterDeep, .45f),
        WaterDeep = Palette.Mix(Palette.WaterDeep, Palette.Night, .22f),
    };

    /// <summary>Golden light, for rewards.</summary>
    public static readonly LightingPreset Golden = Day with
    {
        SkyHigh = Palette.Mix(Palette.Sky, Palette.Horizon, .25f),
        SkyMiddle = Palette.Mix(Palette.Horizon, Palette.Gold, .18f),
        SkyLow = Palette.Mix(Palette.Horizon, Palette.Gold, .50f),
        SunTint = new(1.12f, 1.00f, .82f),
        ShadeTint = new(.66f, .52f, .68f),
        Fog = Palette.Mix(Palette.Horizon, Palette.Gold, .22f),
        FarTint = Palette.Mix(Palette.Rosy, Palette.Horizon, .35f).WithAlpha(.46f),
    };

    /// <summary>Home, by the campfire.</summary>
    public static readonly LightingPreset Dusk = Day with
    {
        SkyHigh = Palette.Mix(Palette.Night, Palette.FarBlue, .12f),
        SkyMiddle = Palette.Mix(Palette.Mix(Palette.Night, Palette.Coat, .55f), Palette.Horizon, .30f),
        SkyLow = Palette.Mix(Palette.Horizon, Palette.GoldDark, .30f),
        SunGlow = Palette.Rosy,
        SunSpot = new(.82f, .60f),
        SunTint = new(.98f, .82f, .86f),
        ShadeTint = new(.50f, .43f, .68f),
        Fog = Palette.Mix(Palette.Rosy, Palette.Night, .22f),
        FarTint = Palette.Mix(Palette.Night, Palette.Rosy, .38f).WithAlpha(.72f),
        WaterShallow = Palette.Mix(Palette.Water, Palette.Night, .30f),
        WaterDeep = Palette.Mix(Palette.WaterDeep, Palette.Night, .50f),
    };

    /// <summary>The home preset, tinted towards another sky colour.</summary>
    public static LightingPreset Evening(Color color) => Dusk with
    {
        SkyMiddle = Palette.Mix(Dusk.SkyMiddle, color, .22f),
        SkyLow = Palette.Mix(Dusk.SkyLow, color, .22f),
        Fog = Palette.Mix(Dusk.Fog, color, .18f),
    };
}
