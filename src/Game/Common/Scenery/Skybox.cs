using Engine;
using Engine.Rendering;

namespace Gameplay;

/// <summary>Lets a scene stand in the light that a sky material describes.</summary>
public sealed class Skybox : Component
{
    /// <summary>The float property of a sky material that scales the drift of the clouds; 1 is their usual pace.</summary>
    public const string SpeedProperty = "_Speed";

    [Authored] public SceneLighting surroundings = null!;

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
        material.SetColor("_ColorCloud", mood.SunGlow);
        material.SetColor("_ColorBack", mood.SkyLow);
        material.SetColor("_ColorBack2", mood.Fog);
        material.SetColor("_ColorFull", mood.SunTint);
        material.SetColor("_ColorShade", mood.ShadeTint);
        material.SetColor("_OverrideColor", mood.WaterShallow);
        material.SetColor("_ColorDeep", mood.WaterDeep);
        material.SetFloat(SpeedProperty, 1);
        return material;
    }

    /// <summary>Shadows fall where the camera looks.</summary>
    public void Follow(Vector3 place) => surroundings.ShadowCenter = place;

    /// <summary>Takes the light and the speed of the clouds from the material.</summary>
    public void Refresh()
    {
        if (material == null) return;
        surroundings.SkySpeed = material.GetFloat(SpeedProperty);
        surroundings.Preset = surroundings.Preset with
        {
            SkyHigh = material.GetColor("_Color"),
            SkyMiddle = material.GetColor("_Color1"),
            SunGlow = material.GetColor("_ColorCloud"),
            SkyLow = material.GetColor("_ColorBack"),
            Fog = material.GetColor("_ColorBack2"),
            SunTint = material.GetColor("_ColorFull"),
            ShadeTint = material.GetColor("_ColorShade"),
            WaterShallow = material.GetColor("_OverrideColor"),
            WaterDeep = material.GetColor("_ColorDeep"),
        };
    }
}
