/*
 * Tells a settings screen's elements whether they are offered: each optional element casts the
 * screen's settings to the availability interface of its own kind.
 */
using Modules.UiKit.FlowKit;

namespace Modules.UiKit;

public interface ISettingsScreenSettings : IAdvertisedScreenSettings;

/// <summary>Whether a screen offers one of its elements.</summary>
public interface ISettingsScreenElementAvailability<T>
{
    bool IsEnabled { get; }
}

/// <summary>
/// Names itself as the type argument, which keeps its IsEnabled apart from that of other elements.
/// </summary>
public interface ISettingsScreenPrivacyAvailability : ISettingsScreenElementAvailability<ISettingsScreenPrivacyAvailability>;

public sealed class SettingsScreenSettings(bool isPrivacyButtonAvailable) : ISettingsScreenSettings, ISettingsScreenPrivacyAvailability
{
    public string? Placement => null;

    /// <summary>
    /// Implemented explicitly, so one settings class can answer differently for several elements.
    /// </summary>
    bool ISettingsScreenElementAvailability<ISettingsScreenPrivacyAvailability>.IsEnabled => isPrivacyButtonAvailable;
}
