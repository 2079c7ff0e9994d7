using Modules.General.Abstraction;
using Modules.General.ServicesInitialization;

namespace Modules.Advertising.Simulator;

/// <summary>
/// The ad simulator: a service that fakes every kind of ad with an overlay. It calls itself unsupported, so the game's manager drops
/// it; a host that wants it overrides <see cref="IsSupportedByCurrentPlatform"/>.
/// </summary>
public class EditorAdvertisingServiceImplementor : IAdvertisingService
{
    readonly AdvertisingEditorSettings advertisingEditorSettings;

    public EditorAdvertisingServiceImplementor(AdvertisingEditorSettings settings)
    {
        advertisingEditorSettings = settings;
        SupportedAdsModules = settings.SupportedModules.ConvertAll(CreateModule);
    }

    public event Action<IInitializable, InitializationStatus>? OnServiceInitialized;

    public string ServiceName => "editor";
    public virtual bool IsSupportedByCurrentPlatform => false;
    public bool IsAsyncInitializationEnabled => true;
    public List<IEventAds> SupportedAdsModules { get; }

    public void PreInitialize() { }

    public void SetUserConsent(bool isConsentAvailable) { }

    public void Initialize()
    {
        OnServiceInitialized?.Invoke(this, InitializationStatus.Success);
        foreach (var module in SupportedAdsModules.OfType<IAdsInitializer>()) module.Initialize();
    }

    IEventAds CreateModule(AdModule module) => module switch
    {
        AdModule.RewardedVideo => new AdvertisingEditorRewardedVideoModuleImplementor(this, advertisingEditorSettings),
        AdModule.Banner => new AdvertisingEditorBannerModuleImplementor(this, advertisingEditorSettings),
        _ => new AdvertisingEditorInterstitialModuleImplementor(this, advertisingEditorSettings),
    };
}
