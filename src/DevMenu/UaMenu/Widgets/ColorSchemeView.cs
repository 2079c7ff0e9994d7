using Engine;
using Engine.Interface;
using UaMenu.ColorSchemeEditor;
using UaMenu.Constants;

namespace UaMenu.V2;

/// <summary>Lists for a scheme, a preset, a target and a parameter, and a picker for that colour. Hidden without schemes.</summary>
public sealed class ColorSchemeView : WidgetView
{
    [Authored] public DropdownView schemesList = null!, presetsList = null!, targetsList = null!, propertiesList = null!;
    [Authored] public ColorView colorWidget = null!;

    /// <summary>The revert button of <see cref="colorWidget"/>, which handles it.</summary>
    [Authored] public Button revertButton = null!;

    /// <summary>The edited copies of the manager's schemes.</summary>
    internal List<ColorScheme> colorSchemes = [];

    bool isInitialized;
    ColorScheme? currentScheme;
    ColorSchemePreset? currentPreset;
    Target? currentTarget;
    int currentParameterIndex;
    ColorModel colorWidgetModel = null!;
    DropdownModel schemesModel = null!, presetsModel = null!, targetsModel = null!, propertiesModel = null!;

    public ColorSchemeManager? Manager => ColorSchemeManager.Instance;

    public override void Init(WidgetModel model)
    {
        if (Manager is not { colorSchemes.Count: > 0 })
        {
            SceneObject.SetActive(false);
            return;
        }
        CloneColorSchemes();
        colorWidgetModel = colorWidget.Bind(new ColorModel { Label = Labels.Color, Value = Color.White, onChange = OnColorChanged });
        presetsModel = BindList(presetsList, Labels.Preset, OnPresetChanged);
        targetsModel = BindList(targetsList, Labels.Target, OnTargetChanged);
        propertiesModel = BindList(propertiesList, Labels.Parameter, OnPropertyChanged);
        if (colorSchemes.Count == 1)
        {
            schemesList.SceneObject.SetActive(false);
            OnColorSchemeChanged(0);
        }
        else
        {
            schemesModel = BindList(schemesList, Labels.ColorScheme, OnColorSchemeChanged);
            EnumerateSchemesData();
        }
        isInitialized = true;
    }

    /// <summary>Shows the selected colour in the picker, whose revert button then leads to the manager's own colour.</summary>
    internal void ActualizeColor()
    {
        if (currentScheme == null || currentPreset == null || currentTarget == null) return;
        if (currentParameterIndex >= currentTarget.ShaderParams.Count) return;
        string colorId = currentTarget.GetColorId(currentParameterIndex)!;
        if (!currentPreset.colors.TryGetValue(colorId, out var color)) return;
        var original = ColorSchemeManager.GetScheme(currentScheme.id)!;
        colorWidgetModel.DefaultColor = original.presets[currentScheme.activePreset].GetColor(colorId);
        colorWidgetModel.Value = color;
    }

    static DropdownModel BindList(DropdownView list, string caption, Action<int> onChange) =>
        list.Bind(new DropdownModel { Label = caption, Value = -1, onIndexChange = onChange });

    /// <summary>Goes through -1, so that the list's callback runs even if the index stays the same.</summary>
    static void Refill(DropdownModel list, IEnumerable<string> options, int selectedIndex)
    {
        list.Value = -1;
        list.Options = [.. options];
        list.Value = selectedIndex;
    }

    void CloneColorSchemes() => colorSchemes = Manager!.colorSchemes.ConvertAll(scheme => new ColorScheme(scheme.displayName)
    {
        id = scheme.id,
        targets = [.. scheme.targets],
        activePreset = scheme.activePreset,
        presets = scheme.presets.ConvertAll(preset =>
            new ColorSchemePreset { displayName = preset.displayName, id = preset.id, colors = new(preset.colors) }),
    });

    void EnumerateSchemesData(int selectedIndex = 0) =>
        Refill(schemesModel, Manager!.colorSchemes.Select(scheme => scheme.displayName), selectedIndex);

    void EnumeratePresetData(int selectedIndex = 0) =>
        Refill(presetsModel, currentScheme!.presets.Select(preset => preset.displayName), selectedIndex);

    void EnumerateTargetsData(int selectedIndex = 0) =>
        Refill(targetsModel, currentScheme!.targets.Select(target => target.displayName), selectedIndex);

    void EnumerateTargetProperties(int selectedIndex = 0) => Refill(propertiesModel, currentTarget!.ShaderParams, selectedIndex);

    void OnColorSchemeChanged(int index)
    {
        currentScheme = colorSchemes[index];
        // The new scheme may have no presets or targets to replace those of the old one.
        currentPreset = null;
        currentTarget = null;
        EnumeratePresetData(currentScheme.activePreset);
        EnumerateTargetsData();
    }

    void OnPresetChanged(int index)
    {
        currentPreset = currentScheme!.presets[index];
        currentScheme.SetActivePreset(index);
        ActualizeColor();
    }

    void OnTargetChanged(int index)
    {
        currentTarget = currentScheme!.targets[index];
        EnumerateTargetProperties();
    }

    void OnPropertyChanged(int index)
    {
        currentParameterIndex = index;
        ActualizeColor();
    }

    void OnColorChanged(Color color)
    {
        if (isInitialized && currentPreset != null && currentTarget != null)
            currentScheme!.SetColor(currentPreset, currentTarget, currentParameterIndex, color);
    }
}
