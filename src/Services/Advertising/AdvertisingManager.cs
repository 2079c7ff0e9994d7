using Engine;
using Modules.General;
using Modules.General.Abstraction;
using Modules.General.InitializationQueue;
using Modules.General.ServicesInitialization;
using Modules.Networking;
using Modules.Trellis.Ioc;

namespace Modules.Advertising;

/// <summary>
/// Shows no ads. Whoever offers a reward for a video can do so: it counts as watched at once. Interstitials and banners are
/// never available.
/// </summary>
[InitQueueService(4, typeof(IAdvertisingManager))]
public sealed class AdvertisingManager : IInitializableService, IAdvertisingManager
{
    IAdvertisingNecessaryInfo? necessaryInfo;
    AdsRewardedVideoPlacementsController? placements;

    // Without ads there is nothing to tell about them.
    public event Action<InitializationStatus>? OnInitialized { add { } remove { } }
    public event Action<AdModule, AdActionResultType>? OnAdRespond { add { } remove { } }
    public event Action<AdModule, AdActionResultType>? OnAdShow { add { } remove { } }
    public event Action<AdModule, AdActionResultType>? OnAdHide { add { } remove { } }
    public event Action<AdModule>? OnAdClick { add { } remove { } }

    public static IAdvertisingManager? Instance => Services.AdvertisingManager;

    public bool IsFullScreenAdShowing => false;

    public void InitializeService(IServiceContainer container, Action? onCompleteCallback,
        Action<IInitializableService, InitializationStatus>? onErrorCallback)
    {
        if (container.GetService<IAdvertisingManagerSettings>() is { } settings)
            Initialize(settings.AdServices, settings.AdvertisingInfo, settings.AbTestData, settings.AdAvailabilityParameters,
                settings.AdvertisingPlacements);
        onCompleteCallback?.Invoke();
    }

    public void Initialize(IAdvertisingService[] adServices, IAdvertisingNecessaryInfo advertisingInfo, IAdvertisingAbTestData[] abTestData,
        List<AdAvailabilityParameter>? adAvailabilityParameters, List<AdPlacementModel>? advertisingPlacements)
    {
        necessaryInfo = advertisingInfo;
        placements = new(abTestData.OfType<IAbTestRewardSettingsData>().SelectMany(data => data.GetRewardsSettings()));
    }

    public void TryShowAdByModule(AdModule module, string adShowingPlacement, Action<AdActionResultType>? callback = null)
    {
        var result = ReachabilityHandler.Instance.NetworkStatus == NetworkStatus.NotReachable ? AdActionResultType.NoInternet
            : IsAdModuleByPlacementAvailable(module, adShowingPlacement) ? AdActionResultType.Success : AdActionResultType.NotAvailable;
        callback?.Invoke(result);
    }

    public void TryHideAdByModule(AdModule module, Action<AdActionResultType>? callback = null) =>
        callback?.Invoke(module == AdModule.Banner ? AdActionResultType.Success : AdActionResultType.Error);

    public bool IsAdModuleByPlacementAvailable(AdModule adModule, string placementName)
    {
        if (adModule is not (AdModule.RewardedVideo or AdModule.Interstitial or AdModule.Banner))
            Log.Error($"{adModule} is not implemented!");
        return adModule == AdModule.RewardedVideo;
    }

    /// <summary>Without settings no placement offers anything.</summary>
    public RewardedVideoPlacementSettings GetPlacementSettings(string placement) =>
        placements?.GetPlacementSettings(placement, necessaryInfo!.CurrentPlayerLevel)
            ?? new() { showAdsState = RewardedVideoShowingAdsState.None };

    public void LockAd(AdModule adModule, string reason) { }
    public void UnlockAd(AdModule adModule, string reason) { }
    public T? GetService<T>() where T : class => null;
    public void CreateInactivityTimer(Func<bool>? condition) { }
}
