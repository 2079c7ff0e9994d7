using Modules.General.Abstraction;

namespace Modules.UiKit;

/// <summary>A rewarded-video button whose wait for a video the owner can cancel.</summary>
public sealed class RewardedVideoAdvertisingButton : BaseRewardVideoButton
{
    public event Action<AdActionResultType>? OnRewardedVideoButtonShow;

    /// <summary>Stops the retries. The spinner stays until the next reset.</summary>
    public void StopRewardRequest() => IsTimerStarted = false;

    protected override void OnRewardedVideoShow(AdActionResultType type)
    {
        base.OnRewardedVideoShow(type);
        OnRewardedVideoButtonShow?.Invoke(type);
    }
}
