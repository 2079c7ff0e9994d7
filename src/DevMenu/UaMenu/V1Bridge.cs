/*
 * Offers the older style of call, with a method for each widget kind, to classes that derive from
 * it. Each call packs its arguments into a model and passes that to DevContent.AddWidget, directly
 * or through another method here. Starting values are set before the model has a view, so setting
 * them raises no callbacks.
 */
using Engine;

namespace UaMenu.V2;

/// <summary>
/// The calls of the first-generation menu's content, building widgets of the UA menu. Each returns the added model, or null if its
/// template is missing. A negative tab index means the menu's default page.
/// </summary>
public class V1Bridge
{
    /// <summary>
    /// Read once, when the object is constructed, so later calls keep using that same instance.
    /// </summary>
    protected readonly DevContent devContent = DevContent.Instance;

    protected ButtonModel? AddButtonWidget(string label, string text, Action? callback, int tabIndex = -1) =>
        devContent.AddWidget(new ButtonModel { Label = label, Button = text, onClick = callback }, tabIndex);

    /// <summary>
    /// The current color is stored as the default color too, so the default is whatever the caller
    /// passed at this moment.
    /// </summary>
    protected ColorModel? AddColorWidget(string label, Color currentColor, Action<Color>? onChange, int tabIndex = -1) => devContent
        .AddWidget(new ColorModel { Label = label, Value = currentColor, DefaultColor = currentColor, onChange = onChange }, tabIndex);

    protected DropdownModel? AddDropdownWidget(
        string label, string[] options, Action<int>? onChange, int selected = 0, int tabIndex = -1) =>
        devContent.AddWidget(new DropdownModel { Label = label, Options = options, Value = selected, onIndexChange = onChange }, tabIndex);

    /// <summary>
    /// Gives the same DropdownModel as AddDropdownWidget, so callers handle both alike.
    /// </summary>
    protected DropdownModel? AddRadiobuttonsWidget(
        string label, string[] options, Action<int>? onChange, int selected = 0, int tabIndex = -1) =>
        AddDropdownWidget(label, options, onChange, selected, tabIndex);

    protected ColorSchemeModel? AddColorSchemeWidget(int tabIndex = -1) => devContent.AddWidget(new ColorSchemeModel(), tabIndex);

    /// <summary>Adds nothing; it only lets old contents compile.</summary>
    protected void AddStaticCameraPresetsWidget() { }

    protected InputModel? AddInputWidget(string label, Action<string>? setValue, int tabIndex = -1) =>
        devContent.AddWidget(new InputModel { Label = label, onChange = setValue }, tabIndex);

    /// <summary>
    /// There is no parameter for a starting value. The model's kind decides that the callback
    /// receives an int and not text.
    /// </summary>
    protected IntInputModel? AddInputIntWidget(string label, Action<int>? setValue, int tabIndex = -1) =>
        devContent.AddWidget(new IntInputModel { Label = label, onChange = setValue }, tabIndex);

    protected FloatInputModel? AddInputFloatWidget(string label, Action<float>? setValue, int tabIndex = -1) =>
        devContent.AddWidget(new FloatInputModel { Label = label, onChange = setValue }, tabIndex);

    /// <summary>
    /// The two-parameter lambda selects the overload that takes an index and an item, and drops the
    /// index. A bare null as the callback would be ambiguous among the three overloads, so it needs
    /// a cast.
    /// </summary>
    protected DropdownModel? AddSwitchWidget(
        string label, string[] items, int currentIndex, Action<string>? onValueChange, int tabIndex = -1) =>
        AddSwitchWidget(label, items, currentIndex, (_, item) => onValueChange?.Invoke(item), tabIndex);

    /// <summary>
    /// The index and the callback change places here, because AddDropdownWidget takes the callback
    /// first.
    /// </summary>
    protected DropdownModel? AddSwitchWidget(
        string label, string[] items, int currentIndex, Action<int>? onIndexChange, int tabIndex = -1) =>
        AddDropdownWidget(label, items, onIndexChange, currentIndex, tabIndex);

    protected DropdownModel? AddSwitchWidget(
        string label, string[] items, int currentIndex, Action<int, string>? onChange, int tabIndex = -1) =>
        devContent.AddWidget(new DropdownModel { Label = label, Options = items, Value = currentIndex, onChange = onChange }, tabIndex);

    protected TumblerModel? AddTumblerWidget(string label, bool isOn, Action<bool>? onChange, int tabIndex = -1) =>
        devContent.AddWidget(new TumblerModel { Label = label, Value = isOn, onChange = onChange }, tabIndex);

    protected SeparatorModel? AddSeparator(string label, int tabIndex = -1) =>
        devContent.AddWidget(new SeparatorModel { Label = label }, tabIndex);

    /// <summary>
    /// An initializer runs in its written order, so Value is set before both limits, and Max before
    /// Min.
    /// </summary>
    protected SliderModel? AddSlider(
        string label, float value, float minValue, float maxValue, Action<float>? onChange, int tabIndex = -1) => devContent
        .AddWidget(new SliderModel { Label = label, Value = value, Max = maxValue, Min = minValue, onChange = onChange }, tabIndex);
}
