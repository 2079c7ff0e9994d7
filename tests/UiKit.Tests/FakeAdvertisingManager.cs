using Modules.General;
using Modules.General.Abstraction;
using Modules.General.ServicesInitialization;

namespace Tests;

/// <summary>A test double for tests of screens: it answers requests for ads as it was told to, inside the call.</summary>
public sealed class FakeAdvertisingManager : IAdvertisingManager
{
    Action? lastRequest;

    public event Action<InitializationStatus>? OnInitialized { add { } remove { } }
    public event Action<AdModule, AdActionResultType>? OnAdRespond { add { } remove { } }
    public event Action<AdModule, AdActionResultType>? OnAdShow { add { } remove { } }
    public event Action<AdModule, AdActionResultType>? OnAdHide { add { } remove { } }
    public event Action<AdModule>? OnAdClick { add { } remove { } }

    public AdActionResultType Answer { get; set; } = AdActionResultType.Success;

    /// <summary>What each placement offers; a video if it isn't here.</summary>
    public Dictionary<string, RewardedVideoShowingAdsState> Offers { get; } = [];

    public int Requests { get; private set; }

    /// <summary>Whether requests wait for <see cref="Respond"/>.</summary>
    public bool IsSilent { get; set; }

    public bool IsFullScreenAdShowing => false;
    /// <summary>Takes the place of the game's own manager. Call it before the game starts: the locator keeps its first answer.</summary>
    public static FakeAdvertisingManager Install()
    {
        Services.CreateServiceSingleton<IAdvertisingManager, FakeAdvertisingManager>(new());
        return (FakeAdvertisingManager)Services.AdvertisingManager!;
    }

    public void TryShowAdByModule(AdModule module, string adShowingPlacement, Action<AdActionResultType>? callback = null)
    {
        Requests++;
        lastRequest = () =>
            // As with the game's own service, an interstitial that was shown ends in a skip.
            callback?.Invoke(module == AdModule.Interstitial && Answer == AdActionResultType.Success ? AdActionResultType.Skip : Answer);
        if (!IsSilent) Respond();
    }

    /// <summary>Answers the last request.</summary>
    public void Respond() => lastRequest?.Invoke();

    public bool HasModule(AdModule adModule) => true;

    public bool IsAdModuleByPlacementAvailable(AdModule adModule, string placementName) => Answer == AdActionResultType.Success;

    public RewardedVideoPlacementSettings GetPlacementSettings(string placement) =>
        new() { showAdsState = Offers.GetValueOrDefault(placement, RewardedVideoShowingAdsState.Rewarded), reward = 50 };

    public void Initialize(IAdvertisingService[] adServices, IAdvertisingNecessaryInfo advertisingInfo, IAdvertisingAbTestData[] abTestData,
        List<AdAvailabilityParameter>? adAvailabilityParameters, List<AdPlacementModel>? advertisingPlacements)
    { }
    public void TryHideAdByModule(AdModule module, Action<AdActionResultType>? callback = null) =>
        callback?.Invoke(AdActionResultType.Error);
    public void LockAd(AdModule adModule, string reason) { }
    public void UnlockAd(AdModule adModule, string reason) { }
    public T? GetService<T>() where T : class => null;
    public void CreateInactivityTimer(Func<bool>? condition) { }
}
