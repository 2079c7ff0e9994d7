/*
 * Builds the menu's canvas and controls in code and registers the builders as assets. Each
 * control's path is made from its component type, and Panel loads the controls by the same types
 * to fill the template fields of DevMenu. A builder lays out a row or column, adds the component
 * and sets its authored fields; texts, values and callbacks come later, through the component's
 * Init. The colour and scheme controls call other builders directly and so contain those controls.
 */
using DevMenu.Controls;
using Engine;
using Engine.Interface;
using UaMenu.Constants;

namespace DevMenu;

/// <summary>The templates of the first-generation menu: its canvas and its controls.</summary>
sealed class DevCanvasContent : ContentModule
{
    // Shares of a row's width.
    const float WideCaptionTo = .86f, SliderCaptionTo = .32f, MinFrom = .44f, TrackFrom = .53f, MaxFrom = .9f;
    /// <summary>
    /// Size and position of the open button are canvas units, measured at the top right anchor;
    /// alpha and tint are fractions of 1.
    /// </summary>
    const float OpenButtonSize = 64, OpenButtonX = -52, OpenButtonY = -150, PanelAlpha = .5f, OnTint = .25f;

    public override void Register()
    {
        // Passed as a delegate, not called: Root loads the controls' templates, so it must not run
        // before the lines below have registered them.
        Assets.Register(DevCanvas.TemplateName, Root);
        Add(ButtonControl);
        Add(SwitchControl);
        Add(ColorControl);
        Add(InputControl);
        Add(TumblerControl);
        Add(SeparatorControl);
        Add(SliderControl);
        // Has to yield a UICameraUtilsWidget, because Panel looks for that type and no other line
        // here registers it.
        Add(CameraTemplate.Build);
        Add(SchemesControl);
        Add(DropdownControl);
        Add(RadioControl);
    }

    /// <summary>
    /// UISliderWidget gives "DevControls/UISliderWidget", so renaming a control class also changes
    /// its path.
    /// </summary>
    static string PathOf<T>() => $"DevControls/{typeof(T).Name}";

    /// <summary>
    /// T is inferred from the builder's return type, which keeps path and component in step.
    /// Templates are built without a parent.
    /// </summary>
    static void Add<T>(Func<Transform?, T> build) where T : Component => Assets.Register(PathOf<T>(), () => build(null).SceneObject);

    /// <summary>
    /// Needs a matching Add in Register. The exclamation mark only silences the compiler and checks
    /// nothing.
    /// </summary>
    static T Load<T>() where T : Component => Assets.Load<T>(PathOf<T>())!;

    /// <summary>
    /// DevCanvas.OnCreated subscribes to the button and the menu, so both fields must be set by
    /// then.
    /// </summary>
    static SceneObject Root() => Canvas.Make(DevCanvas.TemplateName, Theme.CanvasOrder).AddComponent<DevCanvas>(canvas =>
    {
        var open = RectTransform.Make("Open", canvas.Transform);
        open.At(Anchors.TopRight, OpenButtonX, OpenButtonY, OpenButtonSize, OpenButtonSize);
        open.AddComponent<Image>(image => image.Sprite = Forms.LoadIcon("open"));
        open.AddComponent<Button>();
        canvas.buttonDevMenu = open.AddComponent<DraggableButton>();
        canvas.devMenu = Panel(canvas.Transform.ResizablePanel("Menu"));
    }).SceneObject;

    static DevMenu Panel(Image background) => background.AddComponent<DevMenu>(menu =>
    {
        background.Alpha = PanelAlpha;
        // One image serves as both the panel's background and the menu's opacity image.
        menu.menuOpacityImage = background;
        menu.buttonClose = menu.Transform.TitleBar("Dev menu").CloseButton();
        menu.widgetsParent = menu.Transform.PanelBody().Scrolling();
        menu.buttonWidgetPrefab = Load<UIButtonWidget>();
        menu.switchWidgetPrefab = Load<UISwitchWidget>();
        menu.colorWidgetPrefab = Load<UIColorWidget>();
        menu.inputWidgetPrefab = Load<UIInputWidget>();
        menu.tumblerWidgetPrefab = Load<UITumblerWidget>();
        menu.separatorWidgetPrefab = Load<UISeparatorWidget>();
        menu.sliderWidgetPrefab = Load<UISliderWidget>();
        menu.cameraUtilsWidgetPrefab = Load<UICameraUtilsWidget>();
        menu.colorSchemesWidgetPrefab = Load<UIColorSchemesWidget>();
        menu.dropdownWidgetPrefab = Load<UIDropdownWidget>();
        menu.radiobuttonsWidgetPrefab = Load<UIRadioButtonsWidget>();
    });

    static UIButtonWidget ButtonControl(Transform? parent) => Forms.Row("Button", parent).AddComponent<UIButtonWidget>(control =>
    {
        control.label = control.Transform.Caption();
        control.button = control.Transform.Cell("Button").TextButton();
        // The text inside the button, which Init sets apart from the row's caption.
        control.text = control.button.TextLabel();
    });

    static UISwitchWidget SwitchControl(Transform? parent) => Forms.Row("Switch", parent).AddComponent<UISwitchWidget>(control =>
    {
        control.label = control.Transform.Caption();
        var stepper = control.Transform.Stepper();
        control.leftButton = stepper.Left;
        control.selectedText = stepper.Text;
        control.rightButton = stepper.Right;
    });

