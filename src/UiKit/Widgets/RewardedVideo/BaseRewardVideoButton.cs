using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>A rewarded-video button with an optional skip button.</summary>
public class BaseRewardVideoButton : SingleRewardedVideoButton
{
    [Authored] public Button? skipButton;

    public event Action? OnSkipButtonClick;

    public override void SetInteractable(bool isOn)
    {
        base.SetInteractable(isOn);
        if (skipButton != null) skipButton.Interactable = isOn;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (skipButton != null) skipButton.Clicked += SkipButton_OnClick;
    }

    protected void SkipButton_OnClick()
    {
        OnSkipButtonClick?.Invoke();
        ResetButtonCondition();
    }
}
