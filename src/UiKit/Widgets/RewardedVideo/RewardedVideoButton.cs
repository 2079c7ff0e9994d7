using Engine;
using Engine.Interface;
using Modules.General.Abstraction;

namespace Modules.UiKit;

/// <summary>A button for what its placement offers at the player's level: a video, a free reward or neither.</summary>
public class RewardedVideoButton : BaseRewardVideoButton
{
    [Authored] public Button freeRewardButton = null!;
    [Authored] public SceneObject? rewardButtonComponent;

    /// <summary>Shown beside the video button, and alone when nothing is offered.</summary>
    [Authored] public SceneObject? secondaryButtonComponent;
    [Authored] public SceneObject? freeRewardButtonComponent;

    RewardedVideoPlacementSettings placementSettings = new();

    /// <summary>Raised with the kind of offer, its result and the placement's reward value.</summary>
    public event Action<RewardedVideoShowingAdsState, AdActionResultType, float>? OnRewardedVideoButtonShow;

    protected RewardedVideoShowingAdsState ShowState => placementSettings.showAdsState;

    public override void Initialize(string buttonPlacement)
    {
        placementSettings = RewardedVideoPlacements.SettingsOf(buttonPlacement);
        base.Initialize(buttonPlacement);
    }

    public override void SetInteractable(bool isOn)
    {
        base.SetInteractable(isOn);
        freeRewardButton.Interactable = isOn;
    }

    public override void ResetButtonCondition()
    {
        ShowButtons(hasSecondary: ShowState != RewardedVideoShowingAdsState.FreeReward);
        base.ResetButtonCondition();
    }

    protected void ShowButtons(bool hasSecondary)
    {
        rewardButtonComponent?.SetActive(ShowState == RewardedVideoShowingAdsState.Rewarded);
        secondaryButtonComponent?.SetActive(hasSecondary);
        freeRewardButtonComponent?.SetActive(ShowState == RewardedVideoShowingAdsState.FreeReward);
    }

    protected override void OnRewardedVideoShow(AdActionResultType type)
    {
        base.OnRewardedVideoShow(type);
        OnRewardedVideoButtonShow?.Invoke(RewardedVideoShowingAdsState.Rewarded, type, placementSettings.reward);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        freeRewardButton.Clicked += FreeRewardButton_OnClick;
    }

    protected virtual void FreeRewardButton_OnClick() =>
        OnRewardedVideoButtonShow?.Invoke(RewardedVideoShowingAdsState.FreeReward, AdActionResultType.Success, placementSettings.reward);
}
