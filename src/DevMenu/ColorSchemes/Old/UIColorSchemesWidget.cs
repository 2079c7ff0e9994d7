using ColorSchemeEditor;
using DevMenu.Controls;
using Engine;
using Engine.Interface;

namespace DevMenu;

/// <summary>The colour-scheme control of the first-generation menu: pick a scheme, a preset and a colour, and edit it live.</summary>
public sealed class UIColorSchemesWidget : Component
{
    [Authored] public Dropdown schemesList = null!, presetsList = null!, propertiesList = null!;
    [Authored] public UIColorWidget colorWidget = null!;
    [Authored] public Button revertButton = null!;
    [Authored] public RawImage gradientImage = null!;

    ColorScheme? currentScheme;
    ColorSchemePreset? currentPreset;
    int currentAdapterProperty = -1;
    Action<Color, int>? onColorChangedCallback;

    /// <summary>The first scheme has been selected. That waits for the end of the first frame, when the scene's markers exist.</summary>
    bool hackPickerTrigger;

    static List<ColorScheme> Schemes => ColorSchemeStorage.Instance.Schemes;

    /// <summary>Hides the control if there are no schemes.</summary>
    /// <param name="onChange">Gets each new colour and the id of its scheme.</param>
    public void Init(Action<Color, int>? onChange)
    {
        if (Schemes.Count == 0)
        {
            SceneObject.SetActive(false);
            return;
        }
        schemesList.Refill(Schemes.Select(scheme => scheme.SchemeName), selected: 0);
        schemesList.Changed += OnChangeColorScheme;
        presetsList.Changed += OnChangePreset;
        propertiesList.Changed += OnAdapterPropertyChanged;
        revertButton.Clicked += OnRevertPreset;
        onColorChangedCallback = onChange;
        colorWidget.Init("", Color.White, OnColorChanged);
    }

    protected override void OnLateFrame()
    {
        if (hackPickerTrigger) return;
        hackPickerTrigger = true;
        OnChangeColorScheme(0);
    }

    protected override void OnDestroyed()
    {
        schemesList.Changed -= OnChangeColorScheme;
        presetsList.Changed -= OnChangePreset;
        propertiesList.Changed -= OnAdapterPropertyChanged;
        revertButton.Clicked -= OnRevertPreset;
        Destroy(gradientImage.Texture);
    }

    /// <summary>Shows or hides a list together with its caption.</summary>
    static void ShowRow(Dropdown list, bool isShown) => list.Transform.Parent!.SceneObject.SetActive(isShown);

    void OnChangeColorScheme(int index)
    {
        currentScheme = Schemes[index];
        SetupSchemeControls(currentScheme);
        if (currentScheme.Presets.Count > 0) OnChangePreset(0);
    }

    void SetupSchemeControls(ColorScheme scheme)
    {
        currentPreset = null;
        currentAdapterProperty = -1;
        presetsList.Refill(scheme.Presets.Select(preset => preset.PresetAlias), selected: 0);
        ShowRow(presetsList, scheme.Presets.Count > 1);
        var access = scheme.ColorAccess;
        int colors = scheme.Presets.Count > 0 ? access?.ColorsCount ?? 0 : 0;
        propertiesList.Refill(Enumerable.Range(0, colors).Select(index => access!.GetColorFieldNameByIndex(index)), selected: 0);
        ShowRow(propertiesList, colors > 0);
        gradientImage.SceneObject.SetActive(scheme.IsNeedDrawGradient);
    }

    void OnChangePreset(int index)
    {
        currentPreset = currentScheme!.Presets[index];
        propertiesList.SetSilently(0);
        currentScheme.Apply(currentPreset);
        OnAdapterPropertyChanged(0);
        if (!currentScheme.IsNeedDrawGradient || currentPreset.Gradient is not { } gradient) return;
        Destroy(gradientImage.Texture);
        gradientImage.Texture = ShaderUtils.GenerateTextureFromGradient(gradient);
    }

    void OnAdapterPropertyChanged(int index)
    {
        bool exists = index < currentPreset!.Colors.Length;
        currentAdapterProperty = exists ? index : -1;
        colorWidget.Label = currentScheme!.ColorAccess?.GetColorFieldNameByIndex(index) ?? "";
        if (exists) colorWidget.CurrentColor = currentPreset.Colors[index];
    }

    void OnColorChanged(Color color)
    {
        if (currentScheme == null) return;
        onColorChangedCallback?.Invoke(color, currentScheme.SchemeId);
        if (currentPreset == null || currentAdapterProperty == -1) return;
        currentPreset.Colors[currentAdapterProperty] = color;
        currentScheme.Apply(currentPreset);
    }

    void OnRevertPreset() => currentScheme?.RevertChanges();
}
