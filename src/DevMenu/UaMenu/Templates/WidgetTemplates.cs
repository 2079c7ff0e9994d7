/*
 * Assembles each widget view from rows, columns and cells, and assigns the controls to the view's
 * fields in the AddComponent callback. Cell positions are shares of the row's width from 0 to 1,
 * so neighbours meet at a common constant. Composite views call the simpler builders with their
 * own transform, or one inside it, as the parent. ExpandableHeader, AddVectorControls and Axis
 * make the parts which several views have in common. A view gets its values later, when
 * WidgetView.Bind gives it a model.
 */
using DevMenu;
using DevMenu.Controls;
using Engine;
using Engine.Interface;
using UaMenu.Constants;

namespace UaMenu.V2;

/// <summary>Builds the view of each widget kind: a template of its own with a null parent, or a part of a composite view.</summary>
static class WidgetTemplates
{
    // Shares of a row's width.
    const float Half = .5f, Third = 1 / 3f, NumberFrom = .86f, RevertFrom = .92f, VectorCaptionTo = .23f, AxisLetterShare = .25f;

    public static ButtonView Button(Transform? parent) => Forms.Row("Button", parent).AddComponent<ButtonView>(view =>
    {
        view.button = view.Transform.Cell("Button").TextButton();
        view.buttonText = view.button.TextLabel();
        view.label = view.Transform.Caption();
    });

    /// <summary>
    /// This view gets no caption. Its label stays null, which ShowCaption and SetOutline of the
    /// base class accept.
    /// </summary>
    public static DoubleButtonView DoubleButton(Transform? parent) => Forms.Row("Buttons", parent).AddComponent<DoubleButtonView>(view =>
    {
        view.button = view.Transform.Cell("Main", 0, Half).TextButton();
        view.buttonText = view.button.TextLabel();
        view.secondaryButton = view.Transform.Cell("Secondary", Half).TextButton();
        view.secondaryButtonText = view.secondaryButton.TextLabel();
    });

    public static SeparatorView Separator(Transform? parent)
    {
        var caption = Forms.Heading("Separator", parent);
        // Heading returns the label inside the row, so the view goes on the label's parent. That
        // makes the whole row the object which the caller receives.
        return caption.Transform.Parent!.AddComponent<SeparatorView>(view => view.label = caption);
    }

    public static TumblerView Tumbler(Transform? parent) => Forms.Row("Tumbler", parent).AddComponent<TumblerView>(view =>
    {
        view.label = view.Transform.Caption(to: NumberFrom);
        // The button is on the row itself and not in a cell, so the caption belongs to the
        // clickable area too.
        view.button = view.AddComponent<Button>();
        view.onIndicator = view.Transform.Pill(isOn: true).SceneObject;
        view.offIndicator = view.Transform.Pill(isOn: false).SceneObject;
    });

    public static SliderView Slider(Transform? parent) => Forms.Row("Slider", parent).AddComponent<SliderView>(view =>
    {
        view.label = view.Transform.Caption();
        // The slider ends at .86 of the row, exactly where the cell of its value begins.
        view.slider = view.Transform.Cell("Slider", to: NumberFrom).Slider();
        view.currentValue = view.Transform.Cell("Value", NumberFrom).Text();
    });

    public static SwitchView Switch(Transform? parent) => Forms.Row("Switch", parent).AddComponent<SwitchView>(view =>
    {
        view.label = view.Transform.Caption();
        var stepper = view.Transform.Stepper();
        view.leftButton = stepper.Left;
        view.value = stepper.Text;
        view.rightButton = stepper.Right;
    });

    public static DropdownView Dropdown(Transform? parent) => Forms.Row("Dropdown", parent).AddComponent<DropdownView>(view =>
    {
        view.label = view.Transform.Caption();
        view.dropdown = view.Transform.Cell("Dropdown").Dropdown();
    });

