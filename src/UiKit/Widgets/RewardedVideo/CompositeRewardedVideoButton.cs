using Engine;
using Engine.Interface;
using Modules.General.Abstraction;

namespace Modules.UiKit;

/// <summary>A rewarded-video button that shows only a second, larger skip button when its placement offers nothing.</summary>
public sealed class CompositeRewardedVideoButton : RewardedVideoButton
{
    [Authored] public Button compositeSkipButton = null!;
    [Authored] public SceneObject? compositeSkipButtonComponent;

    public override void SetInteractable(bool isOn)
    {
        base.SetInteractable(isOn);
        compositeSkipButton.Interactable = isOn;
    }

    public override void ResetButtonCondition()
    {
        ShowButtons(hasSecondary: ShowState == RewardedVideoShowingAdsState.Rewarded);
        compositeSkipButtonComponent?.SetActive(ShowState == RewardedVideoShowingAdsState.None);
        if (ShowState == RewardedVideoShowingAdsState.Rewarded) ShowReady();
        ResetTimer();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        compositeSkipButton.Clicked += SkipButton_OnClick;
    }
}
