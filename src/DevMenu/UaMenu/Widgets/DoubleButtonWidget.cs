using Engine;
using Engine.Interface;

namespace UaMenu.V2;

/// <summary>Two buttons side by side.</summary>
public sealed class DoubleButtonModel : WidgetModel
{
    public Action? onMainButtonClick, onSecondaryButtonClick;

    string? mainButton, secondaryButton;

    public override bool ShouldBeSerialized { get; set; }

    public string? MainButton
    {
        get => mainButton;
        set
        {
            mainButton = value;
            ViewAs<DoubleButtonView>()?.ShowTexts(this);
        }
    }

    public string? SecondaryButton
    {
        get => secondaryButton;
        set
        {
            secondaryButton = value;
            ViewAs<DoubleButtonView>()?.ShowTexts(this);
        }
    }
}

public sealed class DoubleButtonView : WidgetView
{
    [Authored] public Label buttonText = null!, secondaryButtonText = null!;
    [Authored] public Button button = null!, secondaryButton = null!;

    public override void Init(WidgetModel model)
    {
        if (model is not DoubleButtonModel widget) return;
        ShowTexts(widget);
        button.Clicked += () => widget.onMainButtonClick?.Invoke();
        secondaryButton.Clicked += () => widget.onSecondaryButtonClick?.Invoke();
    }

    internal void ShowTexts(DoubleButtonModel widget)
    {
        buttonText.Text = widget.MainButton ?? "";
        secondaryButtonText.Text = widget.SecondaryButton ?? "";
    }
}
