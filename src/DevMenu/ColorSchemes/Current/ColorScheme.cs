using DevMenu.Controls;
using Engine;

namespace UaMenu.ColorSchemeEditor;

/// <summary>Targets and their presets, one of which is active. The editing methods keep every preset complete.</summary>
[Authored]
public sealed class ColorScheme(string displayName)
{
    public string displayName = displayName;
    public string id = Guid.NewGuid().ToString();
    public List<Target> targets = [];
    public List<ColorSchemePreset> presets = [];
    public int activePreset;

    /// <summary>Appends a preset that is white throughout.</summary>
    public void AddPreset() =>
        presets.Add(new() { colors = targets.SelectMany(target => target.ColorIds).ToDictionary(colorId => colorId, _ => Color.White) });

    /// <summary>The active preset stays active, unless it is the one removed.</summary>
    public void RemovePreset(int index)
    {
        presets.RemoveAt(index);
        if (index < activePreset) activePreset--;
        if (activePreset >= presets.Count) activePreset = 0;
    }

    public void AddTarget(Target target)
    {
        foreach (string colorId in target.ColorIds) AddColor(colorId);
        targets.Add(target);
    }

    public void RemoveTarget(Target target)
    {
        foreach (string colorId in target.ColorIds) RemoveColor(colorId);
        targets.Remove(target);
    }

    /// <summary>Null if there is none.</summary>
    public Target? GetTarget(string? id) => targets.Find(target => target.id == id);

    /// <summary>Call it after the target has got one more parameter.</summary>
    public void AddParamToTarget(Target target) => AddColor(target.GetColorId(target.ShaderParams.Count - 1)!);

    /// <summary>Call it after the target has lost its last parameter.</summary>
    public void RemoveParamFromTarget(Target target) => RemoveColor(target.GetColorId(target.ShaderParams.Count)!);

    /// <summary>Activates a preset and recolours the scene.</summary>
    /// <exception cref="ArgumentOutOfRangeException">There is no such preset.</exception>
    public void SetActivePreset(int index)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(index);
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(index, presets.Count);
        activePreset = index;
        ColorSchemeManager.PresetChanged(this);
    }

    /// <summary>The colour in the active preset.</summary>
    public Color GetColor(string colorId) => presets[activePreset].GetColor(colorId);

    /// <summary>Does nothing for a parameter that the target doesn't have.</summary>
    public void SetColor(ColorSchemePreset preset, Target target, int paramIndex, Color color)
    {
        if (paramIndex < target.ShaderParams.Count && target.GetColorId(paramIndex) is { } colorId) SetColor(preset, colorId, color);
    }

    /// <summary>Recolours the scene if the colour is a new one and the preset is active.</summary>
    public void SetColor(ColorSchemePreset preset, string colorId, Color color)
    {
        if (preset.GetColor(colorId).IsNear(color)) return;
        preset.SetColor(colorId, color);
        if (preset == presets[activePreset]) ColorSchemeManager.ColorChanged(this, Target.ColorIdToTargetId(colorId));
    }

    void AddColor(string colorId) => presets.ForEach(preset => preset.SetColor(colorId, Color.White));

    void RemoveColor(string colorId) => presets.ForEach(preset => preset.colors.Remove(colorId));
}
