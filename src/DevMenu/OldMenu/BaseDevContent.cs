/*
 * Gathers the rows of a menu as plain descriptors and ties them to the running menu through static
 * events. Opacity and button visibility go out through the two events declared here, which
 * DevCanvas hears. The canvas's visibility and the settings' outline colour come in through the
 * handlers that Subscribe attaches. The constructor subscribes, DevCanvas.Own subscribes again,
 * and the canvas disposes of the contents it owns, so subscribing and leaving must both bear
 * repetition.
 */
using Engine;
using UaMenu.Constants;

namespace DevMenu;

/// <summary>
/// The description of a first-generation menu: a list of descriptors that begins with the opacity slider. Every Add method appends one
/// and returns the content, so that calls chain. It listens to static events until it is disposed, which its canvas does at its end.
/// </summary>
public class BaseDevContent : IDisposable
{
    /// <summary>
    /// The handlers of the two static events live in these holders and are null until someone
    /// subscribes, hence the null checks where they are raised.
    /// </summary>
    static readonly PerWorld<Action<bool>?> debugButtonVisibilityChanged = new(() => null);
    static readonly PerWorld<Action<float>?> menuOpacityChanged = new(() => null);

    public BaseDevContent()
    {
        // Starts at 0 in the range 0 to 1. The delegate is only stored here, and it calls the
        // override if a derived class has one.
        AddSlider(Labels.TransparencySlider, 0, 0, 1, ChangeMenuOpacity);
        // From here on the static events refer to this object, so it stays alive and keeps getting
        // calls until Dispose.
        Subscribe();
    }

    public static event Action<bool>? OnChangeDebugButtonVisibility
    {
        add => debugButtonVisibilityChanged.Value += value;
        remove => debugButtonVisibilityChanged.Value -= value;
    }

    public static event Action<float>? OnChangeMenuOpacity
    {
        add => menuOpacityChanged.Value += value;
        remove => menuOpacityChanged.Value -= value;
    }

    public List<Widget> Widgets { get; } = [];

    public BaseDevContent AddButtonWidget(string label, string text, Action? onClick) => Add(new ButtonWidget(label, text, onClick));

    public BaseDevContent AddColorWidget(string label, Color currentColor, Action<Color>? onChange) =>
        Add(new ColorWidget(label, currentColor, onChange));

    /// <summary>
    /// The only Add method that takes a name for GetWidget; the others leave the descriptor's name
    /// null.
    /// </summary>
    public BaseDevContent AddDropdownWidget(
        string label, string[] options, Action<int>? onChange, int selected = 0, string? widgetName = null) =>
        Add(new DropdownWidget(label, options, onChange, selected, widgetName));

    public BaseDevContent AddRadiobuttonsWidget(string label, string[] options, Action<int>? onChange, int selected = 0) =>
        Add(new RadioButtonsWidget(label, options, onChange, selected));

    public BaseDevContent AddColorSchemeWidget(Action<Color, int>? onChange = null) => Add(new ColorSchemeWidget(onChange));

    public BaseDevContent AddStaticCameraPresetsWidget() => Add(new StaticCameraPresetWidget());

    public BaseDevContent AddInputWidget(string label, Action<string>? setValue) => Add(new InputWidget(label, setValue));

    public BaseDevContent AddInputWidget(string label, string defaultValue, Action<string>? setValue) =>
        Add(new InputWidget(label, defaultValue, setValue));

    public BaseDevContent AddInputIntWidget(string label, Action<int>? setValue) => Add(new InputIntWidget(label, setValue));

    /// <summary>
    /// The number is turned into the hint of the empty field. It is not reported through setValue.
    /// </summary>
    public BaseDevContent AddInputIntWidget(string label, int defaultValue, Action<int>? setValue) =>
        Add(new InputIntWidget(label, setValue, defaultValue));

    public BaseDevContent AddInputFloatWidget(string label, Action<float>? setValue) => Add(new InputFloatWidget(label, setValue));

