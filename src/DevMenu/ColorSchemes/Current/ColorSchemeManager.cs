using Engine;

namespace UaMenu.ColorSchemeEditor;

/// <summary>The settings asset with the colour schemes. It colours materials itself; renderers are left to the listeners.</summary>
public sealed class ColorSchemeManager : SettingsAsset
{
    static readonly PerWorld<ColorSchemeManager?> instance = new(() => null);
    static readonly PerWorld<Action<ColorScheme, string>?> colorChanged = new(() => null);
    static readonly PerWorld<Action<ColorScheme?>?> presetChanged = new(() => null);

    public List<ColorScheme> colorSchemes = [];

    /// <summary>Raised with the scheme and the target's id when a colour of an active preset has changed.</summary>
    public static event Action<ColorScheme, string>? OnColorChanged
    {
        add => colorChanged.Value += value;
        remove => colorChanged.Value -= value;
    }

    public static event Action<ColorScheme?>? OnPresetChanged
    {
        add => presetChanged.Value += value;
        remove => presetChanged.Value -= value;
    }

    /// <summary>Null while there is no such asset; then nothing is coloured and no event is raised.</summary>
    public static ColorSchemeManager? Instance => instance.Value ??= Assets.Settings<ColorSchemeManager>();

    /// <summary>Null if there is none.</summary>
    public static ColorScheme? GetScheme(string? colorSchemeId) => Instance?.colorSchemes.Find(scheme => scheme.id == colorSchemeId);

    public static void PresetChanged(ColorScheme? colorScheme = null)
    {
        if (Instance == null) return;
        ApplyColorToMaterials(colorScheme);
        presetChanged.Value?.Invoke(colorScheme);
    }

    public static void ColorChanged(ColorScheme colorScheme, string targetId)
    {
        if (Instance == null) return;
        ApplyColorToMaterials(colorScheme, targetId);
        colorChanged.Value?.Invoke(colorScheme, targetId);
    }

    /// <summary>Writes the active preset into the materials of one target, or of all if the id is null or empty.</summary>
    public static void ApplyColorToMaterials(ColorScheme? colorScheme, string? targetId = null)
    {
        if (colorScheme == null || Instance == null) return;
        foreach (var target in colorScheme.targets)
        {
            if (target.type != TargetTypes.MaterialSet || !string.IsNullOrEmpty(targetId) && target.id != targetId) continue;
            foreach (var adapter in target.materialSet.adapters)
                foreach (var (property, colorId) in adapter.shaderParams.Zip(target.ColorIds))
                    if (!string.IsNullOrEmpty(property)) adapter.material?.SetColor(property, colorScheme.GetColor(colorId));
        }
    }
}
