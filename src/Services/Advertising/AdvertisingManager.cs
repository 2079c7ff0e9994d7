using Engine;
using Modules.General;
using Modules.General.Abstraction;
using Modules.General.InitializationQueue;
using Modules.General.ServicesInitialization;
using Modules.Trellis.Ioc;
using static Modules.Advertising.AdAvailabilityParameterType;
using static Modules.General.Abstraction.AdPlacementType;

namespace Modules.Advertising;

/// <summary>
/// The game's advertising manager. To the core it adds the game's rules and placements, the pause between full-screen ads, the
/// blocking of sound, and the ads that nobody requests: the banner, and interstitials after the background and after inactivity.
/// </summary>
[InitQueueService(4, typeof(IAdvertisingManager))]
public class AdvertisingManager : BaseAdvertisingManager, IInitializableService, IAdvertisingManager
{
    /// <summary>Priorities: a check that only updates state comes first, then one that guards those after it.</summary>
    const int UpdatePriority = int.MinValue, GuardPriority = int.MinValue + 1;

    static readonly string soundBlockReason = typeof(AdvertisingManager).FullName!;

    DateTime lastInterstitialShowDateTime = DateTime.MinValue;
    IAdvertisingNecessaryInfo? advertisingNecessaryInfo;
    IInGameAdvertisingAbTestData? inGameAdvertisingAbTestData;
    AdsRewardedVideoPlacementsController adsRewardedVideoPlacementsController = new([]);
    ICrossPromoAdvertisingAbTestData? crossPromoAdvertisingAbTestData;

    /// <summary>Interstitials that were shown in this run, promotions included.</summary>
    int interstitialTimesShown;

    /// <summary>The registered manager; null before the queue has started it.</summary>
    public static new IAdvertisingManager? Instance => Services.AdvertisingManager;

    public IInGameAdvertisingAbTestData InGameAdvertisingAbTestData =>
        inGameAdvertisingAbTestData ?? throw new InvalidOperationException("Empty value for inGameAdvertisingAbTestData.");

    public IAdvertisingNecessaryInfo AdvertisingNecessaryInfo => advertisingNecessaryInfo
        ?? throw new InvalidOperationException("Empty value for advertisingNecessaryInfo. You should call Initialize before use them.");

    public ICrossPromoAdvertisingAbTestData CrossPromoAdvertisingAbTestData =>
        crossPromoAdvertisingAbTestData ?? throw new InvalidOperationException("Empty value for advertisingAbTestData.");

    /// <summary>Seconds without a touch; 0 if there is no timer.</summary>
    public float InactivityTime => InactivityTimer.InstanceIfExist?.InactivityTime ?? 0;

    /// <summary>Whether enough time has passed since the last full-screen ad, rewarded videos included.</summary>
    public bool IsInterstitialDelayEnded => (Time.Now - lastInterstitialShowDateTime).TotalSeconds >= Rules.delayBetweenInterstitials;

    public bool IsCrossPromoAvailable =>
        adPlacementsController.GetPlacement(AdModule.Interstitial, DefaultCrossPromoPlacement)?.IsAvailable ?? false;

    IInGameAdvertisingAbTestData Rules => InGameAdvertisingAbTestData;

    int PlayerLevel => AdvertisingNecessaryInfo.CurrentPlayerLevel;

    public void InitializeService(IServiceContainer container, Action? onCompleteCallback,
        Action<IInitializableService, InitializationStatus>? onErrorCallback)
    {
        if (container.GetService<IAdvertisingManagerSettings>() is not { } settings)
        {
            onErrorCallback?.Invoke(this, InitializationStatus.Failed);
            return;
        }
        OnInitialized += Report;
        Initialize(settings.AdServices, settings.AdvertisingInfo, settings.AbTestData, settings.AdAvailabilityParameters,
            settings.AdvertisingPlacements);

        void Report(InitializationStatus status)
        {
            OnInitialized -= Report;
            // A warning keeps the manager registered: the services that did start, and the free rewards, still work.
            if (status is InitializationStatus.None or InitializationStatus.Success) onCompleteCallback?.Invoke();
            else onErrorCallback?.Invoke(this, InitializationStatus.Warning);
        }
    }

