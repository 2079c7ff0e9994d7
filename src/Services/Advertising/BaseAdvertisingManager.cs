using System.Collections.Concurrent;
using System.Collections.Specialized;
using Engine;
using Modules.General.Abstraction;
using Modules.General.ServicesInitialization;
using Modules.Networking;
using static Modules.Advertising.AdAvailabilityParameterType;

namespace Modules.Advertising;

/// <summary>
/// The core of the ad framework: it routes requests to one controller per module, by placements and locks, and keeps the banner up
/// whenever it is wanted and allowed. Main thread only. Each request is answered exactly once.
/// </summary>
public class BaseAdvertisingManager : ServicesInitializer
{
    /// <summary>The priority of the checks that ask the services, which come after all cheaper ones.</summary>
    const int LastPriority = int.MaxValue;

    static readonly PerWorld<BaseAdvertisingManager> instance = new(() => new());

    protected readonly AdAvailabilityParametersLib availabilityParametersLib = new();
    protected readonly AdPlacementsController adPlacementsController = new();
    protected readonly AdAnalyticsTracker analyticsTracker = new();
    protected readonly CrossPromoController crossPromoController = new();
    protected readonly BannerController bannerController = new();
    protected readonly InterstitialController interstitialController = new();
    protected readonly RewardedVideoController rewardedVideoController = new();

    // A service may report its start from another thread.
    readonly ConcurrentDictionary<Type, IAdvertisingService> availableAdvertisingServices = new();

    readonly Dictionary<AdModule, List<string>> lockAdReasons =
        new() { [AdModule.Banner] = [], [AdModule.Interstitial] = [], [AdModule.RewardedVideo] = [] };

    bool isNeedShowBanner;

    public BaseAdvertisingManager()
    {
        Subscribe(interstitialController);
        Subscribe(rewardedVideoController);
        Subscribe(bannerController);
        Subscribe(crossPromoController);
    }

    public virtual event Action<AdModule, AdActionResultType>? OnAdRespond;
    public virtual event Action<AdModule, AdActionResultType>? OnAdShow;
    public virtual event Action<AdModule, AdActionResultType>? OnAdHide;
    public virtual event Action<AdModule>? OnAdClick;

    /// <summary>A bare manager without services. The game's own is <see cref="AdvertisingManager.Instance"/>.</summary>
    public static BaseAdvertisingManager Instance => instance.Value;

    public virtual bool IsFullScreenAdShowing =>
        interstitialController.IsShowing || rewardedVideoController.IsShowing || crossPromoController.IsShowing;

    public bool IsBannerShowing => bannerController.IsShowing;

    /// <summary>A silent ad service must not hold the game's start. One that reports later still joins.</summary>
    protected override float? ReportTimeLimit => 2;

    /// <summary>The started service of exactly this class; null, with an error, if there is none.</summary>
    public virtual T? GetService<T>() where T : class
    {
        if (availableAdvertisingServices.TryGetValue(typeof(T), out var service)) return service as T;
        CustomDebug.LogError($"Service with type {typeof(T).Name} is empty");
        return null;
    }

    public bool HasModule(AdModule adModule) => adModule switch
    {
        AdModule.RewardedVideo => rewardedVideoController.HasService,
        AdModule.Interstitial => interstitialController.HasService || crossPromoController.HasService,
        AdModule.Banner => bannerController.HasService,
        _ => false,
    };

    public virtual bool IsAdModuleByPlacementAvailable(AdModule adModule, string placementName)
    {
        if (adModule is AdModule.RewardedVideo or AdModule.Interstitial or AdModule.Banner)
            return !IsFullScreenAdShowing && adPlacementsController.IsAdModuleByPlacementAvailable(adModule, placementName);
        LogNotImplemented(adModule);
        return false;
    }

    public virtual void TryShowAdByModule(AdModule module, string adShowingPlacement, Action<AdActionResultType>? callback = null)
    {
        if (module == AdModule.Banner)
        {
            // The banner stays wanted even if the checks below refuse it now. Both passes may answer; the first one counts.
            callback = Once(callback);
            ShowAdByModule(module, adShowingPlacement, callback);
            if (IsBannerShowing) return;                            // its service has answered, or will
        }
        if (ReachabilityHandler.Instance.NetworkStatus == NetworkStatus.NotReachable)
            Refuse(AdActionResultType.NoInternet, AdAvailabilityErrorType.NoInternet);
        else if (IsAdModuleByPlacementAvailable(module, adShowingPlacement)) ShowAdByModule(module, adShowingPlacement, callback);
        else Refuse(AdActionResultType.NotAvailable, AdAvailabilityErrorType.NoAdAvailable);

        void Refuse(AdActionResultType result, string reason)
        {
            SendAdAvailabilityCheckByModule(module, false, adShowingPlacement, reason);
            callback?.Invoke(result);
        }
    }

