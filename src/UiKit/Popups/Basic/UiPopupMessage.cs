/*
 * Shows a text with a button that dismisses it. Initialize takes the message and the callback from
 * the settings, and OnCreated wires the button. A click goes through ContinueButton_OnClick to
 * Hide, which closes the popup and then calls back.
 */
using Engine;
using Engine.Interface;

namespace Modules.UiKit;

public interface IPopupMessageSettings : IScreenSettings
{
    string? Message { get; }
    Action? HideCallback { get; }
}

public sealed class PopupMessageSettings : IPopupMessageSettings
{
    public string? Message { get; set; }
    public Action? HideCallback { get; set; }
}

/// <summary>A popup with a message and a continue button.</summary>
public class UiPopupMessage : UiPopup
{
    const string DefaultMessage = "Something went wrong!";

    [Authored] public Button continueButton = null!;
    [Authored] public Label messageLabel = null!;

    /// <summary>Shown when the settings bring no message.</summary>
    [Authored] public string defaultMessage = DefaultMessage;

    Action? onHideCallback;

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        var settings = (IPopupMessageSettings?)screenSettings;
        // Null settings are accepted. The callback is then set to null, so one from an earlier use
        // can't run again.
        onHideCallback = settings?.HideCallback;
        // Only null brings the default; an empty message is shown as it is.
        messageLabel.Text = settings?.Message ?? defaultMessage;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        continueButton.Clicked += ContinueButton_OnClick;
    }

    /// <summary>Calls back at once, while the hide is still playing.</summary>
    protected virtual void Hide()
    {
        CloseItself();
        onHideCallback?.Invoke();
    }

    protected virtual void ContinueButton_OnClick() => Hide();
}
