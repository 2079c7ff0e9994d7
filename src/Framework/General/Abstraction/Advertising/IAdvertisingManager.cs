namespace Modules.General.Abstraction;

/// <summary>Shows ads. Every request is answered once, on the main thread, also when nothing was shown.</summary>
public interface IAdvertisingManager : IInitializationResultNotifier
{
    event Action<AdModule, AdActionResultType>? OnAdRespond;
    event Action<AdModule, AdActionResultType>? OnAdShow;
    event Action<AdModule, AdActionResultType>? OnAdHide;
    event Action<AdModule>? OnAdClick;

    void Initialize(IAdvertisingService[] adServices, IAdvertisingNecessaryInfo advertisingInfo, IAdvertisingAbTestData[] abTestData,
        List<AdAvailabilityParameter>? adAvailabilityParameters, List<AdPlacementModel>? advertisingPlacements);

    void TryShowAdByModule(AdModule module, string adShowingPlacement, Action<AdActionResultType>? callback = null);
    void TryHideAdByModule(AdModule module, Action<AdActionResultType>? callback = null);

    /// <summary>Whether an ad may show there now.</summary>
    bool IsAdModuleByPlacementAvailable(AdModule adModule, string placementName);

    /// <summary>Whether a service with this kind of ad has started. If not, no screen should offer or wait for one.</summary>
    bool HasModule(AdModule adModule);

    /// <summary>What a placement of rewarded videos offers at the player's level.</summary>
    RewardedVideoPlacementSettings GetPlacementSettings(string placement);

    /// <summary>Keeps a kind of ads away until each reason is taken back.</summary>
    void LockAd(AdModule adModule, string reason);
    void UnlockAd(AdModule adModule, string reason);

    T? GetService<T>() where T : class;
    bool IsFullScreenAdShowing { get; }

    /// <summary>Begins to count the time without a touch, while the condition holds.</summary>
    void CreateInactivityTimer(Func<bool>? condition);
}

public interface IAdvertisingManagerSettings
{
    IAdvertisingService[] AdServices { get; set; }
    IAdvertisingNecessaryInfo AdvertisingInfo { get; set; }
    IAdvertisingAbTestData[] AbTestData { get; set; }
    List<AdAvailabilityParameter>? AdAvailabilityParameters { get; set; }
    List<AdPlacementModel>? AdvertisingPlacements { get; set; }
}

/// <summary>What the advertising manager must know about the player.</summary>
public interface IAdvertisingNecessaryInfo
{
    bool IsPersonalDataDeleted { get; }
    event Action? OnPersonalDataDeletingDetect;
    int CurrentPlayerLevel { get; }
    event Action<int>? OnPlayerLevelUpdate;
}
