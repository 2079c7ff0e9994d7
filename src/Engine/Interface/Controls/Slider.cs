namespace Engine.Interface;

/// <summary>
/// A slider, whose value is dragged along its rectangle. The optional <see cref="Fill"/> and <see cref="Handle"/> follow the
/// value.
/// </summary>
public class Slider : Control, IPressBeforeDrag, IDrag
{
    [Authored] float min, max = 1, value;
    [Authored] bool wholeNumbers;

    /// <summary>The rectangle that stretches from the minimum to the value, or null.</summary>
    [Authored] public RectTransform? Fill { get; set; }

    /// <summary>The rectangle that is positioned at the value, or null.</summary>
    [Authored] public RectTransform? Handle { get; set; }

    /// <summary>Raised after every change by the player or by code, except <see cref="SetSilently"/>.</summary>
    public event Action<float>? Changed;

    public float Min { get => min; set => SetRange(value, max); }

    public float Max { get => max; set => SetRange(min, value); }

    public bool WholeNumbers
    {
        get => wholeNumbers;
        set
        {
            wholeNumbers = value;
            Value = this.value;
        }
    }

    public float Value { get => value; set => Set(value, notify: true); }

    /// <summary>The value mapped to the range 0 to 1.</summary>
    public float NormalizedValue { get => max == min ? 0 : (value - min) / (max - min); set => Value = min + (max - min) * value; }

    public void SetSilently(float newValue) => Set(newValue, notify: false);

    public void SetRange(float newMin, float newMax)
    {
        min = newMin;
        max = MathF.Max(newMin, newMax);
        Value = value;
        Show();
    }

    public void OnPressBeforeDrag(PointerEvent e) => Follow(e);

    public void OnDrag(PointerEvent e) => Follow(e);

    protected internal override void OnEnabled() => Show();

    void Follow(PointerEvent e)
    {
        if (!AcceptsInput || !e.TryGetLocal(Rect, out var point)) return;
        if (Rect.Width > 0) NormalizedValue = Math.Clamp((point.X - Rect.Rect.Min.X) / Rect.Width, 0, 1);
    }

    void Set(float wanted, bool notify)
    {
        float next = Math.Clamp(wholeNumbers ? MathF.Round(wanted) : wanted, min, max);
        if (next == value || float.IsNaN(next)) return;
        value = next;
        Show();
        if (notify) Changed?.Invoke(value);
    }

    void Show()
    {
        float fraction = NormalizedValue;
        if (Fill != null) Fill.AnchorMax = new(fraction, Fill.AnchorMax.Y);
        if (Handle != null) Handle.Anchor(new(fraction, .5f), new(fraction, .5f));
    }
}
