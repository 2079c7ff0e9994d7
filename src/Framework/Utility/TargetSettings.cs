using Engine;
using Modules.Trellis;

namespace Modules.General.HelperClasses;

/// <summary>Who the application is, in each store.</summary>
public sealed class TargetSettings : ScriptableSingleton<TargetSettings>
{
    [Authored]
    public sealed class PlatformSettings
    {
        public string applicationIdentifier = "", applicationName = "", applicationCompany = "", engineProjectId = "", versionName = "";
    }

    public PlatformSettings iosSettings = new(), androidSettings = new(), amazonSettings = new(), huaweiSettings = new();

    public static string ApplicationIdentifier => Settings.applicationIdentifier;
    public static string ApplicationName => Settings.applicationName;
    public static string ApplicationCompany => Settings.applicationCompany;
    public static string EngineProjectId => Settings.engineProjectId;
    public static string VersionName => Settings.versionName;

    public static PlatformSettings Settings => PlatformInfo.AndroidTarget switch
    {
        AndroidTarget.GooglePlay => Instance.androidSettings,
        AndroidTarget.Amazon => Instance.amazonSettings,
        AndroidTarget.Huawei => Instance.huaweiSettings,
        var other => throw new NotImplementedException($"There are no settings for {other}."),
    };
}
