using Modules.General.Abstraction;

namespace Modules.Advertising;

/// <summary>A full-screen ad that the player asks for, to earn a reward.</summary>
public interface IRewardedVideo
{
    /// <summary>True exactly while an ad is loaded and may be shown.</summary>
    bool IsVideoAvailable { get; set; }

    void ShowVideo(string placementName);
}

/// <summary>Base of the modules that implement <see cref="IRewardedVideo"/>.</summary>
public abstract class RewardedVideoModuleImplementor(IAdvertisingService service) : EventAdsImplementor(service), IRewardedVideo
{
    public override AdModule AdModule => AdModule.RewardedVideo;
    public abstract bool IsVideoAvailable { get; set; }

    public abstract void ShowVideo(string placementName);
}
