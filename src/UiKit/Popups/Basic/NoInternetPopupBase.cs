using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>The popup that reports an unreachable network.</summary>
public class NoInternetPopupBase : UiPopup
{
    [Authored] public Button retryButton = null!;

    Action? onHideCallback;

    /// <summary>Sets the callback of the retry button; call it on the open popup.</summary>
    public virtual void Initialize(Action? hideCallback) => onHideCallback = hideCallback;

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        onHideCallback = null;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        retryButton.Clicked += RetryButton_OnClick;
    }

    protected virtual void RetryButton_OnClick()
    {
        CloseItself();
        onHideCallback?.Invoke();
    }
}