    public static RadioView Radio(Transform? parent) => Forms.Column("Radio", parent).AddComponent<RadioView>(view =>
    {
        view.label = Forms.Row("Header", view.Transform).Caption(to: 1);
        view.toggleGroup = Forms.Indented("Toggles", view.Transform).AddComponent<ToggleGroup>();
        // Only an empty toggle group is built here. The view gets the prefab for its toggles,
        // whose name must be registered by the time this runs.
        view.togglePrefab = Assets.Load<Toggle>(UaMenuContent.RadioToggle)!;
    });

    public static InputView Input(Transform? parent) => Forms.Row("Input", parent).AddComponent<InputView>(view =>
    {
        view.label = view.Transform.Caption();
        view.inputField = view.Transform.Cell("Field").InputField(InputKind.Number);
        view.placeholder = view.inputField.Placeholder!;
    });

    public static ColorView Color(Transform? parent) => Forms.Row("Color", parent).AddComponent<ColorView>(view =>
    {
        // Room for the picker and, below it, one row for the alpha slider.
        const float editorHeight = FormControls.PickerHeight + FormControls.PickerRowHeight;
        var header = ExpandableHeader(view, editorHeight);
        // The color's full name is needed because plain Color means this class's own method here.
        // The swatch is also handed to the picker below.
        var swatch = header.Cell("Swatch", to: RevertFrom).Box(Engine.Color.White);
        view.revertButton = header.Cell("Revert", RevertFrom).IconButton("revert");

        var editor = view.Transform.Strip("Editor", Theme.RowHeight, editorHeight);
        view.colorEditorObject = editor.SceneObject;
        view.colorPicker = editor.ColorPicker(swatch);
        // Starts at the picker's height within the editor, so the row lies right under the picker
        // and fills the rest of the strip.
        var alpha = editor.Strip("Alpha", FormControls.PickerHeight, FormControls.PickerRowHeight);
        alpha.Caption(Labels.AlphaChannel, FormControls.PickerCaptionShare).Style = Theme.Hint;
        view.alphaSlider = alpha.Cell("Slider", FormControls.PickerCaptionShare).Slider();
        // The color editor starts closed, while the one in Transform starts open.
        view.SetEditorState(false);
    });

    public static Vector2View Vector2(Transform? parent) =>
        Forms.Row("Vector 2", parent).AddComponent<Vector2View>(view => AddVectorControls(view, axes: 2));

    public static Vector3View Vector3(Transform? parent) => Forms.Row("Vector 3", parent).AddComponent<Vector3View>(view =>
    {
        // This adds only X and Y, and Z follows separately. Both calls must be given three axes,
        // or the cells would differ in width and overlap.
        AddVectorControls(view, axes: 3);
        (view.zHandle, view.zInputField) = Axis(view.Transform, "Z", index: 2, axes: 3);
    });

    public static TransformView Transform(Transform? parent) => Forms.Row("Transform", parent).AddComponent<TransformView>(view =>
    {
        // Three vector rows, with one gap counted for each.
        const float editorHeight = 3 * (Theme.RowHeight + Theme.Gap);
        ExpandableHeader(view, editorHeight).Cell("Arrow", RevertFrom).Icon("down");
        view.ShowCaption("Transform");
        var editor = Forms.Column("Rows", view.Transform.Strip("Editor", Theme.RowHeight, editorHeight)).Fill(Theme.Gap, 0, Theme.Gap, 0);
        view.editorObject = editor.SceneObject;
        // Vector3 is the builder above, so position, rotation and scale each get a full vector
        // view with a reset button of its own.
        view.positionView = Vector3(editor);
        view.rotationView = Vector3(editor);
        view.scaleView = Vector3(editor);
        view.SetEditorState(true);
    });

    public static WidgetGroupView Group(Transform? parent) => Forms.Column("Group", parent).AddComponent<WidgetGroupView>(view =>
    {
        view.label = Forms.Heading("Header", view.Transform);
        var header = view.label.Transform.Parent!;
        // The button is on the heading's row and not on the column, so the group's widgets stay
        // outside its area.
        view.headerButton = header.AddComponent<Button>();
        view.arrow = header.Cell("Arrow", RevertFrom).Icon("down").Transform;
        view.container = Forms.Indented("Widgets", view.Transform);
        // The object of the container alone, so that switching it off leaves the header visible.
        view.groupObject = view.container.SceneObject;
    });

