namespace UaMenu.V2;

/// <summary>Base of the switch and the dropdown: the value is an index into a list of texts.</summary>
public abstract class ChoiceModel<TView> : ValueModel<int, TView> where TView : WidgetView
{
    // Raised in this order, and only for an index that has an option.
    public Action<int>? onIndexChange;
    public Action<string>? onValueChange;
    public Action<int, string>? onChange;

    public virtual string[] Options { get; set; } = [];

    protected override bool IsValid => Value >= 0 && Value < Options.Length;

    protected override void RaiseChange()
    {
        // A callback may change the value or the options.
        int index = Value;
        string option = Options[index];
        onIndexChange?.Invoke(index);
        onValueChange?.Invoke(option);
        onChange?.Invoke(index, option);
    }
}
