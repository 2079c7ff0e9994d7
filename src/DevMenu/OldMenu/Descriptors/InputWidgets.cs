using System.Globalization;

namespace DevMenu;

/// <summary>A text field. Its text goes to <see cref="SetValue"/> when an edit ends.</summary>
public class InputWidget : Widget
{
    public Action<string> SetValue;

    /// <summary>The hint in the empty field.</summary>
    public string? defaultValue;

    public InputWidget(string label, Action<string>? setValue = null) : this(label, null, setValue) { }

    public InputWidget(string label, string? defaultValue, Action<string>? setValue = null) : base(label)
    {
        this.defaultValue = defaultValue;
        SetValue = setValue ?? DefaultChangeValue;
    }

    /// <summary>Takes the text when no callback was given.</summary>
    protected virtual void DefaultChangeValue(string s) { }
}

public class InputIntWidget(string label, Action<int>? setValue, int? defaultValue = null) : InputWidget(label, defaultValue?.ToString())
{
    public Action<int>? IntSetValue = setValue;

    /// <summary>The last number parsed; 0 after a text that is none.</summary>
    public int value;

    protected override void DefaultChangeValue(string s)
    {
        if (int.TryParse(s, out value)) IntSetValue?.Invoke(value);
    }
}

/// <summary>Writes and parses in the current culture.</summary>
public class InputFloatWidget(string label, Action<float>? setValue, float? defaultValue = null)
    : InputWidget(label, defaultValue?.ToString())
{
    public Action<float>? FloatSetValue = setValue;

    /// <summary>The last number parsed; 0 after a text that is none.</summary>
    public float value;

    protected override void DefaultChangeValue(string s)
    {
        // Without group separators, which would make 3 of "0,3" where the decimal separator is a point.
        if (float.TryParse(s, NumberStyles.Float, CultureInfo.CurrentCulture, out value)) FloatSetValue?.Invoke(value);
    }
}
