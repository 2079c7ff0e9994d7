using Modules.General.Abstraction;

namespace Modules.UiKit;

/// <summary>One that its owner can call off.</summary>
public sealed class RewardedVideoAdvertisingButton : BaseRewardVideoButton
{
    public event Action<AdActionResultType>? OnRewardedVideoButtonShow;

    /// <summary>Asks no more. What it shows stays until the next reset.</summary>
    public void StopRewardRequest() => IsTimerStarted = false;

    protected override void OnRewardedVideoShow(AdActionResultType type)
    {
        base.OnRewardedVideoShow(type);
        OnRewardedVideoButtonShow?.Invoke(type);
    }
}