    public static CameraUtilitiesView CameraUtilities(Transform? parent)
    {
        var controls = CameraTemplate.Build(parent);
        return controls.AddComponent<CameraUtilitiesView>(view => view.controls = controls);
    }

    public static BuildInfoView BuildInfo(Transform? parent) => Forms.Row("Build Info", parent).AddComponent<BuildInfoView>(view =>
    {
        // The three cells split the row evenly: 0 to 1/3, 1/3 to 2/3, and 2/3 to the end.
        view.versionText = view.Transform.Cell("Version", 0, Third).Text();
        view.buildText = view.Transform.Cell("Build", Third, 1 - Third).Text();
        view.branchText = view.Transform.Cell("Branch", 1 - Third).Text();
    });

    public static AbTestView AbTest(Transform? parent) => Forms.Column("AB Test", parent).AddComponent<AbTestView>(view =>
    {
        // The parts are complete widget views, but they stay without models until AbTestView.Init
        // binds them.
        view.testUrlTumbler = Tumbler(view.Transform);
        view.groupsDropdown = Dropdown(view.Transform);
        view.resetButton = Button(view.Transform);
    });

    public static ColorSchemeView ColorScheme(Transform? parent) => Forms.Column("Schemes", parent).AddComponent<ColorSchemeView>(view =>
    {
        view.schemesList = Dropdown(view.Transform);
        view.presetsList = Dropdown(view.Transform);
        view.targetsList = Dropdown(view.Transform);
        view.propertiesList = Dropdown(view.Transform);
        view.colorWidget = Color(view.Transform);
        // This is the color widget's own button and not a second one, so both views refer to the
        // same control.
        view.revertButton = view.colorWidget.revertButton;
    });

    /// <summary>The first row of an expandable view: its caption, on a button as large as the row.</summary>
    static RectTransform ExpandableHeader(ExpandableView view, float editorHeight)
    {
        var header = view.Transform.Strip("Header");
        view.expandButton = header.BlankButton(Engine.Color.Clear);
        view.label = header.Caption();
        view.initialHeight = Theme.RowHeight;
        // Counts the header row plus the editor. The caller must place its editor strip at
        // Theme.RowHeight and give it the same editorHeight, or the view's height won't match its
        // content.
        view.expandedHeight = Theme.RowHeight + editorHeight;
        return header;
    }

    static void AddVectorControls<T>(VectorView<T> view, int axes) where T : struct
    {
        view.label = view.Transform.Caption(to: VectorCaptionTo);
        (view.xHandle, view.xInputField) = Axis(view.Transform, "X", index: 0, axes);
        (view.yHandle, view.yInputField) = Axis(view.Transform, "Y", index: 1, axes);
        view.resetButton = view.Transform.Cell("Reset", RevertFrom).IconButton("revert");
    }

    /// <summary>
    /// Splits the space between caption and reset button evenly among the axes, then gives the
    /// first quarter of each share to the letter's drag handle and the rest to the number field.
    /// With three axes a share is (.92 - .23) / 3 = .23, so index 1 starts at .46, its field at
    /// .5175, and it ends at .69. The index must be less than axes, or the cells would run into the
    /// reset button.
    /// </summary>
    static (DragHandle, InputField) Axis(Transform row, string letter, int index, int axes)
    {
        float width = (RevertFrom - VectorCaptionTo) / axes;
        float from = VectorCaptionTo + index * width;
        float fieldFrom = from + AxisLetterShare * width;
        var handle = row.Cell(letter, from, fieldFrom).TextButton(letter).AddComponent<DragHandle>();
        return (handle, row.Cell($"{letter} Field", fieldFrom, from + width).InputField(InputKind.Number));
    }
}
