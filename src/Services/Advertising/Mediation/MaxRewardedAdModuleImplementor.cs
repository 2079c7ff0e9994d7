using Modules.Advertising;
using Modules.General.Abstraction;
using Modules.Libraries;

namespace Modules.Max;

/// <summary>The rewarded videos of the mediation library. A show ends with its reward, or else with a skip when it is closed.</summary>
public sealed class MaxRewardedAdModuleImplementor : RewardedVideoModuleImplementor
{
    readonly IMediationLibrary library = ClientLibraries.Current.Mediation;
    readonly MaxAdLoader loader;
    bool isWatched;

    public MaxRewardedAdModuleImplementor(IAdvertisingService service) : base(service)
    {
        library.Rewarded.RevenuePaid += (_, info) => CustomDebug.LogFormat("---> Rewarded1 revenue {0}", info.Revenue);
        loader = new(this, library.Rewarded, LoadRewardedAd);
        library.Rewarded.RewardReceived += OnRewardReceived;
        library.Rewarded.Hidden += OnHidden;
    }

    public override bool IsVideoAvailable { get => loader.IsLoaded; set => loader.IsLoaded = value; }

    /// <inheritdoc cref="MaxAdLoader.ResponseDelay"/>
    public int ResponseDelay => loader.ResponseDelay;

    /// <inheritdoc cref="MaxAdLoader.ShowDelay"/>
    public int ShowDelay => loader.ShowDelay;

    static string RewardedId => QvMaxSettings.Asset?.RewardedId ?? "";

    public override void ShowVideo(string placementName)
    {
        CustomDebug.Log("[MaxRewardedAdModuleImplementor - ShowVideo] " + RewardedId);
        isWatched = false;
        library.ShowRewardedAd(RewardedId, placementName);
    }

    public void LoadRewardedAd()
    {
        loader.BeginLoad();
        library.LoadRewardedAd(RewardedId);
        Invoke_OnAdRequested(RewardedId);
    }

    void OnRewardReceived(string unitId, MediationReward reward)
    {
        isWatched = true;
        // The callback runs before the ad has closed, and must not find the spent ad on offer.
        IsVideoAvailable = false;
        Invoke_OnAdHide(AdActionResultType.Success, "", unitId);
    }

    void OnHidden(string unitId, MediationAdInfo info)
    {
        LoadRewardedAd();
        if (!isWatched) Invoke_OnAdHide(AdActionResultType.Skip, "", unitId);
    }
}
