using DevMenu.Controls;
using Engine;
using Engine.Interface;

namespace UaMenu.V2;

/// <summary>Base of the vector models.</summary>
public abstract class VectorModel<T> : ValueModel<T, VectorView<T>> where T : struct
{
    public Action<T>? onChange;

    /// <summary>What the reset button restores.</summary>
    public T DefaultValue { get; set; }

    protected override string[] PersistedProperties => [nameof(Label), nameof(Value), nameof(DefaultValue)];

    protected override void Show(VectorView<T> view) => view.SetFieldsValues(Value);

    protected override void RaiseChange() => onChange?.Invoke(Value);
}

/// <summary>Base of the vector views: a number field for each axis, beside a letter that changes it when dragged sideways.</summary>
public abstract class VectorView<T> : WidgetView where T : struct
{
    /// <summary>Units of the value for each pixel of a drag.</summary>
    [Authored] public float dragMultiplier = .5f;

    /// <summary>A drag changes the value in whole multiples of this.</summary>
    [Authored] public float dragStep = 1;
    [Authored] public InputField xInputField = null!, yInputField = null!;
    [Authored] public DragHandle xHandle = null!, yHandle = null!;
    [Authored] public Button resetButton = null!;

    VectorModel<T>? widget;
    float currentDragX, currentDragY;

    /// <summary>One for each axis, in order.</summary>
    protected abstract InputField[] Fields { get; }

    public override void Init(WidgetModel model)
    {
        if (model is not VectorModel<T> vector) return;
        widget = vector;
        ShowCaption(vector.Label);
        SetFieldsValues(vector.Value);
        foreach (var field in Fields) field.Ended += _ => ReadFields();
        xHandle.Dragged += OnXDrag;
        yHandle.Dragged += OnYDrag;
        resetButton.Clicked += DropToDefault;
    }

    public void SetFieldsValues(T value)
    {
        foreach (var (axis, field) in Fields.Index()) field.SetSilently(NumberText.Of(ToAxes(value)[axis]));
    }

    public void DropToDefault() => widget?.Value = widget.DefaultValue;

    public void OnXDrag(PointerEvent? e) => Drag(Vector3.UnitX, ref currentDragX, e);

    public void OnYDrag(PointerEvent? e) => Drag(Vector3.UnitY, ref currentDragY, e);

    protected abstract Vector3 ToAxes(T value);

    protected abstract T FromAxes(Vector3 axes);

    /// <summary>Applies the whole steps of a drag along an axis, and leaves the remainder in the accumulator.</summary>
    protected void Drag(Vector3 axis, ref float accumulator, PointerEvent? e)
    {
        if (e == null || widget == null) return;
        accumulator += e.Delta.X * dragMultiplier;
        float change = MathF.Truncate(accumulator / dragStep) * dragStep;
        accumulator -= change;
        widget.Value = FromAxes(ToAxes(widget.Value) + axis * change);
    }

    void ReadFields()
    {
        var axes = Vector3.Zero;
        foreach (var (axis, field) in Fields.Index())
        {
            if (!NumberText.TryParse(field.Text, out float number)) return;
            axes[axis] = number;
        }
        widget!.Value = FromAxes(axes);
    }
}
