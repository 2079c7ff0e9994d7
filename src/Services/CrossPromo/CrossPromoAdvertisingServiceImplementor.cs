/*
 * Adapts the shared CrossPromoService to IAdvertisingService. The constructor only keeps the
 * collaborators and builds the interstitial module; Initialize later hands them to the service,
 * and both ShowAd overloads forward to it.
 */
using Modules.General.Abstraction;
using Modules.General.ServicesInitialization;

namespace Modules.CrossPromo;

/// <summary>The ad service that lets the advertising manager show promotions in the place of some interstitials.</summary>
public sealed class CrossPromoAdvertisingServiceImplementor : IAdvertisingService
{
    readonly ICrossPromoTracker crossPromoTracker;
    readonly ICrossPromoAbTestData crossPromoAbTestData;
    readonly IAdvertisingNecessaryInfo crossPromoGameData;

    public CrossPromoAdvertisingServiceImplementor(IAdvertisingNecessaryInfo gameData, ICrossPromoAbTestData abTestData,
        ICrossPromoTracker tracker)
    {
        crossPromoGameData = gameData;
        crossPromoAbTestData = abTestData;
        crossPromoTracker = tracker;
        // The module subscribes to the service's events in its constructor, so it is listening
        // before Initialize can cause any.
        SupportedAdsModules = [new CrossPromoPluginModuleImplementor(this)];
    }

    public event Action<IInitializable, InitializationStatus>? OnServiceInitialized;

    public string ServiceName => "crosspromo";
    public bool IsSupportedByCurrentPlatform => true;
    /// <summary>
    /// False because Initialize raises OnServiceInitialized before it returns.
    /// </summary>
    public bool IsAsyncInitializationEnabled => false;
    public List<IEventAds> SupportedAdsModules { get; }

    public void PreInitialize() { }

    public void SetUserConsent(bool isConsentAvailable) { }

    public void Initialize()
    {
        CrossPromoService.Instance.Initialize(CrossPromoSettings.Instance, crossPromoGameData, crossPromoAbTestData, crossPromoTracker);
        // Reached only if the call above didn't throw. Success doesn't mean connected: the service
        // may still be waiting for the tracker's campaign.
        OnServiceInitialized?.Invoke(this, InitializationStatus.Success);
    }

    public void ShowAd(AdType adType, string placement, Action<AdImpressionResult>? callback) =>
        CrossPromoService.Instance.ShowAd(adType, placement, callback);

    public void ShowAd(AdType adType, Action<AdImpressionResult>? callback) => CrossPromoService.Instance.ShowAd(adType, callback);
}
