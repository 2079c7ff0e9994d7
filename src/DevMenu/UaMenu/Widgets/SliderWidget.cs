using System.Globalization;
using DevMenu.Controls;
using Engine;
using Engine.Interface;

namespace UaMenu.V2;

/// <summary>A number within a range, 0 to 1 at first.</summary>
public sealed class SliderModel : ValueModel<float, SliderView>
{
    public Action<float>? onChange;

    float minValue, maxValue = 1;
    bool wholeNumbers;

    public float Min
    {
        get => minValue;
        set
        {
            minValue = value;
            View?.slider.SetRange(minValue, maxValue);
        }
    }

    public float Max
    {
        get => maxValue;
        set
        {
            maxValue = value;
            View?.slider.SetRange(minValue, maxValue);
        }
    }

    public bool WholeNumbers
    {
        get => wholeNumbers;
        set
        {
            wholeNumbers = value;
            View?.slider.WholeNumbers = value;
        }
    }

    protected override string[] PersistedProperties => [nameof(Label), nameof(Min), nameof(Max), nameof(Value), nameof(WholeNumbers)];

    /// <summary>A shown slider takes only what its control can show, so that no callback gets a value outside the range.</summary>
    protected override float Normalize(float given) =>
        View == null ? given : Math.Clamp(wholeNumbers ? MathF.Round(given) : given, minValue, MathF.Max(minValue, maxValue));

    protected override void Show(SliderView view) => view.slider.Value = Value;

    protected override void RaiseChange() => onChange?.Invoke(Value);
}

public sealed class SliderView : WidgetView
{
    [Authored] public Label currentValue = null!;
    [Authored] public Slider slider = null!;

    public override void Init(WidgetModel model)
    {
        if (model is not SliderModel widget) return;
        ShowCaption(widget.Label);
        slider.SetRange(widget.Min, widget.Max);
        slider.Value = widget.Value;
        slider.WholeNumbers = widget.WholeNumbers;
        ShowNumber();
        slider.Changed += value =>
        {
            ShowNumber();
            if (!value.IsNear(widget.Value)) widget.Value = value;
        };
    }

    void ShowNumber() => currentValue.Text = slider.Value.ToString("0.##", CultureInfo.InvariantCulture);
}
