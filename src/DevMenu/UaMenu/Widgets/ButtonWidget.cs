using DevMenu.Controls;
using Engine;
using Engine.Interface;

namespace UaMenu.V2;

/// <summary>A caption with a button. Without a text of its own the button takes the whole row and carries the caption.</summary>
public sealed class ButtonModel : LabeledModel<ButtonView>
{
    public Action? onClick;

    string? button;
    bool interactable = true;

    public override bool ShouldBeSerialized { get; set; }

    /// <summary>The text on the button.</summary>
    public string? Button
    {
        get => button;
        set
        {
            button = value;
            View?.ShowButtonText(value);
        }
    }

    public bool Interactable
    {
        get => interactable;
        set
        {
            interactable = value;
            View?.button.Interactable = value;
        }
    }
}

public sealed class ButtonView : WidgetView
{
    [Authored] public Label buttonText = null!;
    [Authored] public Button button = null!;

    public override void Init(WidgetModel model)
    {
        if (model is not ButtonModel widget) return;
        ShowCaption(widget.Label);
        ShowButtonText(widget.Button);
        button.Interactable = widget.Interactable;
        button.Clicked += () => widget.onClick?.Invoke();
    }

    internal void ShowButtonText(string? text)
    {
        bool fillsRow = string.IsNullOrEmpty(text);
        buttonText.Text = text ?? "";
        button.Rect.AnchorMin = new(fillsRow ? 0 : Theme.CaptionShare, 0);
        if (label == null) return;
        label.Rect.AnchorMax = new(fillsRow ? 1 : Theme.CaptionShare, 1);
        label.Align = fillsRow ? Align.Center : Align.Left;
    }
}
