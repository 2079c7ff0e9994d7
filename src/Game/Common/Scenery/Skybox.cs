using Engine;
using Engine.Rendering;

namespace Gameplay;

/// <summary>Creates a sky material with the colours of a lighting preset.</summary>
public sealed class Skybox : Component
{
    /// <summary>The float property of a sky material that scales the drift of the clouds; 1 is their usual pace.</summary>
    public const string SpeedProperty = "_Speed";

    [Authored] public SceneLighting lighting = null!;

    Material? material;

    /// <summary>Call <see cref="Refresh"/> after changing its properties.</summary>
    public Material? Material
    {
        get => material;
        set
        {
            material = value;
            Refresh();
        }
    }

    /// <summary>Creates a sky material with the colours of a lighting preset.</summary>
    public static Material MaterialOf(LightingPreset preset, string name)
    {
        var material = new Material(Shader.Flat, name);
        material.SetColor("_Color", preset.SkyHigh);
        material.SetColor("_Color1", preset.SkyMiddle);
        material.SetColor("_ColorLow", preset.SkyLow);
        material.SetColor("_ColorGlow", preset.SunGlow);
        material.SetColor("_ColorBack2", preset.Fog);
        material.SetColor("_ColorSun", preset.SunTint);
        material.SetColor("_ColorShade", preset.ShadeTint);
        material.SetColor("_ColorShallow", preset.WaterShallow);
        material.SetColor("_ColorDeep", preset.WaterDeep);
        // Overlays, as strong as they are opaque: on the clouds, the distant land with the horizon, the whole sky, the water.
        material.SetColor("_ColorCloud", Color.Clear);
        material.SetColor("_ColorBack", Color.Clear);
        material.SetColor("_ColorFull", Color.Clear);
        material.SetColor("_OverrideColor", Color.Clear);
        material.SetFloat(SpeedProperty, 1);
        return material;
    }

    /// <summary>Centres the shadow map on a world position.</summary>
    public void Follow(Vector3 position) => lighting.ShadowCenter = position;

    /// <summary>Takes the light and the speed of the clouds from the material.</summary>
    public void Refresh()
    {
        if (material == null) return;
        lighting.SkySpeed = material.GetFloat(SpeedProperty);
        var sky = material.GetColor("_ColorFull");
        var distance = material.GetColor("_ColorBack");
        var water = material.GetColor("_OverrideColor");
        lighting.Preset = lighting.Preset with
        {
            SkyHigh = Overlay(material.GetColor("_Color"), sky),
            SkyMiddle = Overlay(material.GetColor("_Color1"), sky),
            SunGlow = Overlay(material.GetColor("_ColorGlow"), sky),
            SkyLow = Overlay(Overlay(material.GetColor("_ColorLow"), distance), sky),
            CloudOverlay = material.GetColor("_ColorCloud"),
            DistanceOverlay = distance,
            RiverOverlay = water,
            Fog = material.GetColor("_ColorBack2"),
            SunTint = material.GetColor("_ColorSun"),
            ShadeTint = material.GetColor("_ColorShade"),
            WaterShallow = Overlay(material.GetColor("_ColorShallow"), water),
            WaterDeep = Overlay(material.GetColor("_ColorDeep"), water),
        };
    }

    /// <summary>Blends an override colour over a colour by the override's alpha.</summary>
    static Color Overlay(Color color, Color overlay) => Color.Lerp(color, overlay.WithAlpha(color.A), overlay.A);
}