    public void Initialize(IAdvertisingService[] adServices, IAdvertisingNecessaryInfo advertisingInfo, IAdvertisingAbTestData[] abTestData,
        List<AdAvailabilityParameter>? adAvailabilityParameters, List<AdPlacementModel>? advertisingPlacements)
    {
        QvApplicationStateRegister.OnApplicationEnteredBackground += OnApplicationEnteredBackground;
        advertisingNecessaryInfo = advertisingInfo;
        advertisingInfo.OnPersonalDataDeletingDetect += () => TryHideAdByModule(AdModule.Banner);
        advertisingInfo.OnPlayerLevelUpdate += _ => RequestBanner();

        inGameAdvertisingAbTestData = abTestData.OfType<IInGameAdvertisingAbTestData>().LastOrDefault();
        crossPromoAdvertisingAbTestData = abTestData.OfType<ICrossPromoAdvertisingAbTestData>().LastOrDefault();
        var plans = new Dictionary<string, AbTestRvSettings>();
        // The lists may be downloaded, so a name that comes twice must not stop the start: the last one wins.
        foreach (var plan in abTestData.OfType<IAbTestRewardSettingsData>().SelectMany(data => data.GetRewardsSettings()))
            plans[plan.PlacementName] = plan.RvSettings;
        adsRewardedVideoPlacementsController = new(plans);

        Initialize(adServices, adAvailabilityParameters, advertisingPlacements);
    }

    public override void TryShowAdByModule(AdModule module, string adShowingPlacement, Action<AdActionResultType>? callback = null)
    {
        if (module != AdModule.Interstitial) base.TryShowAdByModule(module, adShowingPlacement, callback);
        else if (IsCrossPromoAvailable) TryShowCrossPromo(adShowingPlacement, callback);
        else if (IsInterstitialDelayEnded) base.TryShowAdByModule(module, adShowingPlacement, callback);
        else callback?.Invoke(AdActionResultType.NotAvailable);
    }

    /// <summary>Where no service has rewarded videos, a placement that would offer one offers nothing.</summary>
    /// <exception cref="ArgumentException">The placement has no plan, or the player's level is unknown.</exception>
    public virtual RewardedVideoPlacementSettings GetPlacementSettings(string placement)
    {
        var settings = adsRewardedVideoPlacementsController.GetPlacementSettings(placement, PlayerLevel);
        if (settings.showAdsState == RewardedVideoShowingAdsState.Rewarded && !HasModule(AdModule.RewardedVideo))
            settings.showAdsState = RewardedVideoShowingAdsState.None;
        return settings;
    }

    public void CreateInactivityTimer(Func<bool>? condition)
    {
        var timer = InactivityTimer.Instance;
        timer.OnUpdateInactivityTimer -= OnUpdateInactivityTimer;
        timer.OnUpdateInactivityTimer += OnUpdateInactivityTimer;
        timer.UpdateTimerCondition = condition;
    }