    public BaseDevContent AddInputFloatWidget(string label, float defaultValue, Action<float>? setValue) =>
        Add(new InputFloatWidget(label, setValue, defaultValue));

    /// <summary>
    /// The three overloads differ only in what the callback gets: the item's text, its index, or
    /// both. A bare null fits all three and does not compile without a cast.
    /// </summary>
    public BaseDevContent AddSwitchWidget(string label, string[] items, int currentIndex, Action<string>? onValueChange) =>
        Add(new SwitchWidget(label, items, currentIndex) { OnValueChange = onValueChange });

    public BaseDevContent AddSwitchWidget(string label, string[] items, int currentIndex, Action<int>? onIndexChange) =>
        Add(new SwitchWidget(label, items, currentIndex) { OnIndexChange = onIndexChange });

    public BaseDevContent AddSwitchWidget(string label, string[] items, int currentIndex, Action<int, string>? onChange) =>
        Add(new SwitchWidget(label, items, currentIndex) { OnChange = onChange });

    public BaseDevContent AddTumblerWidget(string label, bool isOn, Action<bool>? onChange) =>
        Add(new TumblerWidget(label, isOn, onChange));

    public BaseDevContent AddSeparator(string label) => Add(new SeparatorWidget(label));

    public BaseDevContent AddSlider(string label, float value, float minValue, float maxValue, Action<float>? onChange) =>
        Add(new SliderWidget(label, value, minValue, maxValue, onChange));

    /// <summary>The component on the control of the first descriptor with that name; null if there is none, or it isn't built.</summary>
    public T? GetWidget<T>(string? widgetInstanceName) where T : class =>
        Widgets.Find(widget => widget.InstanceName == widgetInstanceName)?.InstantiatedWidget is { IsDestroyed: false } control
            ? control.GetComponent<T>() : null;

    /// <summary>Leaves the static events. A finalizer could not do that: they would keep the content alive.</summary>
    public void Dispose()
    {
        // May run more than once, since removing a handler that is not attached does nothing.
        Unsubscribe();
        // Matters only if a derived class declares a finalizer.
        GC.SuppressFinalize(this);
    }

    internal void Subscribe()
    {
        // Leaves first, so that a second call doesn't attach the handlers twice and run them twice
        // for one event.
        Unsubscribe();
        DevCanvas.OnDevContentEnable += DevCanvas_OnDevContentEnable;
        DevMenuSettings.OnOutlineColorChanged += DevMenuSettings_OnOutlineColorChanged;
    }

    /// <summary>Raises <see cref="OnChangeDebugButtonVisibility"/>.</summary>
    protected static void ChangeDebugButtonVisibility(bool isVisible) => debugButtonVisibilityChanged.Value?.Invoke(isVisible);

    /// <summary>
    /// Descriptors without a control are passed over by UpdateOutlineColor itself.
    /// </summary>
    protected virtual void DevMenuSettings_OnOutlineColorChanged() => Widgets.ForEach(widget => widget.UpdateOutlineColor());

    /// <summary>
    /// An override that leaves out the base call cuts the slider off from the canvas, which sets
    /// the panel's opacity on this event.
    /// </summary>
    protected virtual void ChangeMenuOpacity(float value) => menuOpacityChanged.Value?.Invoke(value);

    /// <summary>Called when the menu is shown or hidden.</summary>
    protected virtual void DevCanvas_OnDevContentEnable(bool isShowing) { }

    void Unsubscribe()
    {
        DevCanvas.OnDevContentEnable -= DevCanvas_OnDevContentEnable;
        DevMenuSettings.OnOutlineColorChanged -= DevMenuSettings_OnOutlineColorChanged;
    }

    /// <summary>
    /// The result has the base type, so a method that a derived class adds can't follow an Add
    /// method in a chain without a cast.
    /// </summary>
    BaseDevContent Add(Widget widget)
    {
        Widgets.Add(widget);
        return this;
    }
}