    static UIColorWidget ColorControl(Transform? parent) => Forms.Column("Color", parent).AddComponent<UIColorWidget>(control =>
    {
        // One plate holds two strips: a header of RowHeight and, below it, the picker's sliders,
        // hence the summed height.
        var plate = Forms.Row("Picker", control.Transform, Theme.RowHeight + FormControls.PickerHeight);
        var header = plate.Strip("Header");
        control.label = header.Caption();
        var swatch = header.Cell("Swatch").Box(Color.White);
        // Starts RowHeight down, just under the header, and is given the swatch that sits in the
        // header.
        control.colorPicker = plate.Strip("Sliders", Theme.RowHeight, FormControls.PickerHeight).ColorPicker(swatch);
        // Built in place as a child, not loaded as a template, so it belongs to this control.
        // UIColorWidget.Init sets it up.
        control.alphaSlider = SliderControl(control.Transform);
    });

    static UIInputWidget InputControl(Transform? parent) => Forms.Row("Input", parent).AddComponent<UIInputWidget>(control =>
    {
        control.label = control.Transform.Caption();
        control.inputField = control.Transform.Cell("Field").InputField(InputKind.Text);
        // Init writes the default into this placeholder, so the field has to be made with one.
        control.defaultValue = control.inputField.Placeholder!;
    });

    static UITumblerWidget TumblerControl(Transform? parent) => Forms.Row("Tumbler", parent).AddComponent<UITumblerWidget>(control =>
    {
        control.label = control.Transform.Caption(to: WideCaptionTo);
        // Sits on the row itself, not in a cell, so the row as a whole is the button.
        control.button = control.AddComponent<Button>();
        // Relies on Forms.Row having put an image on the row; SetState recolours it.
        control.background = control.GetComponent<Image>()!;
        // Both pills exist all the time; SetState shows one and hides the other.
        control.onIndicator = control.Transform.Pill(isOn: true).SceneObject;
        control.offIndicator = control.Transform.Pill(isOn: false).SceneObject;
        // A quarter of the way from the row's colour to the accent: red goes from 29 towards 47
        // and ends at about 33.5.
        control.onColor = Color.Lerp(Theme.Row, Theme.Accent, OnTint);
        control.offColor = Theme.Row;
    });

    static UISeparatorWidget SeparatorControl(Transform? parent)
    {
        var caption = Forms.Heading("Separator", parent);
        // The component goes on the caption's parent because Add registers the component's own
        // object. On the caption, the template would be the label without its row.
        return caption.Transform.Parent!.AddComponent<UISeparatorWidget>(control => control.label = caption);
    }

    /// <summary>
    /// From left to right: caption up to .32 of the width, value to .44, lower limit to .53, track
    /// to .9, then the upper limit.
    /// </summary>
    static UISliderWidget SliderControl(Transform? parent) => Forms.Row("Slider", parent).AddComponent<UISliderWidget>(control =>
    {
        var row = control.Transform;
        control.labelText = row.Caption(to: SliderCaptionTo);
        control.sliderValue = row.Cell("Value", SliderCaptionTo, MinFrom).Text();
        control.minValue = row.Cell("Min", MinFrom, TrackFrom).Text("", Align.Right, Theme.Hint);
        control.slider = row.Cell("Slider", TrackFrom, MaxFrom).Slider();
        control.maxValue = row.Cell("Max", MaxFrom).Text("", Align.Left, Theme.Hint);
    });

    static UIDropdownWidget DropdownControl(Transform? parent) => Forms.Row("Dropdown", parent).AddComponent<UIDropdownWidget>(control =>
    {
        control.label = control.Transform.Caption();
        control.dropdown = control.Transform.Cell("Dropdown").Dropdown();
    });

    static UIRadioButtonsWidget RadioControl(Transform? parent) =>
        Forms.Column("Radio", parent).AddComponent<UIRadioButtonsWidget>(control =>
        {
            // The caption may take the full width, as the toggles go below it.
            control.groupLabel = Forms.Row("Header", control.Transform).Caption(to: 1);
            control.togglesGroup = Forms.Indented("Toggles", control.Transform).AddComponent<ToggleGroup>();
            // Comes from the other menu's templates, which must be registered before this builder
            // runs. Init makes a copy for each option.
            control.togglePrefab = Assets.Load<Toggle>(UaMenu.V2.UaMenuContent.RadioToggle)!;
        });

    static UIColorSchemesWidget SchemesControl(Transform? parent) =>
        Forms.Column("Schemes", parent).AddComponent<UIColorSchemesWidget>(control =>
        {
            // Each call of List adds a row, so the order of these lines is the order on screen.
            control.schemesList = List(Labels.ColorScheme);
            control.presetsList = List(Labels.Preset);
            control.propertiesList = List(Labels.Parameter);
            // The whole colour control, including its alpha slider.
            control.colorWidget = ColorControl(control.Transform);
            var footer = Forms.Row("Footer", control.Transform);
            // Takes the share of the width that a caption has in other rows, leaving the rest to
            // the button.
            control.gradientImage = footer.Cell("Gradient", 0, Theme.CaptionShare).AddComponent<RawImage>();
            control.revertButton = footer.Cell("Revert").TextButton(Labels.Reset);

            Dropdown List(string caption)
            {
                var row = Forms.Row("List", control.Transform);
                row.Caption(caption);
                return row.Cell("Dropdown").Dropdown();
            }
        });
}
