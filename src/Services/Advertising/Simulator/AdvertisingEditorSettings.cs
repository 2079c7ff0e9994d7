/*
 * Holds the authored settings of the simulated banner, interstitial and rewarded video, and tells
 * which of them to simulate. The simulator's modules read their part through the Editor
 * properties, while SupportedModules filters the same settings objects by the flags in
 * supportedModules.
 */
using Engine;
using Modules.General.Abstraction;
using Modules.General.HelperClasses;

namespace Modules.Advertising.Simulator;

/// <summary>The settings asset of the ad simulator.</summary>
public sealed class AdvertisingEditorSettings : ScriptableSingleton<AdvertisingEditorSettings>
{
    /// <summary>
    /// A set of flags; a module left out of it is missing from SupportedModules, though its
    /// settings stay readable.
    /// </summary>
    [Authored] public AdModule supportedModules = AdModule.RewardedVideo | AdModule.Interstitial | AdModule.Banner;
    [Authored, Module(AdModule.Banner)] CustomBannerSettings customBannerSettings = new();
    [Authored] VideoSettings videoSettings = new();
    [Authored, Module(AdModule.Interstitial)] InterstitialSettings interstitialModuleSettings = new();
    [Authored, Module(AdModule.RewardedVideo)] RewardedVideoSettings rewardedVideoModuleSettings = new();

    /// <summary>
    /// Settings by field name, built at the first use of SupportedModules and then kept. The order
    /// of insertion is the order of the result.
    /// </summary>
    OrderedDictionary<string, AdModuleSettings>? modules;

    public CustomBannerSettings EditorBannerSettings => customBannerSettings;
    public InterstitialSettings EditorInterstitialModuleSettings => interstitialModuleSettings;
    public RewardedVideoSettings EditorRewardedVideoModuleSettings => rewardedVideoModuleSettings;
    public VideoSettings EditorVideoSettings => videoSettings;

    /// <summary>The modules to simulate, in the order of their settings.</summary>
    public List<AdModule> SupportedModules
    {
        get
        {
            modules ??= new()
            {
                [nameof(customBannerSettings)] = customBannerSettings,
                [nameof(interstitialModuleSettings)] = interstitialModuleSettings,
                [nameof(rewardedVideoModuleSettings)] = rewardedVideoModuleSettings,
            };
            // Filtered anew at each call, so a change of the flags takes effect. RewardedVideo |
            // Banner gives Banner, then RewardedVideo, whatever the order of the flags.
            return [.. modules.Values.Select(settings => settings.ModuleType).Where(module => supportedModules.HasFlag(module))];
        }
    }
}
