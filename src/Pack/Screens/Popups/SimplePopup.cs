using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>A popup with two buttons that both close it.</summary>
public class SimplePopup : UiPopup
{
    [Authored] public Button retryButton = null!, closeButton = null!;

    Action? onHideCallback;

    /// <summary>For a caller that wants to know when it is closed; called on the open popup.</summary>
    public virtual void Initialize(Action? hideCallback) => onHideCallback = hideCallback;

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        onHideCallback = null;
    }

    public virtual void Hide()
    {
        CloseItself();
        onHideCallback?.Invoke();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        retryButton.Clicked += RetryButton_OnClick;
        closeButton.Clicked += CloseButton_OnClick;
    }

    protected virtual void RetryButton_OnClick() => Hide();

    protected virtual void CloseButton_OnClick() => Hide();
}
