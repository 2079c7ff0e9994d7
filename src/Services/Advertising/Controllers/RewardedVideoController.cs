using Modules.General.Abstraction;

namespace Modules.Advertising;

/// <summary>Shows rewarded videos through the first service that has one loaded.</summary>
public sealed class RewardedVideoController : FullScreenAdController<RewardedVideoModuleImplementor>
{
    /// <inheritdoc cref="FullScreenAdController{T}.FindLoadedAd"/>
    public bool IsRewardedVideoAvailable(out AdvertisingServiceInfo<RewardedVideoModuleImplementor>? candidate) =>
        FindLoadedAd(out candidate);

    public void ShowVideo(string adShowingPlacement, Action<AdActionResultType>? callback) =>
        ShowLoadedAd(adShowingPlacement, callback);

    /// <exception cref="NotImplementedException">Always, after the callback has heard of the error.</exception>
    public void HideRewardedVideo(Action<AdActionResultType>? callback) =>
        RefuseToHide(callback, "HideRewardedVideo method for IRewardedVideo not implemented");

    protected override bool IsLoaded(RewardedVideoModuleImplementor module) => module.IsVideoAvailable;

    protected override void Show(RewardedVideoModuleImplementor module, string placement) => module.ShowVideo(placement);
}
