/*
 * Turns the descriptors of a content into live controls under one parent transform. DevMenuManager
 * picks the Add method by the descriptor's type; that method chooses the prefab and how to
 * initialise it, and the private generic Add instantiates, initialises and links the control to
 * its descriptor. The panel keeps no list of what it built. Closing runs the other way: the
 * button's click is passed on as OnClose, and the panel does not hide itself.
 */
using Engine;
using Engine.Interface;

namespace DevMenu;

/// <summary>
/// The panel of the first-generation menu, which the game no longer opens: it has <see cref="UaMenu.V2.DevContent"/>. Each Add method
/// builds the control of a descriptor below the earlier ones.
/// </summary>
public sealed class DevMenu : Component
{
    [Authored] public Button buttonClose = null!;
    [Authored] public Transform widgetsParent = null!;
    [Authored] public Image? menuOpacityImage;
    [Authored] public UIButtonWidget buttonWidgetPrefab = null!;
    [Authored] public UISwitchWidget switchWidgetPrefab = null!;
    [Authored] public UIColorWidget colorWidgetPrefab = null!;
    [Authored] public UIInputWidget inputWidgetPrefab = null!;
    [Authored] public UITumblerWidget tumblerWidgetPrefab = null!;
    [Authored] public UISeparatorWidget separatorWidgetPrefab = null!;
    [Authored] public UISliderWidget sliderWidgetPrefab = null!;
    [Authored] public UICameraUtilsWidget cameraUtilsWidgetPrefab = null!;
    [Authored] public UIColorSchemesWidget colorSchemesWidgetPrefab = null!;
    [Authored] public UIDropdownWidget dropdownWidgetPrefab = null!;
    [Authored] public UIRadioButtonsWidget radiobuttonsWidgetPrefab = null!;

    /// <summary>Raised by the close button.</summary>
    public event Action? OnClose;

    /// <summary>The alpha of the panel's background.</summary>
    public float Opacity
    {
        set
        {
            // The value is passed on unclamped, and is dropped when the panel has no background
            // image.
            if (menuOpacityImage != null) menuOpacityImage.Alpha = value;
        }
    }

    public void AddButton(ButtonWidget widget) =>
        Add(widget, buttonWidgetPrefab, control => control.Init(widget.Label, widget.Text, widget.OnClick));

    public void AddColor(ColorWidget widget) =>
        Add(widget, colorWidgetPrefab, control => control.Init(widget.Label, widget.CurrentColor, widget.OnChange));

    public void AddInputField(InputWidget widget) =>
        Add(widget, inputWidgetPrefab, control => control.Init(widget.Label, widget.defaultValue, widget.SetValue));

    public void AddSwitcher(SwitchWidget widget) => Add(widget, switchWidgetPrefab, control =>
        control.Init(widget.Label, widget.Items, widget.CurrentIndex, widget.OnValueChange, widget.OnIndexChange, widget.OnChange));

    public void AddTumbler(TumblerWidget widget) =>
        Add(widget, tumblerWidgetPrefab, control => control.Init(widget.Label, widget.IsOn, widget.OnChange));

    /// <summary>
    /// There is no Init call for this control, so the caption is written straight to its text.
    /// </summary>
    public void AddSeparator(SeparatorWidget widget) => Add(widget, separatorWidgetPrefab, control => control.label.Text = widget.Label);

    public void AddSlider(SliderWidget widget) => Add(widget, sliderWidgetPrefab,
        control => control.Init(widget.Label, widget.Value, widget.MinValue, widget.MaxValue, widget.OnChange));

    /// <summary>
    /// No value of the descriptor reaches the control; the two are only linked.
    /// </summary>
    public void AddCameraPreset(StaticCameraPresetWidget widget) => Add(widget, cameraUtilsWidgetPrefab, control => control.Init());

    public void AddColorScheme(ColorSchemeWidget widget) => Add(widget, colorSchemesWidgetPrefab, control => control.Init(widget.OnChange));

    /// <summary>
    /// The callback is passed before the selected index, whereas AddSwitcher passes the index
    /// first.
    /// </summary>
    public void AddDropdown(DropdownWidget widget) =>
        Add(widget, dropdownWidgetPrefab, control => control.Init(widget.Label, widget.Options, widget.OnChange, widget.SelectedIndex));

    public void AddRadioButtons(RadioButtonsWidget widget) =>
        Add(widget, radiobuttonsWidgetPrefab, control => control.Init(widget.Label, widget.Options, widget.OnChange, widget.SelectedIndex));

    protected override void OnCreated() => buttonClose.Clicked += OnCloseButtonClick;

    void OnCloseButtonClick() => OnClose?.Invoke();

    void Add<T>(Widget widget, T template, Action<T> initialize) where T : Component
    {
        // Adding one descriptor twice builds two controls, and the descriptor then points to the
        // second.
        var control = Instantiate(template, widgetsParent);
        initialize(control);
        // Set only after initialize returns. A callback raised during it would still find the
        // earlier value, and if it throws, the control stays under the parent without a link.
        widget.InstantiatedWidget = control.SceneObject;
        // Comes last, so that the descriptor already holds its scene object when the outline is
        // updated.
        widget.UpdateOutlineColor();
    }
}
