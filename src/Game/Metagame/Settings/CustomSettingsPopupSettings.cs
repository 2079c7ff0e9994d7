using Modules.General;
using Modules.UiKit;
using Modules.UiKit.FlowKit;

/// <summary>The settings popup, from the lobby as well as from a level.</summary>
public sealed class CustomSettingsPopupSettings : IPopupSettingsSettings, IBeforeScreenSettings, IAfterScreenSettings
{
    static readonly Func<bool> isPrivacyPolicyAvailable = static () => Services.PrivacyManager?.IsPrivacyButtonAvailable ?? false;

    public Func<bool>? IsPrivacyPolicyAvailable => isPrivacyPolicyAvailable;
    public string? BeforeScreenAdPlacement => "SettingsOpen";
    public string? AfterScreenAdPlacement => "SettingsClose";
    public bool ShouldUseTransitionOnInterstitial => false;
    public int TransitionViewIndex => 0;
}
