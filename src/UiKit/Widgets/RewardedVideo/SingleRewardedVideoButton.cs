using Engine;
using Engine.Interface;
using Modules.General;
using Modules.General.Abstraction;

namespace Modules.UiKit;

/// <summary>
/// A button that requests a rewarded video at a placement. While no video is available, it counts down and retries each frame.
/// It only reports the result; its owner grants the reward.
/// </summary>
public class SingleRewardedVideoButton : Component
{
    const float ButtonTimerValue = 10;
    const int ButtonLabelCounterValue = 9;

    [Authored] public Button? rewardButton;

    /// <summary>Shown while the button is ready.</summary>
    [Authored] public SceneObject videoImageComponent = null!;

    /// <summary>Shown while it waits for a video.</summary>
    [Authored] public SceneObject advertisingLoaderComponent = null!;
    [Authored] public Label counter = null!;

    /// <summary>Raised with every result, after the button has handled it.</summary>
    public Action<AdActionResultType>? OnRewardedVideoShown;

    string placement = "";
    int currentCounterValue;
    float remainingTime;

    /// <summary>Waits for a video to become available.</summary>
    protected bool IsTimerStarted { get; set; }

    static IUiManager? Ui => Services.GetService<IUiManager>() ?? UiManager.Instance;

    /// <summary>Called each time its screen is shown.</summary>
    public virtual void Initialize(string buttonPlacement)
    {
        placement = buttonPlacement;
        ResetButtonCondition();
    }

    public virtual void SetInteractable(bool isOn)
    {
        if (rewardButton != null) rewardButton.Interactable = isOn;
    }

    /// <summary>Returns the button to its ready state.</summary>
    public virtual void ResetButtonCondition()
    {
        ShowReady();
        ResetTimer();
    }

    protected virtual void OnRewardedVideoShow(AdActionResultType type)
    {
        SetInteractable(true);
        if (type is AdActionResultType.Error or AdActionResultType.NotAvailable) WaitForVideo();
        else
        {
            ResetButtonCondition();
            if (type == AdActionResultType.NoInternet) Ui?.PopupManager.Show<UiPopup>(UiPopupType.NoInternet, null, null);
        }
        OnRewardedVideoShown?.Invoke(type);
    }

    protected override void OnEnabled()
    {
        if (rewardButton == null) return;
        rewardButton.Clicked += RewardButton_OnClick;
        if (!RewardedVideoPlacements.HasVideos) rewardButton.SceneObject.SetActive(false);
    }

    protected override void OnDisabled()
    {
        if (rewardButton != null) rewardButton.Clicked -= RewardButton_OnClick;
    }

    protected override void OnFrame()
    {
        if (!IsTimerStarted) return;
        if (Services.AdvertisingManager is { } ads && ads.IsAdModuleByPlacementAvailable(AdModule.RewardedVideo, placement))
        {
            IsTimerStarted = false;
            ads.TryShowAdByModule(AdModule.RewardedVideo, placement, OnRewardedVideoShow);
        }
        int seconds = (int)MathF.Floor(remainingTime);
        if (seconds < currentCounterValue)
        {
            currentCounterValue = seconds;
            RefreshLabel();
        }
        remainingTime -= Time.Delta;
    }

    protected void ShowReady()
    {
        videoImageComponent.SetActive(true);
        counter.SceneObject.SetActive(true);
        advertisingLoaderComponent.SetActive(false);
    }

    protected void ResetTimer()
    {
        IsTimerStarted = false;
        currentCounterValue = ButtonLabelCounterValue;
        remainingTime = ButtonTimerValue;
    }

    void RewardButton_OnClick()
    {
        if (Services.AdvertisingManager is not { } ads) return;
        SetInteractable(false);
        IsTimerStarted = false;
        ads.TryShowAdByModule(AdModule.RewardedVideo, placement, OnRewardedVideoShow);
    }

    void WaitForVideo()
    {
        if (IsTimerStarted) currentCounterValue = (int)MathF.Floor(remainingTime);
        else
        {
            videoImageComponent.SetActive(false);
            advertisingLoaderComponent.SetActive(true);
            IsTimerStarted = true;
        }
        RefreshLabel();
    }

    void RefreshLabel()
    {
        if (currentCounterValue >= 0) counter.Text = currentCounterValue.ToString();
        else counter.SceneObject.SetActive(false);
    }
}
