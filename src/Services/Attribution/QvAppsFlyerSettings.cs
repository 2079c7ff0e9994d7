using Modules.General.HelperClasses;
using Modules.Libraries;

namespace Modules.AppsFlyer;

/// <summary>The settings asset of the attribution service.</summary>
public sealed class QvAppsFlyerSettings : ScriptableSingleton<QvAppsFlyerSettings>
{
    public string appID = "";

    /// <summary>See <see cref="Secret"/>.</summary>
    public string devKey = "";

    /// <summary>Base addresses that are told of a promotion's impressions and clicks. Empty: nothing is sent.</summary>
    public string impressionEndpoint = "", clickEndpoint = "";

    public string AppID => appID;
    public string DevKey => Secret.Resolve(devKey);

    /// <param name="isDebug">Null follows the developer log's switch.</param>
    public static AppsFlyerSettings GetAppsFlyerSettings(bool? isDebug = null) =>
        new() { ApplicationIdentifier = Instance.AppID, DeveloperKey = Instance.DevKey, IsDebugEnabled = isDebug ?? CustomDebug.Enable };
}

/// <summary>What the attribution library is started with. Not a record, whose ToString would print the key.</summary>
public sealed class AppsFlyerSettings
{
    public string ApplicationIdentifier { get; set; } = "";
    public string DeveloperKey { get; set; } = "";
    public bool IsDebugEnabled { get; set; }
}
