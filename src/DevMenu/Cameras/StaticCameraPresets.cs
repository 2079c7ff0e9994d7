using Engine;
using Engine.Rendering;

namespace DevMenu;

/// <summary>Records presets of the camera on its own object.</summary>
public sealed class StaticCameraPresets : Component
{
    /// <summary>The alias of the next preset.</summary>
    [Authored] public string aliasEditor = "";

    /// <summary>The caption of the button that runs <see cref="Save"/>.</summary>
    [Authored, Button] public string save = "Save";

    public event Action? OnPresetSaved;

    static List<CameraPreset> Presets => StaticCameraPresetsStorage.Instance.CameraPresets;

    public void Save()
    {
        var camera = GetComponent<Camera>()!;
        Presets.Add(new()
        {
            position = Transform.Position,
            rotation = Transform.Angles,
            isOrthographic = camera.Orthographic,
            cameraSize = UICameraUtilsWidget.SizeOf(camera),
            alias = MakeUniqueNonEmptyAlias(aliasEditor),
        });
        OnPresetSaved?.Invoke();
    }

    /// <summary>The alias, with the first free number if it is taken. An empty alias stays empty.</summary>
    static string MakeUniqueNonEmptyAlias(string alias)
    {
        if (string.IsNullOrEmpty(alias)) return "";
        string candidate = alias;
        for (int number = 1; Presets.Exists(preset => preset.alias == candidate); number++) candidate = $"{alias} {number}";
        return candidate;
    }
}
