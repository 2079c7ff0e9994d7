using DevMenu.Controls;
using Engine;
using Engine.Interface;

namespace UaMenu.V2;

/// <summary>One of several options, picked from a list. The value -1 means that nothing is chosen.</summary>
public sealed class DropdownModel : ChoiceModel<DropdownView>
{
    /// <summary>Replacing them keeps the selected index.</summary>
    public override string[] Options
    {
        get => base.Options;
        set
        {
            base.Options = value;
            View?.SetOptions(value);
        }
    }

    protected override void Show(DropdownView view) => view.dropdown.SetSilently(Value);
}

public sealed class DropdownView : WidgetView
{
    [Authored] public Dropdown dropdown = null!;

    public override void Init(WidgetModel model)
    {
        if (model is not DropdownModel widget) return;
        ShowCaption(widget.Label);
        SetOptions(widget.Options);
        dropdown.SetSilently(widget.Value);
        dropdown.Changed += index => widget.Value = index;
    }

    /// <summary>Replaces the entries without reporting a change.</summary>
    public void SetOptions(string[]? options) => dropdown.Refill(options ?? [], dropdown.Value);
}
