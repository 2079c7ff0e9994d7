/*
 * Supplies the settings popup with its privacy check and with the ad placement names for opening
 * and closing.
 */
using Modules.General;
using Modules.UiKit.FlowKit;

namespace Modules.UiKit;

/// <summary>The settings handed to the settings popup.</summary>
public interface IPopupSettingsSettings : IScreenSettings
{
    /// <summary>
    /// SettingsPopupBase treats a null function as "offered".
    /// </summary>
    Func<bool>? IsPrivacyPolicyAvailable { get; }
}

public sealed class PopupSettingsSettings : IPopupSettingsSettings, IBeforeScreenSettings, IAfterScreenSettings
{
    /// <summary>
    /// Asked at each Initialize of the popup, so a later change of the manager's answer counts;
    /// without a manager it is false.
    /// </summary>
    public Func<bool>? IsPrivacyPolicyAvailable { get; } = static () => Services.PrivacyManager?.IsPrivacyButtonAvailable ?? false;
    public string? BeforeScreenAdPlacement => "SettingsOpen";
    public string? AfterScreenAdPlacement => "SettingsClose";
    public bool ShouldUseTransitionOnInterstitial => false;
    public int TransitionViewIndex => 0;
}
