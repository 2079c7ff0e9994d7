namespace UaMenu.V2;

/// <summary>A heading between widgets.</summary>
public sealed class SeparatorModel : LabeledModel<SeparatorView>
{
    public override bool ShouldBeSerialized { get; set; }
}

public sealed class SeparatorView : WidgetView
{
    public override void Init(WidgetModel model)
    {
        if (model is SeparatorModel widget) ShowCaption(widget.Label);
    }
}