    /// <exception cref="NotImplementedException">The module is a full-screen one.</exception>
    public virtual void TryHideAdByModule(AdModule module, Action<AdActionResultType>? callback = null)
    {
        switch (module)
        {
            case AdModule.Banner:
                isNeedShowBanner = false;
                bannerController.HideBanner(callback);
                break;
            case AdModule.RewardedVideo:
                rewardedVideoController.HideRewardedVideo(callback);
                break;
            case AdModule.Interstitial:
                interstitialController.HideInterstitial(callback);
                break;
            default:
                LogNotImplemented(module);
                callback?.Invoke(AdActionResultType.Error);
                break;
        }
    }

    /// <exception cref="KeyNotFoundException">Not a single module.</exception>
    public virtual void LockAd(AdModule adModule, string reason)
    {
        lockAdReasons[adModule].Add(reason);
        if (adModule == AdModule.Banner) UpdateBannerVisibility();
    }

    /// <inheritdoc cref="LockAd"/>
    public virtual void UnlockAd(AdModule adModule, string reason)
    {
        lockAdReasons[adModule].Remove(reason);
        if (adModule == AdModule.Banner) UpdateBannerVisibility();
    }

    public virtual bool IsCrossPromoInterstitialAvailable(string placementName) =>
        IsUnblocked(AdModule.Interstitial) && crossPromoController.IsInterstitialAvailable(placementName, out _);

    public bool IsInterstitialAvailable(string placementName) =>
        IsUnblocked(AdModule.Interstitial) && interstitialController.IsInterstitialAvailable(out _);

    public bool IsRewardedVideoAvailable(string placementName) =>
        IsUnblocked(AdModule.RewardedVideo) && rewardedVideoController.IsRewardedVideoAvailable(out _);

    public bool IsBannerAvailable(string placementName) =>
        IsUnblocked(AdModule.Banner) && bannerController.IsBannerAvailable(placementName, out _);

    /// <summary>Registers the built-in checks and placements, then the given ones, and starts the supported services.</summary>
    protected void Initialize(IAdvertisingService[] adServices, List<AdAvailabilityParameter>? adAvailabilityParameters,
        List<AdPlacementModel>? advertisingPlacements)
    {
        var supported = Array.FindAll(adServices, service => service.IsSupportedByCurrentPlatform);
        interstitialController.Initialize(supported, analyticsTracker);
        bannerController.Initialize(supported, analyticsTracker);
        rewardedVideoController.Initialize(supported, analyticsTracker);
        crossPromoController.Initialize(supported, analyticsTracker);

        FillPreDefinedAvailabilityParameters();
        adAvailabilityParameters?.ForEach(availabilityParametersLib.Add);
        FillPreDefinedPlacements();
        advertisingPlacements?.ForEach(AddPlacement);
        Initialize([.. supported]);
    }

    protected virtual void FillPreDefinedAvailabilityParameters() => availabilityParametersLib.Add(
    [
        new(AdModule.Interstitial, DefaultParameter, IsInterstitialAvailable, LastPriority),
        new(AdModule.Banner, DefaultParameter, IsBannerAvailable, LastPriority),
        new(AdModule.RewardedVideo, DefaultParameter, IsRewardedVideoAvailable, LastPriority),
        new(AdModule.Interstitial, DefaultCrossPromoAvailability, IsCrossPromoInterstitialAvailable, LastPriority),
    ]);

    protected virtual void FillPreDefinedPlacements()
    {
        foreach (var module in (AdModule[])[AdModule.Interstitial, AdModule.RewardedVideo, AdModule.Banner])
            AddPlacement(new(module, AdPlacementType.DefaultPlacement, [DefaultParameter]));
    }

    protected void AddPlacement(AdPlacementModel model) => adPlacementsController.AddPlacement(
        new AdPlacementBuilder(availabilityParametersLib, adPlacementsController).CreatePlacementSpec(model));

