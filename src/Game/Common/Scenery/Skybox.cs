using Engine;
using Engine.Rendering;

namespace Gameplay;

/// <summary>Lets a scene stand in the light that a sky material describes.</summary>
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

    /// <summary>The sky of a mood, as a material.</summary>
    public static Material MaterialOf(LightingPreset mood, string name)
    {
        var material = new Material(Shader.Flat, name);
        material.SetColor("_Color", mood.SkyHigh);
        material.SetColor("_Color1", mood.SkyMiddle);
        material.SetColor("_ColorLow", mood.SkyLow);
        material.SetColor("_ColorGlow", mood.SunGlow);
        material.SetColor("_ColorBack2", mood.Fog);
        material.SetColor("_ColorSun", mood.SunTint);
        material.SetColor("_ColorShade", mood.ShadeTint);
        material.SetColor("_ColorShallow", mood.WaterShallow);
        material.SetColor("_ColorDeep", mood.WaterDeep);
        // Overlays, as strong as they are opaque: on the clouds, the distant land with the horizon, the whole sky, the water.
        material.SetColor("_ColorCloud", Color.Clear);
        material.SetColor("_ColorBack", Color.Clear);
        material.SetColor("_ColorFull", Color.Clear);
        material.SetColor("_OverrideColor", Color.Clear);
        material.SetFloat(SpeedProperty, 1);
        return material;
    }

    /// <summary>Shadows fall where the camera looks.</summary>
    public void Follow(Vector3 place) => lighting.ShadowCenter = place;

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
            SkyHigh = Covered(material.GetColor("_Color"), sky),
            SkyMiddle = Covered(material.GetColor("_Color1"), sky),
            SunGlow = Covered(material.GetColor("_ColorGlow"), sky),
            SkyLow = Covered(Covered(material.GetColor("_ColorLow"), distance), sky),
            CloudOverlay = material.GetColor("_ColorCloud"),
            DistanceOverlay = distance,
            RiverOverlay = water,
            Fog = material.GetColor("_ColorBack2"),
            SunTint = material.GetColor("_ColorSun"),
            ShadeTint = material.GetColor("_ColorShade"),
            WaterShallow = Covered(material.GetColor("_ColorShallow"), water),
            WaterDeep = Covered(material.GetColor("_ColorDeep"), water),
        };
    }

    /// <summary>A colour under another, which covers it as far as it is opaque.</summary>
    static Color Covered(Color color, Color cover) => Color.Lerp(color, cover.WithAlpha(color.A), cover.A);
}
