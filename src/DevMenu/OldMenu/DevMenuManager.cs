namespace DevMenu;

/// <summary>The entry point of the first-generation developer menu.</summary>
public static class DevMenuManager
{
    /// <summary>Builds a control for each descriptor, after those that the menu has already.</summary>
    /// <exception cref="NotImplementedException">A descriptor is null or of an unknown kind. Those before it stay built.</exception>
    public static void Initialize(BaseDevContent baseDevContent)
    {
        var canvas = DevCanvas.Prefab.Instance;
        canvas.Own(baseDevContent);
        foreach (var widget in baseDevContent.Widgets) Build(canvas.DevMenu, widget);
    }

    /// <summary>Creates the canvas first if there is none.</summary>
    public static void HideDevMenu() => DevCanvas.Prefab.Instance.ChangeDevMenuVisibility(false);

    static void Build(DevMenu menu, Widget? widget)
    {
        switch (widget)
        {
            case ButtonWidget button: menu.AddButton(button); break;
            case ColorWidget color: menu.AddColor(color); break;
            case InputWidget input: menu.AddInputField(input); break;
            case SwitchWidget switcher: menu.AddSwitcher(switcher); break;
            case TumblerWidget tumbler: menu.AddTumbler(tumbler); break;
            case SeparatorWidget separator: menu.AddSeparator(separator); break;
            case SliderWidget slider: menu.AddSlider(slider); break;
            case StaticCameraPresetWidget cameras: menu.AddCameraPreset(cameras); break;
            case ColorSchemeWidget schemes: menu.AddColorScheme(schemes); break;
            case DropdownWidget dropdown: menu.AddDropdown(dropdown); break;
            case RadioButtonsWidget radio: menu.AddRadioButtons(radio); break;
            default: throw new NotImplementedException($"The menu has no control for {widget?.GetType().Name ?? "null"}.");
        }
    }
}