    protected void ShowAdByModule(AdModule module, string adShowingPlacement, Action<AdActionResultType>? callback)
    {
        switch (module)
        {
            case AdModule.RewardedVideo:
                ShowFullScreen(rewardedVideoController.ShowVideo, adShowingPlacement, callback);
                break;
            case AdModule.Interstitial:
                ShowFullScreen(interstitialController.ShowInterstitial, adShowingPlacement, callback);
                break;
            case AdModule.Banner:
                isNeedShowBanner = true;
                bannerController.AdvertisingPlacement = adShowingPlacement;
                UpdateBannerVisibility(adShowingPlacement, callback);
                break;
            default:
                LogNotImplemented(module);
                break;
        }
    }

    /// <summary>Hides the banner for a controller's show, and brings it back if the controller refuses after all.</summary>
    protected void ShowFullScreen(Action<string, Action<AdActionResultType>?> show, string placement, Action<AdActionResultType>? callback)
    {
        bannerController.HideBanner();
        show(placement, result =>
        {
            if (result == AdActionResultType.NotAvailable) UpdateBannerVisibility();
            callback?.Invoke(result);
        });
    }

    /// <summary>The callback is answered only if the banner is wanted and allowed.</summary>
    protected void UpdateBannerVisibility(string adShowingPlacement, Action<AdActionResultType>? callback)
    {
        if (isNeedShowBanner && IsAdModuleByPlacementAvailable(AdModule.Banner, adShowingPlacement))
            bannerController.ShowBanner(adShowingPlacement, callback);
        else bannerController.HideBanner();
    }

    protected void SendAdAvailabilityCheckByModule(AdModule module, bool isAdAvailable, string adShowingPlacement, string errorDescription)
    {
        if (module == AdModule.RewardedVideo)
        {
            rewardedVideoController.IsRewardedVideoAvailable(out var candidate);
            rewardedVideoController.SendAdAvailabilityCheck(adShowingPlacement, isAdAvailable, candidate, errorDescription);
        }
        else if (module == AdModule.Interstitial)
        {
            interstitialController.IsInterstitialAvailable(out var candidate);
            interstitialController.SendAdAvailabilityCheck(adShowingPlacement, isAdAvailable, candidate, errorDescription);
        }
    }

    protected virtual void Controller_OnAdHide(AdModule module, AdActionResultType result, string errorDescription, string adIdentifier)
    {
        if (IsFullScreen(module)) UpdateBannerVisibility();
        OnAdHide?.Invoke(module, result);
    }

    protected virtual void Controller_OnAdRespond(AdModule module, int delay, AdActionResultType result, string errorDescription,
        string adIdentifier)
    {
        if (module == AdModule.Banner && result == AdActionResultType.Success) UpdateBannerVisibility();
        OnAdRespond?.Invoke(module, result);
    }

    protected virtual void Controller_OnAdShow(AdModule module, AdActionResultType result, int delay, string errorDescription,
        string adIdentifier, string advertisingPlacement)
    {
        // No hide follows a failed show, and the banner was taken down for it.
        if (IsFullScreen(module) && result == AdActionResultType.Error) UpdateBannerVisibility();
        OnAdShow?.Invoke(module, result);
    }

    protected override void AvailableServices_OnCollectionChanged(object? sender, NotifyCollectionChangedEventArgs change)
    {
        base.AvailableServices_OnCollectionChanged(sender, change);
        if (change.Action == NotifyCollectionChangedAction.Add && change.NewItems?[0] is IAdvertisingService added)
            availableAdvertisingServices[added.GetType()] = added;
        else if (change.Action == NotifyCollectionChangedAction.Remove && change.OldItems?[0] is { } removed)
            availableAdvertisingServices.TryRemove(removed.GetType(), out _);
    }

    protected static bool IsFullScreen(AdModule module) => module is AdModule.RewardedVideo or AdModule.Interstitial;

    static void LogNotImplemented(AdModule module) => CustomDebug.LogError($"{module} is not implemented!");

    static Action<AdActionResultType>? Once(Action<AdActionResultType>? callback) =>
        callback == null ? null : result => Interlocked.Exchange(ref callback, null)?.Invoke(result);

    bool IsUnblocked(AdModule module) => !IsFullScreenAdShowing && lockAdReasons[module].Count == 0;

    void UpdateBannerVisibility() => UpdateBannerVisibility(bannerController.AdvertisingPlacement, null);

    void Subscribe<T>(AdvertisingController<T> controller) where T : EventAdsImplementor
    {
        controller.OnAdRespond += Controller_OnAdRespond;
        controller.OnAdShow += Controller_OnAdShow;
        controller.OnAdHide += Controller_OnAdHide;
        controller.OnAdClick += Controller_OnAdClick;
    }

    void Controller_OnAdClick(AdModule module, string adIdentifier, string advertisingPlacement) => OnAdClick?.Invoke(module);
}
