namespace Modules.General.Abstraction;

/// <summary>The ad service. Every request is answered once, on the main thread, even if nothing was shown.</summary>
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

    /// <summary>Whether an ad can be shown at the placement now.</summary>
    bool IsAdModuleByPlacementAvailable(AdModule adModule, string placementName);

    /// <summary>Whether a service with this kind of ad has started. If not, no screen should offer or wait for one.</summary>
    bool HasModule(AdModule adModule);

    /// <summary>What a placement of rewarded videos offers at the player's level.</summary>
    RewardedVideoPlacementSettings GetPlacementSettings(string placement);

    /// <summary>Blocks an ad module until every reason has been unlocked.</summary>
    void LockAd(AdModule adModule, string reason);
    void UnlockAd(AdModule adModule, string reason);

    T? GetService<T>() where T : class;
    bool IsFullScreenAdShowing { get; }

    /// <summary>Starts the timer that measures the time without input while the condition holds.</summary>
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

/// <summary>The player data that the advertising manager needs.</summary>
public interface IAdvertisingNecessaryInfo
{
    bool IsPersonalDataDeleted { get; }
    event Action? OnPersonalDataDeletingDetect;
    int CurrentPlayerLevel { get; }
    event Action<int>? OnPlayerLevelUpdate;
}
