namespace Engine.Interface;

/// <summary>A value that is dragged along its rectangle. Parts named in <see cref="Fill"/> and <see cref="Handle"/> follow it.</summary>
public class Slider : Control, IPressBeforeDrag, IDrag
{
    [Authored] float min, max = 1, value;
    [Authored] bool wholeNumbers, isVertical;

    /// <summary>Reaches from the low end to the value.</summary>
    [Authored] public RectTransform? Fill { get; set; }

    /// <summary>Stands at the value.</summary>
    [Authored] public RectTransform? Handle { get; set; }

    /// <summary>After every change, by hand or by code.</summary>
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

    public bool IsVertical
    {
        get => isVertical;
        set
        {
            isVertical = value;
            Show();
        }
    }

    public float Value { get => value; set => Set(value, tell: true); }

    /// <summary>The value as a share of its range.</summary>
    public float NormalizedValue { get => max == min ? 0 : (value - min) / (max - min); set => Value = min + (max - min) * value; }

    public void SetSilently(float newValue) => Set(newValue, tell: false);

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
        int axis = isVertical ? 1 : 0;
        if (Rect.Size[axis] > 0) NormalizedValue = Math.Clamp((point[axis] - Rect.Rect.Min[axis]) / Rect.Size[axis], 0, 1);
    }

    void Set(float wanted, bool tell)
    {
        float next = Math.Clamp(wholeNumbers ? MathF.Round(wanted) : wanted, min, max);
        if (next == value || float.IsNaN(next)) return;
        value = next;
        Show();
        if (tell) Changed?.Invoke(value);
    }

    void Show()
    {
        float share = NormalizedValue;
        if (Fill != null) Fill.AnchorMax = isVertical ? new(Fill.AnchorMax.X, share) : new(share, Fill.AnchorMax.Y);
        if (Handle != null) Handle.Anchor(isVertical ? new(.5f, share) : new(share, .5f), isVertical ? new(.5f, share) : new(share, .5f));
    }
}
