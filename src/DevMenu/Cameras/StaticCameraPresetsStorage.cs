using Engine;

namespace DevMenu;

/// <summary>The settings asset with the camera presets. Presets recorded while the game runs are not written back to its file.</summary>
public sealed class StaticCameraPresetsStorage : SettingsAsset
{
    static readonly PerWorld<StaticCameraPresetsStorage> cachedInstance =
        new(() => Assets.Settings<StaticCameraPresetsStorage>() ?? new());

    [Authored] List<CameraPreset> cameraPresets = [];

    /// <summary>The asset, or an empty storage in memory if there is none.</summary>
    public static StaticCameraPresetsStorage Instance => cachedInstance.Value;

    public List<CameraPreset> CameraPresets => cameraPresets;
}