    protected override void FillPreDefinedAvailabilityParameters()
    {
        base.FillPreDefinedAvailabilityParameters();
        availabilityParametersLib.Add(
        [
            new(AdModule.RewardedVideo, PersonalDataNotDeleted, IsPersonalDataKept),
            new(AdModule.Banner, PersonalDataNotDeleted, IsPersonalDataKept),
            new(AdModule.Banner, MinLevelForBannerShowing, _ => PlayerLevel > Rules.minLevelForBannerShowing),
            Check(CrossPromoAbTestDataExist, _ => crossPromoAdvertisingAbTestData != null, GuardPriority),
            Check(UpdateCrossPromoDailyData, UpdateDailyData, UpdatePriority),
            Check(CrossPromoPresentationOffset, _ => IsCrossPromoTurn()),
            Check(CrossPromoDailyLimit,
                _ => crossPromoController.CountInterstitialShownPerDay < CrossPromoAdvertisingAbTestData.xPromoInterstitialMaxPerDay),
            Check(PersonalDataNotDeleted, IsPersonalDataKept),
            Check(DelayBetweenInterstitials, _ => IsInterstitialDelayEnded),
            Check(MinLevelForIntestitialShowing, _ => PlayerLevel > Rules.minLevelForInterstitialShowing),
            Check(GalleryOpenInterstitialAvailable, _ => Rules.isNeedShowGalleryOpenInterstitials),
            Check(GalleryCloseInterstitialAvailable, _ => Rules.isNeedShowGalleryCloseInterstitials),
            Check(SettingsOpenInterstitialAvailable, _ => Rules.isNeedShowSettingsOpenInterstitials),
            Check(SettingsCloseInterstitialAvailable, _ => Rules.isNeedShowSettingsCloseInterstitials),
            Check(AfterBackgroundInterstitialAvailable, _ => Rules.isNeedShowInterstitialAfterBackground),
            Check(BeforeResultInterstitialAvailable, _ => Rules.isNeedShowInterstitialBeforeResult),
            Check(AfterResultInterstitialAvailable, _ => Rules.isNeedShowInterstitialAfterResult),
            Check(InGameRestartInterstitialAvailable, _ => Rules.isNeedShowInGameRestartInterstitial),
            Check(NineChestInterstitialAvailable, _ => Rules.isNeedShow9ChestInterstitial),
            Check(InactivityInterstitialAvailable, _ => Rules.isNeedShowInactivityInterstitial),
            Check(DelayBetweenInactivityInterstitials, _ => InactivityTime >= Rules.delayBetweenInactivityInterstitials),
            Check(InterstitialBetweenLevelSegmentsAvailable, _ => Rules.isNeedShowInterstitialAfterSegment),
        ]);

        static AdAvailabilityParameter Check(string name, Func<string, bool> passes, int priority = 0) =>
            new(AdModule.Interstitial, name, passes, priority);

        bool IsPersonalDataKept(string placement) => !AdvertisingNecessaryInfo.IsPersonalDataDeleted;

        bool UpdateDailyData(string placement)
        {
            crossPromoController.UpdateInterstitialDailyData();
            return true;
        }
    }

    protected override void FillPreDefinedPlacements()
    {
        base.FillPreDefinedPlacements();
        AddPlacement(new(AdModule.Banner, DefaultPlacement, [PersonalDataNotDeleted, MinLevelForBannerShowing, DefaultParameter]));
        AddPlacement(new(AdModule.RewardedVideo, DefaultPlacement, [PersonalDataNotDeleted, DefaultParameter]));
        AddPlacement(new(AdModule.Interstitial, DefaultCrossPromoPlacement,
        [
            CrossPromoAbTestDataExist, UpdateCrossPromoDailyData, CrossPromoPresentationOffset, CrossPromoDailyLimit,
            DefaultCrossPromoAvailability,
        ]));
        AddPlacement(new(AdModule.Interstitial, DefaultPlacementWithoutTimeAndMinLevelLimit, [PersonalDataNotDeleted],
            placement => IsCrossPromoAvailable || IsInterstitialAvailable(placement)));
        Derive(DefaultPlacement, DefaultPlacementWithoutTimeAndMinLevelLimit, DelayBetweenInterstitials, MinLevelForIntestitialShowing);
        Derive(NineChests, DefaultPlacementWithoutTimeAndMinLevelLimit, NineChestInterstitialAvailable);
        Derive(GalleryOpen, DefaultPlacement, GalleryOpenInterstitialAvailable);
        Derive(GalleryClose, DefaultPlacement, GalleryCloseInterstitialAvailable);
        Derive(SettingsOpen, DefaultPlacement, SettingsOpenInterstitialAvailable);
        Derive(SettingsClose, DefaultPlacement, SettingsCloseInterstitialAvailable);
        Derive(Background, DefaultPlacement, AfterBackgroundInterstitialAvailable);
        Derive(Inactivity, DefaultPlacement, InactivityInterstitialAvailable, DelayBetweenInactivityInterstitials);
        Derive(InGameRestart, DefaultPlacement, InGameRestartInterstitialAvailable);
        Derive(BeforeResult, DefaultPlacement, BeforeResultInterstitialAvailable);
        Derive(AfterResult, DefaultPlacement, AfterResultInterstitialAvailable);
        Derive(NextLevelSegment, DefaultPlacement, InterstitialBetweenLevelSegmentsAvailable);

        void Derive(string name, string parent, params string[] checks) => AddPlacement(new(AdModule.Interstitial, name, parent, checks));
    }

