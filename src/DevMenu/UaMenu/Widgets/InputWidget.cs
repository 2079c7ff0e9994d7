using DevMenu.Controls;
using Engine;
using Engine.Interface;

namespace UaMenu.V2;

/// <summary>Base of the models that are typed into a field. The value changes when the edit ends.</summary>
public abstract class InputModelBase<T> : ValueModel<T, InputView>
{
    public Action<T>? onChange;

    string? placeholder;

    /// <summary>The hint in the empty field.</summary>
    public string? Placeholder
    {
        get => placeholder;
        set
        {
            placeholder = value;
            View?.placeholder.Text = value ?? "";
        }
    }

    internal abstract string Text { get; }

    /// <summary>Takes what was typed. Text that does not parse changes nothing.</summary>
    internal abstract void Submit(string text);

    protected override void Show(InputView view) => view.inputField.SetSilently(Text);

    protected override void RaiseChange() => onChange?.Invoke(Value);
}

public sealed class InputModel : InputModelBase<string>
{
    public InputModel() => Value = "";

    internal override string Text => Value;

    internal override void Submit(string text) => Value = text;

    /// <summary>A saved file may hold null.</summary>
    protected override string Normalize(string? given) => given ?? "";
}

public sealed class IntInputModel : InputModelBase<int>
{
    internal override string Text => NumberText.Of(Value);

    internal override void Submit(string text)
    {
        if (NumberText.TryParse(text, out int number)) Value = number;
    }
}

public sealed class FloatInputModel : InputModelBase<float>
{
    internal override string Text => NumberText.Of(Value);

    internal override void Submit(string text)
    {
        if (NumberText.TryParse(text, out float number) && !number.IsNear(Value)) Value = number;
    }
}

/// <summary>The view of all three input kinds. The template's field takes decimal numbers.</summary>
public sealed class InputView : WidgetView
{
    [Authored] public InputField inputField = null!;
    [Authored] public Label placeholder = null!;

    public override void Init(WidgetModel model)
    {
        switch (model)
        {
            case InputModel text: Init(text, InputKind.Text); break;
            case IntInputModel integer: Init(integer, InputKind.Integer); break;
            case FloatInputModel number: Init(number, inputField.Kind); break;
        }
    }

    void Init<T>(InputModelBase<T> widget, InputKind kind)
    {
        ShowCaption(widget.Label);
        placeholder.Text = widget.Placeholder ?? "";
        inputField.Kind = kind;
        inputField.SetSilently(widget.Text);
        inputField.Ended += widget.Submit;
    }
}
