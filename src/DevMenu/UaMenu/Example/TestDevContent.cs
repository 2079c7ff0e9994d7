/*
 * Fills the menu when the component starts, and shows the ways to choose a page: an explicit
 * index, or a default that changes between calls. OnStarted switches saving on, creates the pages
 * and then runs the Add methods, since stored values are applied while a widget is being added.
 * Widgets without an id are numbered in the order of adding, so inserting or moving one shifts the
 * generated ids after it, and values already in the file can then reach a different widget.
 */
using Engine;
using UaMenu.V2.Tabs;

namespace UaMenu.V2;

/// <summary>An example of how to fill the UA menu, with a widget of every kind. Each callback logs a line.</summary>
public sealed class TestDevContent : Component
{
    /// <summary>
    /// Page indexes count from 0. Page 0 has no constant here because it is the menu's initial
    /// default.
    /// </summary>
    const int FirstTab = 1, SecondTab = 2, VectorsTab = 3, MissingTab = 4;

    /// <summary>
    /// The radio and the switch are both handed this same array.
    /// </summary>
    static readonly string[] options = ["Option 1", "Option 2", "OPT3", "Foooooooooo"];

    [Authored] public Transform? objectToTransform;

    ColorModel? colorModel;
    /// <summary>
    /// Stays null until the wrapper's constructor has returned, which matters to LogNullableColor.
    /// </summary>
    NullableWidget<ColorModel>? nullableColor;

    /// <summary>
    /// Looked up at each use, so a menu destroyed with its scene is not held on to.
    /// </summary>
    static DevContent Menu => DevContent.Instance;

    protected override void OnStarted()
    {
        // Must precede the widgets: AddWidget fills a widget from the file only while saving is
        // on. It also creates the menu if there is none.
        DevContent.IsSerializationEnabled = true;
        foreach (var icon in (TabIcon[])[TabIcon.Gear, TabIcon.Dice, TabIcon.Flask, TabIcon.Wrench]) Menu.tabs.AddTab(icon);
        Menu.AddTransparencySlider();
        Menu.AddWidget(new AbTestModel());
        Menu.AddWidget(new ColorSchemeModel());
        AddFirstTab();
        // Affects later calls only. The three widgets added above without an index are already on
        // page 0, while those of AddInputs go to page 2.
        Menu.SetDefaultTabIndex(SecondTab);
        Menu.AddWidget(new SeparatorModel { Label = "SECOND TAB" }, FirstTab);
        AddInputs();
        AddChoosers();
        AddVectors();
        // There is no such page, so the rest goes to the first one.
        Menu.SetDefaultTabIndex(MissingTab);
        AddGroups();
    }

    /// <summary>
    /// The returned callback keeps the prefix: Logs&lt;int&gt;("Int field ") called with 12 logs
    /// "Int field 12".
    /// </summary>
    static Action<T> Logs<T>(string prefix) => value => Log.Info($"{prefix}{value}");

    /// <summary>
    /// With the prefix "Switch Field ", index 1 and "Option 2", the line is "Switch Field 1: Option
    /// 2".
    /// </summary>
    static Action<int, string> LogsOption(string prefix) => (index, option) => Log.Info($"{prefix}{index}: {option}");

    void AddFirstTab()
    {
        Menu.AddWidget(new SeparatorModel { Label = "FIRST TAB" }, FirstTab);
        // Initialisers assign in written order, so Value is set before onChange is attached and
        // that assignment cannot log a line.
        colorModel = new() { Label = "My Color", Value = Color.Blue, DefaultColor = Color.Blue, onChange = Logs<Color>("Color: ") };
        Menu.AddWidget(colorModel, FirstTab);
        Menu.AddWidget(new ButtonModel { Label = "Some Button", Button = "Click Me", onClick = () => Log.Info("Button click") }, FirstTab);
        var dropdown = new DropdownModel
        {
            Label = "My Dropdown",
            Options = ["Option1", "Option2", "Option3"],
            onChange = LogsOption("Dropdown Field "),
        };
        Menu.AddWidget(dropdown, FirstTab);
        // Replaced after AddWidget has bound the view and applied a stored value, so both of those
        // steps see the three-option list.
        dropdown.Options = ["New Option 1", "New option 2", "New Option 3", "New Option 4"];
    }