    protected override void Controller_OnAdShow(AdModule module, AdActionResultType result, int delay, string errorDescription,
        string adIdentifier, string advertisingPlacement)
    {
        base.Controller_OnAdShow(module, result, delay, errorDescription, adIdentifier, advertisingPlacement);
        if (result != AdActionResultType.Success || !IsFullScreen(module)) return;
        if (module == AdModule.Interstitial) interstitialTimesShown++;
        Services.SoundManager?.SetBlocked(true, soundBlockReason);
    }

    protected override void Controller_OnAdHide(AdModule module, AdActionResultType result, string errorDescription, string adIdentifier)
    {
        try
        {
            base.Controller_OnAdHide(module, result, errorDescription, adIdentifier);
        }
        finally
        {
            // Even if a listener throws, or the game would stay silent.
            if (IsFullScreen(module))
            {
                lastInterstitialShowDateTime = Time.Now;
                Services.SoundManager?.SetBlocked(false, soundBlockReason);
            }
        }
    }

    protected override void Controller_OnAdRespond(AdModule module, int delay, AdActionResultType result, string errorDescription,
        string adIdentifier)
    {
        base.Controller_OnAdRespond(module, delay, result, errorDescription, adIdentifier);
        if (module == AdModule.Banner && result == AdActionResultType.Success) RequestBanner();
    }

    void RequestBanner() => TryShowAdByModule(AdModule.Banner, DefaultPlacement);

    /// <summary>A promotion is on the disk already, so it needs no network.</summary>
    void TryShowCrossPromo(string placement, Action<AdActionResultType>? callback)
    {
        if (IsAdModuleByPlacementAvailable(AdModule.Interstitial, placement))
            ShowFullScreen(crossPromoController.ShowInterstitial, placement, callback);
        else callback?.Invoke(AdActionResultType.NotAvailable);
    }

    /// <summary>Whether the next interstitial is the first that goes to a promotion, or a whole number of offsets after it.</summary>
    bool IsCrossPromoTurn()
    {
        long sinceFirst = interstitialTimesShown + 1L - CrossPromoAdvertisingAbTestData.xPromoFirstInterstitialShowNumber;
        int offset = CrossPromoAdvertisingAbTestData.xPromoIntersititalPresentationOffset;
        return sinceFirst >= 0 && (offset == 0 ? sinceFirst == 0 : sinceFirst % offset == 0);
    }

    /// <summary>May be called on any thread.</summary>
    void OnApplicationEnteredBackground(bool isInBackground)
    {
        if (!isInBackground) Scheduler.Instance.CallMethodWithDelay(this, () => TryShowAdByModule(AdModule.Interstitial, Background), 0);
    }

    void OnUpdateInactivityTimer()
    {
        if (IsAdModuleByPlacementAvailable(AdModule.Interstitial, Inactivity))
            TryShowAdByModule(AdModule.Interstitial, Inactivity, static _ => InactivityTimer.InstanceIfExist?.ResetInactivityTimer());
    }
}
