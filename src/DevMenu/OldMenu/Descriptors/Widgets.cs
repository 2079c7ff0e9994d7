/*
 * Describes the menu's controls as plain data: captions, starting values and callbacks. The Add
 * methods of BaseDevContent create these objects, and the controls get their content from such
 * values through their Init methods. The type of a descriptor tells which control is meant.
 */
using Engine;

namespace DevMenu;

public class ButtonWidget(string label, string text, Action? onClick) : Widget(label)
{
    public string Text = text;
    public Action? OnClick = onClick;
}

public class ColorWidget(string label, Color currentColor, Action<Color>? onChange) : Widget(label)
{
    public Color CurrentColor = currentColor;
    public Action<Color>? OnChange = onChange;
}

/// <summary>Arrows that step through the items and wrap around.</summary>
public class SwitchWidget(string label, string[] items, int currentIndex) : Widget(label)
{
    public string[] Items = items;
    /// <summary>
    /// Has to be a valid index into Items, since UISwitchWidget.Init reads that item at once.
    /// </summary>
    public int CurrentIndex = currentIndex;
    /// <summary>
    /// Each AddSwitchWidget overload fills one of the three callbacks and leaves the others null.
    /// </summary>
    public Action<string>? OnValueChange;
    public Action<int>? OnIndexChange;
    public Action<int, string>? OnChange;
}

/// <summary>An on/off switch.</summary>
public class TumblerWidget(string label, bool isOn, Action<bool>? onChange) : Widget(label)
{
    public bool IsOn = isOn;
    public Action<bool>? OnChange = onChange;
}

public class SeparatorWidget(string label) : Widget(label);

public class SliderWidget(string label, float value, float minValue, float maxValue, Action<float>? onChange) : Widget(label)
{
    public float Value = value, MinValue = minValue, MaxValue = maxValue;
    public Action<float>? OnChange = onChange;
}

/// <summary>
/// Carries no data and an empty caption; its type says it all.
/// </summary>
public class StaticCameraPresetWidget() : Widget("");

public class ColorSchemeWidget(Action<Color, int>? onChange = null) : Widget("Color schemes")
{
    /// <summary>Gets the changed colour and the id of its scheme.</summary>
    public readonly Action<Color, int>? OnChange = onChange;
}

/// <summary>
/// Passes its name on to the base, which lets GetWidget find it.
/// </summary>
public class DropdownWidget(string label, string[] options, Action<int>? onChange, int selected = 0, string? widgetName = null)
    : Widget(label, widgetName)
{
    public int SelectedIndex = selected;
    public string[] Options = options;
    public Action<int>? OnChange = onChange;
}

public class RadioButtonsWidget(string label, string[] options, Action<int>? onChange, int selected = 0) : Widget(label)
{
    public string[] Options = options;
    public Action<int>? OnChange = onChange;
    /// <summary>
    /// An index outside Options starts with no toggle on, as UIRadioButtonsWidget.Init compares it
    /// with each option's index.
    /// </summary>
    public int SelectedIndex = selected;
}
