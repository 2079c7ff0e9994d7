namespace UaMenu.V2;

/// <summary>Base of the models that have a caption and are shown by a <typeparamref name="TView"/>.</summary>
public abstract class LabeledModel<TView> : WidgetModel where TView : WidgetView
{
    string? label;

    public string? Label
    {
        get => label;
        set
        {
            label = value;
            View?.ShowCaption(value);
        }
    }

    /// <summary>Null while no view of this kind is bound.</summary>
    protected TView? View => ViewAs<TView>();
}
