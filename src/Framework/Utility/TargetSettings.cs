using Engine;
using Modules.Trellis;

namespace Modules.General.HelperClasses;

/// <summary>The application's identity in each store.</summary>
public sealed class TargetSettings : ScriptableSingleton<TargetSettings>
{
    [Authored]
    public sealed class PlatformSettings
    {
        public string applicationIdentifier = "";
        public string applicationName = "";
        public string applicationCompany = "";
        public string engineProjectId = "";
        public string versionName = "";
    }

    public PlatformSettings iosSettings = new();
    public PlatformSettings androidSettings = new();
    public PlatformSettings amazonSettings = new();
    public PlatformSettings huaweiSettings = new();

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
