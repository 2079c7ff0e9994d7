using Engine;
using Engine.Interface;

namespace UaMenu.V2;

/// <summary>One of several options, stepped through by two arrows that wrap around. New options show at the next change.</summary>
public sealed class SwitchModel : ChoiceModel<SwitchView>
{
    protected override int Normalize(int given)
    {
        if (Options.Length == 0) return given;
        return given < 0 ? Options.Length - 1 : given < Options.Length ? given : 0;
    }

    protected override void Show(SwitchView view) => view.ShowOption(this);
}

public sealed class SwitchView : WidgetView
{
    [Authored] public Label value = null!;
    [Authored] public Button leftButton = null!, rightButton = null!;

    public override void Init(WidgetModel model)
    {
        if (model is not SwitchModel widget) return;
        ShowCaption(widget.Label);
        ShowOption(widget);
        leftButton.Clicked += () => widget.Value--;
        rightButton.Clicked += () => widget.Value++;
    }

    internal void ShowOption(SwitchModel widget) => value.Text = widget.Options.ElementAtOrDefault(widget.Value) ?? "";
}
