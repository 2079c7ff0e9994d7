using Engine.Hosting;
using Modules.General;
using Modules.General.Abstraction;
using Modules.General.ServicesInitialization;
using Modules.General.Utilities;
using Modules.Libraries;

namespace Modules.Max;

/// <summary>The game's live ad service: a wrapper of the <see cref="IMediationLibrary"/>, with a module for each configured unit.</summary>
public class MaxAdvertisingServiceImplementor : IAdvertisingService
{
    readonly IMediationLibrary library = ClientLibraries.Current.Mediation;
    readonly MaxInterstitialModuleImplementor? interstitialModuleImplementor;
    readonly MaxRewardedAdModuleImplementor? rewardedAdModuleImplementor;
    readonly MaxBannerModuleImplementor? bannerModuleImplementor;
    readonly List<IEventAds> modules = [];

    public MaxAdvertisingServiceImplementor()
    {
        if (QvMaxSettings.Asset is not { } settings)
        {
            CustomDebug.LogError("[MaxAdvertisingServiceImplementor] Need QvMaxSettings to init Max");
            return;
        }
        MaxUtils.Initialize();
        if (IsOn(settings.IsBannerEnabled, settings.BannerId)) bannerModuleImplementor = new(this);
        if (IsOn(settings.IsInterstitialEnabled, settings.InterstitialId)) interstitialModuleImplementor = new(this);
        if (IsOn(settings.IsRewardedEnabled, settings.RewardedId)) rewardedAdModuleImplementor = new(this);
        IEventAds?[] created = [bannerModuleImplementor, interstitialModuleImplementor, rewardedAdModuleImplementor];
        modules.AddRange(created.OfType<IEventAds>());

        static bool IsOn(bool isEnabled, string unitId) => isEnabled && !string.IsNullOrEmpty(unitId);
    }

    public virtual event Action<IInitializable, InitializationStatus>? OnServiceInitialized;

    public virtual bool IsSupportedByCurrentPlatform => true;
    public virtual string ServiceName => "max";
    public virtual List<IEventAds> SupportedAdsModules => modules;
    public virtual bool IsAsyncInitializationEnabled => false;

    public virtual void PreInitialize() { }

    public virtual void SetUserConsent(bool isConsentAvailable) => QvMaxManager.SetUserConsent(isConsentAvailable);

    /// <summary>Reports a failure if the settings asset or its key is missing.</summary>
    public virtual void Initialize()
    {
        string? key = QvMaxSettings.Asset is { } settings ? Secret.Resolve(settings.SdkKey) : null;
        if (string.IsNullOrEmpty(key))
        {
            CustomDebug.LogError(key == null ? "[MaxAdvertisingServiceImplementor - Initialize] Need QvMaxSettings asset to init Max"
                : "[MaxAdvertisingServiceImplementor - Initialize] no SdkKey specified in QvMaxSettings");
            OnServiceInitialized?.Invoke(this, InitializationStatus.Failed);
            return;
        }
        library.SetVerboseLogging(LaunchOptions.Current.IsDev);
        if (QvMaxManager.HasUserConsent)
        {
            Services.GetService<IAdvertisingIdentifier>()?.GetAdvertisingIdentifier(SetUserId);
            SetUserConsent(true);
        }
        library.Initialized += OnLibraryInitialized;
        library.SetSdkKey(key);
        library.Initialize();
    }

    void SetUserId(string id)
    {
        if (!string.IsNullOrEmpty(id) && id != AdvertisingIdentifierService.DefaultAdvertisingId) library.SetUserId(id);
    }

    void OnLibraryInitialized(MediationConfiguration configuration)
    {
        library.Initialized -= OnLibraryInitialized;
        CustomDebug.Log($"[{nameof(MaxAdvertisingServiceImplementor)}] {nameof(OnLibraryInitialized)}");
        interstitialModuleImplementor?.LoadInterstitial();
        rewardedAdModuleImplementor?.LoadRewardedAd();
        bannerModuleImplementor?.LoadBanner();
        OnServiceInitialized?.Invoke(this, InitializationStatus.Success);
    }
}
