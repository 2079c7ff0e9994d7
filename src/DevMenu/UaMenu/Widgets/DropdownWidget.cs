using DevMenu.Controls;
using Engine;
using Engine.Interface;

namespace UaMenu.V2;

/// <summary>One of several options, picked from a list. The value -1 means that nothing is chosen.</summary>
public sealed class DropdownModel : ChoiceModel<DropdownView>
{
    /// <summary>Replacing them keeps the selected index, or selects the last one if there are fewer now.</summary>
    public override string[] Options
    {
        get => base.Options;
        set
        {
            base.Options = value;
            View?.SetOptions(value);
            if (value.Length > 0 && Value >= value.Length) Value = value.Length - 1;
        }
    }

    protected override void Show(DropdownView view) => view.dropdown.SetSilently(Value);
}

public sealed class DropdownView : WidgetView
{
    [Authored] public Dropdown dropdown = null!;

    DropdownModel? model;

    public override void Init(WidgetModel model)
    {
        if (model is not DropdownModel widget) return;
        this.model = widget;
        ShowCaption(widget.Label);
        SetOptions(widget.Options);
        dropdown.Changed += index => widget.Value = index;
    }

    /// <summary>Replaces the entries without reporting a change. Without any, the control itself can't hold the selected index.</summary>
    public void SetOptions(string[]? options) => dropdown.Refill(options ?? [], model?.Value ?? dropdown.Value);
}