    static void AddInputs()
    {
        Menu.AddWidget(
            new FloatInputModel { Label = "Some Float", Value = 125.5f, Placeholder = "37.5", onChange = Logs<float>("Float field ") });
        Menu.AddWidget(new IntInputModel { Label = "Some Int", Value = 12, Placeholder = "33", onChange = Logs<int>("Int field ") });
        Menu.AddWidget(
            new InputModel { Label = "Some Text", Value = "Default", Placeholder = "Enter text...", onChange = Logs<string>("Field ") });
        Menu.AddWidget(new RadioModel { Label = "Some Radio", Options = options, Value = 1, onChange = Logs<int>("Radio Field ") });
    }

    static void AddChoosers()
    {
        Menu.AddWidget(new SeparatorModel { Label = "SECOND DIVIDER" }, FirstTab);
        Menu.AddWidget(
            new SliderModel { Label = "Some Slider", Min = 12, Max = 25, Value = 1, onChange = Logs<float>("Slider Field ") }, FirstTab);
        Menu.AddWidget(
            new SwitchModel { Label = "Some Switch", Options = options, Value = 1, onChange = LogsOption("Switch Field ") }, FirstTab);
        Menu.AddWidget(new TumblerModel { Label = "Some Tumbler", onChange = Logs<bool>("Tumbler Field ") }, FirstTab);
    }

    void AddVectors()
    {
        Menu.AddWidget(
            new Vector2Model { Label = "Vector 2", Value = -Vector2.UnitY, onChange = Logs<Vector2>("Vector2 Field ") }, VectorsTab);
        Menu.AddWidget(
            new Vector3Model { Label = "Vector 3", Value = Vector3.UnitX, onChange = Logs<Vector3>("Vector3 Field ") }, VectorsTab);
        Menu.AddWidget(
            new TransformModel { Label = "Transformation", Transform = objectToTransform, onChange = () => Log.Info("Transform Changed") },
            VectorsTab);
    }

    void AddGroups()
    {
        // The group's template must be registered and present: AddWidget returns null if it is
        // missing, and the next call needs the group.
        var group = Menu.AddWidget(new WidgetGroupModel { Label = "Test Group" })!;
        group.AddWidget(new InputModel { Label = "Input in group", Value = "I'm value", onChange = Logs<string>("Field ") });
        group.AddWidget(
            new DropdownModel { Label = "Selector", Options = ["Opt 1", "Opt 2", "Opt 3"], onChange = LogsOption("Dropdown Field ") });
        group.AddWidget(
            new ColorModel { Label = "Color in group", Value = Color.Blue, DefaultColor = Color.Blue, onChange = Logs<Color>("Color: ") });

        var input = new InputModel { Label = "Nullable input", Value = "Some default value", onChange = Logs<string>("Field ") };
        // The constructor itself adds the group and the input, so the wrapper can be discarded
        // when nobody asks whether the value is null.
        _ = new NullableWidget<InputModel>("Nullable input", nullAtStart: false, input);
        var cyan = new Color(0, 1, 1);
        var color = new ColorModel { Label = "Nullable color", Value = cyan, DefaultColor = cyan, IsCollapsed = false };
        // Starts collapsed, so it counts as null until the group is expanded, which logs the
        // colour. A change raised inside the constructor logs "null", as the field is not assigned
        // yet.
        nullableColor = new("Nullable color", nullAtStart: true, color, LogNullableColor);
    }

    /// <summary>A stored colour is reported while the wrapper is still being constructed.</summary>
    void LogNullableColor() =>
        Log.Info($"Nullable color: {(nullableColor != null && nullableColor.TryGetWidget(out var color) ? color.Value : "null")}");
}
