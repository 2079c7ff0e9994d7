using System.Text.RegularExpressions;
using Engine.Hosting;
using Modules.General.HelperClasses;
using Modules.Libraries;

namespace Modules.Privacy;

/// <summary>The assumed location of the player; a desktop has no location service.</summary>
public enum EeaLocation
{
    /// <summary>Inside the EEA if there is a user server, else outside: without one no personal data leaves the machine.</summary>
    Automatic,
    Inside,
    Outside,
}

/// <summary>The settings asset of the consent flow.</summary>
public sealed partial class QvPrivacySettings : ScriptableSingleton<QvPrivacySettings>
{
    /// <summary>Of the form com.company.game; also the user name at the user server.</summary>
    public string appID = "";

    /// <summary>The passwords at the two user servers; see <see cref="Secret"/>.</summary>
    public string developmentSecretKey = "", productionSecretKey = "";

    /// <summary>The base addresses of the two user servers, ending in "/api". Empty: nothing is sent.</summary>
    public string developmentServerUri = "", productionServerUri = "";

    public string termsOfUseUri = "";

    /// <summary>The delay before a failed post is sent again.</summary>
    public float secondsForSendDataOnServer = 10;

    /// <summary>The ad network's id of the publisher, for the location request.</summary>
    public string publisherID = "";

    public float maxSecondsBeforeEeaLocationResponse = 2;
    public EeaLocation eeaLocation;

    /// <summary>In seconds.</summary>
    public float additionalDelayBeforeFirstGDPRPopup = -1;

    /// <summary>The consent receivers, each as "Class, Module": classes with a static SetUserConsent(bool).</summary>
    public List<string> consentApiClassesNamesIncludingAssemblies = [];

    /// <summary>The class that <see cref="AnalyticsWrapper"/> looks for. This game has none of that name.</summary>
    public string analyticsWrapperClassName = "QvFirebaseManager, Modules.Firebase";

    bool isAppIdChecked;

    /// <summary>Started with the developer switch.</summary>
    public static bool IsDebugBuild => LaunchOptions.Current.IsDev;

    public string SecretKey => Secret.Resolve(IsDebugBuild ? developmentSecretKey : productionSecretKey);

    public string ServerUri => IsDebugBuild ? developmentServerUri : productionServerUri;

    public bool CountsAsInsideEea => eeaLocation == EeaLocation.Automatic ? ServerUri.Length > 0 : eeaLocation == EeaLocation.Inside;

    /// <exception cref="FormatException">At the first read only: the id has the wrong form.</exception>
    public string AppId
    {
        get
        {
            if (isAppIdChecked) return appID;
            isAppIdChecked = true;
            if (appID.Length == 0) CustomDebug.LogWarning("AppId in privacy plugin settings is empty!");
            else if (!IsValidAppId(appID)) throw new FormatException("AppId in privacy plugin settings has incorrect format!");
            return appID;
        }
    }

    internal static bool IsValidAppId(string id) => AppIdPattern().IsMatch(id);

    [GeneratedRegex(@"^com\.[a-z0-9_]+\.[a-z0-9_]+$")]
    private static partial Regex AppIdPattern();
}
