using Engine;
using Engine.Rendering;

namespace Gameplay;

/// <summary>Lets a scene stand in the light that a sky material describes.</summary>
public sealed class Skybox : Component
{
    static readonly Dictionary<string, Func<Color?>> overrides = new()
    {
        ["_Color"] = static () => Env.Instance.Overrides.SkyboxColor1,
        ["_Color1"] = static () => Env.Instance.Overrides.SkyboxColor2,
        ["_ColorCloud"] = static () => Env.Instance.Overrides.SkyboxColor3,
        ["_ColorBack"] = static () => Env.Instance.Overrides.SkyboxColor4,
        ["_ColorBack2"] = static () => Env.Instance.Overrides.SkyboxColor5,
        ["_ColorFull"] = static () => Env.Instance.Overrides.SkyboxColorFull,
        ["_OverrideColor"] = static () => Env.Instance.Overrides.WaterColor,
    };

    [Authored] public SceneLighting surroundings = null!;

    CheatOverridedHelperColors? colors;
    Material? material;

    /// <summary>It is copied, for the developers may change its colours.</summary>
    public Material? Material
    {
        get => material;
        set
        {
            material = value == null ? null : new(value);
            colors = material == null ? null : new(material, overrides);
            Show();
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
        return material;
    }

    /// <summary>Shadows fall where the camera looks.</summary>
    public void Follow(Vector3 place) => surroundings.ShadowCenter = place;

    public void UpdateColors()
    {
        colors?.UpdateSelf();
        Show();
    }

    void Show()
    {
        if (material == null) return;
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
